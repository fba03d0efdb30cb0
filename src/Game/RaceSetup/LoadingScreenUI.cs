namespace Kerbstorm;

/// <summary>Loads scenes behind a screen.</summary>
public class LoadingScreenUI : Element
{
    static LoadingScreenUI() => Statics.EmptiedBy(() => IsLoaded = false);

    /// <summary>The race and its screen are there.</summary>
    public static bool IsLoaded;

    public static void ReloadCurrentScene()
    {
        Scenes.Load(Scenes.Current.Name);
        Scenes.LoadBeside(GameUiController.SceneName);
    }
}
