namespace Tools;

/// <summary>Sits in the player's car and changes lane every few seconds, whatever is in the way: one race shows many swipes.</summary>
sealed class RestlessHand : Component
{
    const float SecondsBetween = 3;

    float sinceSwipe;

    protected override void OnFrame()
    {
        sinceSwipe += Time.Delta;
        if (sinceSwipe < SecondsBetween || Object.Get<CarStrafing>() is not { CanStrafe: true } strafing)
            return;
        sinceSwipe = 0;
        var lane = Object.Get<CarController>().DriftAIControlComponent!.assignedLaneType;
        strafing.Strafe(toRight: lane == LaneType.Left || lane == LaneType.Center && Dice.Chance(0.5f));
    }
}
