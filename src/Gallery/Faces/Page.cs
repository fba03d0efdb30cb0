namespace Kerbstorm;

/// <summary>A page of the look book: shows the game's pieces at work, with a few texts in four very different languages.</summary>
public abstract class Page : Element
{
    protected Page(string title)
    {
        Add(new Field());
        if (title != "")
            Add(new TitleSlab(title) { Top = 20 });
    }

    internal static string Advice => Say("So close! Keep your turbo for the last corner.", "So knapp! Heb dir den Turbo für die letzte Kurve auf.",
        "كنت قريبًا جدًا! احتفظ بالتيربو للمنعطف الأخير.", "惜しい！ターボは最後のコーナーまで取っておこう。");

    internal static string Say(string english, string german, string arabic, string japanese) =>
        Texts.Language.Code switch { "de" => german, "ar" => arabic, "ja" => japanese, _ => english };
}
