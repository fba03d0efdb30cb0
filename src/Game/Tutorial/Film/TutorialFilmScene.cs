namespace Kerbstorm;

/// <summary>
/// The scene of the filmed tutorial: a runway without a director, the cameras, and all that stands over the
/// picture.
/// </summary>
public static class TutorialFilmScene
{
    const string Track = "DragTrack";

    public static IEnumerable<float> Build(SceneObject scene)
    {
        var plan = TrackPlans.Get(Track);
        scene.Add(new Setting { Surroundings = plan.Theme.In(WeatherState.Dry).Light });
        scene.Add(FXController.Make()).Get<FXController>().TutorialModeOn = true;

        var layout = TrackScene.AddLayout(scene, RoadPath.Of(Track, 1));
        var positioning = layout.positioningSytem;
        positioning.TutorialModeOn = positioning.m_PositioningAndAiPath.TutorialModeOn = true;
        positioning.Object.Active = layout.trackObjects.Active = true;
        var scenery = layout.trackObjects.Add(plan.Land(1, WeatherState.Dry));

        var race = scene.Add(new Tutorial(positioning.m_PositioningAndAiPath));
        scene.Add(new TutorialTimelineController(race));
        if (!Device.HasWindow)
            yield break;
        var building = Task.Run(scenery.Prepare);
        while (!building.Wait(millisecondsTimeout: 1))
            yield return scenery.Progress;
    }
}
