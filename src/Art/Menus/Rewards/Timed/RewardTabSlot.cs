namespace Kerbstorm;

/// <summary>A gift in a row of timed gifts, with the button that takes it.</summary>
public abstract class RewardTabSlot : Element
{
    public abstract GiftStage Stage { get; set; }

    public Action<RewardTabSlot>? PressedClaim { get; set; }

    /// <summary>A day that is taken.</summary>
    public void SetAsNotOpened() => Stage = GiftStage.Claimed;

    /// <summary>The day that is waited for.</summary>
    public void SetAsNextOpened() => Stage = GiftStage.Next;

    /// <summary>A later day.</summary>
    public void SetAsOpened() => Stage = GiftStage.Later;

    public void SetAsNextOpenedWatcWin() => Stage = GiftStage.Ready;

    public void SetAsWatched() => Stage = GiftStage.Claimed;

    public void SetAsNotWatched() => Stage = GiftStage.Later;

    public void OnPressedClaimButton() => PressedClaim?.Invoke(this);
}
