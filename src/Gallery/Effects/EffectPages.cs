namespace Kerbstorm;

/// <summary>Gallery pages of what happens to a car in a race. Look at them a moment after they begin.</summary>
static class EffectPages
{
    static readonly QuickRace race = new() { Layout = 1, PlayerCar = "s_23", Pole = 5, Boosters = [], OpponentBoosters = [] };

    [Pages]
    static void Define()
    {
        Gallery.Add("Effects/Grid", _ => race.Load());
        Add("Turbo", car => car.Object.Below<TurboVisualManager>()!.StartTurboSound(isPerfect: false));
        Add("Perfect", car =>
        {
            car.Object.Below<TurboVisualManager>()!.StartTurboSound(isPerfect: true);
            car.Object.Below<MeshEffectsController>()!.SetPerfectEffect(true);
        });
        Add("Rage", car => car.Object.Below<MeshEffectsController>()!.SetRageEffect(true));
        Add("Skid", car => car.RB.Velocity -= car.RB.Right * 18);
        Add("Crash", car => car.RB.Velocity += car.RB.Right * 38);
        Add("Ghost", car => car.CarTransparentMaker!.SetTransculent());
    }

    static void Add(string name, Action<CarController> happen) => Gallery.Add($"Effects/{name}", _ =>
    {
        race.Run(secondsAfterStart: 5);
        happen(GameController.PlayerCar);
    });
}
