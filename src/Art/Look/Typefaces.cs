namespace Kerbstorm;

/// <summary>The fonts in <c>content/Fonts</c>: two families of the game's own look, and the scripts that these lack.</summary>
public static class Typefaces
{
    public static void Load()
    {
        static string Font(string name) => Content.File($"Fonts/{name}.ttf");
        Fonts.Use(display: Font("Exo2_900Black_Italic"), strong: Font("Rubik_700Bold"), text: Font("Rubik_500Medium"));
        Fonts.Add(Script.Arabic, Font("NotoSansArabic_500Medium"), strong: Font("NotoSansArabic_800ExtraBold"));
        Fonts.Add(Script.Devanagari, Font("NotoSansDevanagari_500Medium"), strong: Font("NotoSansDevanagari_800ExtraBold"));
        Fonts.Add(Script.Kana, Font("NotoSansJP_500Medium"));
        Fonts.Add(Script.Korean, Font("NotoSansKR_500Medium"));
        Fonts.Add(Script.Han, Font("NotoSansSC_500Medium"));
    }
}
