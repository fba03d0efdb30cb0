namespace Kerbstorm;

/// <summary>Says what has hit the player, and whom the player has hit: much of it happens behind the car, or is over in a blink.</summary>
public class HitNotice : Element
{
    const float StaySeconds = 2, SlideSeconds = .18f;
    static readonly Vector2 Away = new(-520, 0);
    // Red and blue, which colour-blind players tell apart, too.
    static readonly Sticker hurtPlate = Plate("hurt plate", Tone.Negative.Shade(.12f)), scoredPlate = Plate("scored plate", Tone.Second);

    readonly Image plate, icon;
    readonly Label what, who;
    Sequence? showing;
    (Booster? Booster, int Frame, int Victims) lastScore;

    public HitNotice() => Children =
    [
        // Between the car and the rage meter: close to where the player looks, and never over the road ahead.
        // A hint that stands there waits behind it.
        plate = new Image { Active = false, Left = Space.Edge + 8, Bottom = 256, Size = new(452, 84), Lift = 1, Children =
        [
            icon = new Image { Left = 14, Size = new(68, 68) },
            what = new Lettering("", Style.Title with { Size = 38 }) { Left = 100, Right = 20, Top = 3, Height = 46, Align = Align.Left },
            who = new Label { Left = 100, Right = 20, Top = 45, Height = 32, Style = Style.Strong, Align = Align.Left, Literal = true },
        ]},
    ];

    static CarAbilityController Player => GameController.PlayerCar.CarAbilityController!;

    protected override void OnStarted()
    {
        Player.OnExposedOtherCarPerk += WhileAlive<Perk>(TellSlowed); // a booster that a perk fired takes its place at once
        Player.OnHit += WhileAlive<Booster>(TellHurt);
        foreach (var rival in GameController.AllCars.Select(car => car.CarAbilityController!).Where(car => car != Player))
            rival.OnHit += WhileAlive<Booster>(booster => TellScored(booster, rival));
    }

    protected override void OnHidden() => plate.Active = false;

    void TellSlowed(Perk perk) =>
        Tell(hurtPlate, perk.PerkAsset.perkSprite, perk.PerkAsset.perkName.ToUpperInvariant(), "Race_SlowsYou", NameOf(perk.carAbilityController));

    void TellHurt(Booster booster) =>
        Tell(hurtPlate, booster, booster.CarAbilityController == Player ? "Race_HitYourself" : "Race_HitYou", NameOf(booster.CarAbilityController));

    void TellScored(Booster booster, CarAbilityController victim)
    {
        if (booster.CarAbilityController != Player || plate.Active && plate.Picture == hurtPlate)
            return; // being hit matters more
        int victims = lastScore.Booster == booster && lastScore.Frame == Time.Frame ? lastScore.Victims + 1 : 1;
        lastScore = (booster, Time.Frame, victims);
        if (victims == 1)
            Tell(scoredPlate, booster, "Race_YouHit", NameOf(victim));
        else
            Tell(scoredPlate, booster, "Race_YouHitSeveral", $"{victims}");
    }

    void Tell(Sticker ground, Booster booster, string key, string filling) =>
        Tell(ground, booster.abilityViewSprite, GameData.FindBooster(booster.boosterId)!.Title, key, filling);

    void Tell(Sticker ground, Picture? picture, string title, string key, string filling)
    {
        if (!IsShown)
            return;
        plate.Picture = ground;
        icon.Picture = picture;
        what.Text = title;
        who.Text = string.Format(Hud.Text(key), filling);
        this.Restart(ref showing, Show());
    }

    IEnumerator<Wait> Show()
    {
        Tween.StopAll(plate);
        plate.Offset = Away;
        plate.Active = true;
        plate.SlideTo(default, SlideSeconds).Ease(Ease.OutBack);
        yield return StaySeconds;
        yield return plate.SlideTo(Away, SlideSeconds).Ease(Ease.InQuad);
        plate.Active = false;
    }

    static string NameOf(CarAbilityController car) => car.Statistic.PlayerName;

    static Sticker Plate(string name, SKColor colour) => new(name, (canvas, area) =>
    {
        Hud.Plate(canvas, area, Tone.Ink, 16, Depth.Lean / 2);
        Hud.Plate(canvas, area.Inset(4), colour, 12, Depth.Lean / 2);
    });
}
