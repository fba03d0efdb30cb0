namespace Kerbstorm;

/// <summary>A page of the look book: shows the game's pieces at work, with a few texts in four very different languages.</summary>
public abstract class Page : Element
{
    protected Page(string title)
    {
        Add(new Field());
        if (title != "") Add(new Ribbon(title) { Top = 20 });
    }

    protected static string Say(string english, string german, string arabic, string japanese) =>
        Texts.Language.Code switch { "de" => german, "ar" => arabic, "ja" => japanese, _ => english };
}
