namespace Kerbstorm;

/// <summary>The controls of a race in all their states, for the gallery. Each page plays a race up to that moment.</summary>
static class RaceControlPages
{
    static readonly QuickRace Race = new() { Layout = 1, PlayerCar = "s_23", Pole = 4, EqualCars = true, OpponentBoosters = [], Screen = true };

    static PlayerCarAbilityViewController Bar => GameUiController.Instance!.playerCarAbilityViewController;
    static CarAbilityController Car => Bar.PlayerCarAbilityController;

    [Pages]
    static void Define()
    {
        Gallery.Add("Controls/Countdown", _ =>
        {
            PlayerProfile.PerfectLaunchBoosterCount = 3;
            Race.Load();
            Host.Advance(2.5f);
        });
        Add("Launch", 0, () => { });
        Add("PerfectLaunch", .2f, () => Keyboard.Press(Key.Space));
        Gallery.Add("Controls/NoLaunch", _ =>
        {
            PlayerProfile.PerfectLaunchBoosterCount = 0;
            Race.Run(0);
            Keyboard.Press(Key.Space);
        });
        Add("Cooling", 7, () => { });
        Add("Ready", 16, () => { });
        Add("Aiming", 16, () => Hold(2));
        Add("Refusal", 7, () => Keyboard.Press(Key.Three));
        Add("Perk", 7, () => Pointer.Tap(Bar.specialAbilityView!));
        Add("RageFull", 7, () => Car.rageObserver.AddRageValue(RageObserver.MaximumRageValue));
        Add("RageHint", 7, () =>
        {
            PlayerProfile.IsRageUseTutorialCompleted = false;
            Car.rageObserver.AddRageValue(RageObserver.MaximumRageValue);
        });
        Add("Rage", 7, () =>
        {
            Car.rageObserver.AddRageValue(RageObserver.MaximumRageValue);
            Keyboard.Press(Key.R);
        });
        Add("Combo", 7, () =>
        {
            for (int points = 1; points <= 6; points++)
                Car.comboObserver.AddComboValue(points);
        });
        Add("SwipeHint", 7, () => Bar.CheckSwipeTuto());
        Add("TurboHint", 0, () =>
        {
            Bar.alert = true;
            Host.Advance(6);
        });
        AddInstants("Instant", stock: 12, () => Keyboard.Press(Key.One)); // loads again, and an instant booster would fire it
        AddInstants("NoInstant", stock: 0, () =>
        {
            Keyboard.Press(Key.One);
            Host.Advance(1);
            Keyboard.Press(Key.One);
        });
    }

    static void AddInstants(string name, int stock, Action then) => Gallery.Add($"Controls/{name}", _ =>
    {
        PlayerProfile.RaceCount = 5;
        PlayerProfile.IsInstantBoosterSignShowed = stock == 0; // it would bring one
        PlayerProfile.InstantBoosterCount = stock;
        Preferences.Set(Backend.World.StreetTrophies, 5000);
        Race.Run(secondsAfterStart: 16);
        then();
    });

    static void Add(string name, float secondsAfterStart, Action then) => Gallery.Add($"Controls/{name}", _ =>
    {
        PlayerProfile.PerfectLaunchBoosterCount = 3;
        Race.Run(secondsAfterStart);
        then();
    });

    static void Hold(int button)
    {
        Pointer.MoveTo(Bar.abilityViewCustom.GetAt(button).Key.Place);
        Pointer.Press();
    }
}
