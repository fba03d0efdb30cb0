namespace Kerbstorm;

/// <summary>A patch of oil on the road.</summary>
public class SlickAbilityHelper : Component
{
    const float LingerSeconds = 0.1f;

    /// <summary>Of the car that dropped it.</summary>
    public CarAbilityController CarAbilityController = null!;
    public SlickAbility slickAbility = null!;

    /// <summary>A patch with all that belongs to it, not yet on the road.</summary>
    public static Particles MakePatch()
    {
        var patch = SlickLooks.Splash();
        patch.Tag = Tags.Slick;
        patch.Attach(new SphereCollider { IsTrigger = true, Radius = Puddle.Radius });
        patch.Attach(new SlickAbilityHelper());
        patch.Attach(new OffScreenIndicatorReference());
        return patch;
    }

    protected override void OnShown() => Object.Get<SphereCollider>().Enabled = true;

    /// <summary>A car has driven in and used it up.</summary>
    public void CloseSlick()
    {
        Object.Get<SphereCollider>().Enabled = false;
        Run(Vanish());
    }

    IEnumerator<Wait> Vanish()
    {
        yield return Wait.Frame;
        yield return LingerSeconds;
        Object.Active = false;
    }
}
