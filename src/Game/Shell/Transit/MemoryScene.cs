namespace Kerbstorm;

/// <summary>Between a race and the menu: the race's memory is given back, and the menu is built behind a bar.</summary>
public sealed class MemoryScene : Element
{
    public const string SceneName = "MemoryScene";
    const float Rest = 2;

    public readonly Lettering percentage = new("0%", Style.Title) { Bottom = 120, Size = new(300, 64) };
    public readonly ProgressBar fullBar = new() { Bottom = 196, Size = new(560, 36) };

    public MemoryScene() => Children = [new Field(), fullBar, percentage];

    protected override void OnStarted()
    {
        Device.FreeMemory();
        Run(LoadMenu());
    }

    IEnumerator<Wait> LoadMenu()
    {
        yield return Rest;
        var load = Scenes.Prepare(MenuController.SceneName);
        while (true)
        {
            int percent = (int)MathF.Round(load.Progress * 100);
            percentage.Text = $"{percent}%";
            fullBar.Value = percent / 100f;
            if (load.IsReady)
                load.Open();
            yield return Wait.Frame;
        }
    }
}
