namespace Kerbstorm;

/// <summary>The saved copy is at least as far as this device: which of the two shall count?</summary>
public sealed class SureOverrideDataPopup : StartPopup
{
    readonly Label saved = Trophies(), here = Trophies();

    public SureOverrideDataPopup() : base("Override", null)
    {
        Content.Add(new Row { Width = InnerWidth, Height = 140, Gap = 16, Children = [Side("SavedCopy", saved), Side("ThisDevice", here)] });
        Content.Add(new Label(StartScene.Table, "OverrideWarning") { Width = InnerWidth, Wraps = true, Style = Style.Small, Colour = Tone.TextSoft });
        AddButton("TakeSaved", ButtonKind.Primary, OnPressedDowlandAllPlayfabDatas);
        AddButton("KeepDevice", ButtonKind.Second, SendAllLocalDatasPlayfabAndSkip);
    }

    public Label dowlandMessage => Message;

    public void SetWantToDowland(string message) => dowlandMessage.Text = message;

    public void Compare(int savedTrophies, int trophiesHere)
    {
        saved.Text = Numbers.Write(savedTrophies);
        here.Text = Numbers.Write(trophiesHere);
    }

    public void SendAllLocalDatasPlayfabAndSkip() => GoOn(sync => sync.OverrideLocalDatasToPlayfab());
    public void OnPressedDowlandAllPlayfabDatas() => GoOn(sync => sync.DowlandPlayfabDatas());

    static Label Trophies() => new() { Left = 96, Right = 12, Bottom = 22, Height = 60, Align = Align.Left, Style = Style.Title };

    static Well Side(string key, Label trophies) => new()
    {
        Children =
        [
            new Label(StartScene.Table, key) { Top = 14, Height = 32, Style = Style.Tag, Colour = Tone.TextSoft },
            new Image(Icons.Trophy) { Left = 24, Bottom = 22, Size = new(60) },
            trophies,
        ]
    };
}
