namespace Tools;

/// <summary>Sits in the player's car and changes lane every few seconds, whatever is in the way, so that one race shows many swipes.</summary>
sealed class RestlessHand : Component
{
    const float SecondsBetween = 3;

    float sinceSwipe;

    /// <summary>With the lane that it wants.</summary>
    public Action<LaneType>? Swiped;

    protected override void OnFrame()
    {
        sinceSwipe += Time.Delta;
        if (sinceSwipe < SecondsBetween || Object.Get<CarStrafing>() is not { CanStrafe: true } strafing)
            return;
        sinceSwipe = 0;
        var driver = Object.Get<CarController>().DriftAIControlComponent!;
        strafing.Strafe(toRight: driver.assignedLaneType == LaneType.Left || driver.assignedLaneType == LaneType.Center && Dice.Chance(0.5f));
        Swiped?.Invoke(driver.assignedLaneType);
    }
}
