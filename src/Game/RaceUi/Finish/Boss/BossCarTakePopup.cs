namespace Kerbstorm;

/// <summary>The car of a beaten boss, which is the player's already.</summary>
public sealed class BossCarTakePopup : Element
{
    public Action? Claimed;

    public void SetBossCarTakePopup(CarPreset carPreset)
    {
        DestroyChildren();
        var reveal = Add(new PrizeCarReveal(ShownCars.Of(carPreset)));
        reveal.Done.ActsOnce = true;
        reveal.Done.Pressed = OnPressedClaim;
    }

    public void OnPressedClaim() => Claimed.SafeInvoke();

    protected override void OnShown() => Cue.Play("car_reveal");
}
