namespace Kerbstorm;

/// <summary>What the cars of the film throw, and what a hit does.</summary>
public static class FilmProps
{
    const float BlastReach = 40;

    public static Template Rocket { get; private set; } = null!;
    public static Template Mine { get; private set; } = null!;
    public static Template Slick { get; private set; } = null!;

    public static void Define()
    {
        Rocket = Template.Add("Film/Rocket", () => new Actor("Rocket") { Components = [new TutorialRocket()] });
        Mine = Template.Add("Film/Mine", () => new Actor("Mine") { Components = [new TutorialMine()] });
        Slick = Template.Add("Film/Slick", () => new Actor("Slick") { Components = [new TutorialSlick()] });
    }

    /// <summary>It goes along with the cars, or they would have left it behind before it is seen.</summary>
    public static void Blast(Particles explosion, Vector3 drift)
    {
        foreach (var part in explosion.AllBelow<Particles>())
            part.Drift = drift;
        explosion.Get<AudioSource>().Reach = BlastReach;
        explosion.PlayClean(BoosterLooks.BlastSeconds, detach: true);
        TutorialTimelineController.instance.tutorialCamera.SetCameraShake(.35f, .1f);
    }

    /// <summary>Head over heels, and aside, out of the way of those behind.</summary>
    public static void Throw(Actor car) => car.Get<StuntDriver>().KnockOut(new(3.5f, 9, -3), new(3.4f, 1, .6f));
}
