namespace Kerbstorm;

/// <summary>Every language that the game speaks, each in its own words.</summary>
public sealed class LanguageList : Popup
{
    /// <param name="choose">Gets the language's name in English.</param>
    public LanguageList(Action<string> choose)
    {
        Active = false;
        Stays = true;
        Veil.Pressed = Close;
        var list = new Grid { Top = 44, Columns = 2, RowHeight = 92, Gap = Space.Gap };
        foreach (var language in Texts.Languages)
            list.Add(new LanguageButton(language, language == Texts.Language)
            {
                Name = language.Name,
                IsCostly = true, // who cannot read it hardly finds the way back
                Pressed = () => choose(language.Name),
            });
        Add(new Panel(MenuWords.Word("Settings_Language"))
        {
            Width = 672,
            Content = new Column { Padding = Space.GapWide, Children = [list] },
            Closed = Close,
        });
    }
}
