namespace Kerbstorm;

/// <summary>The language of the game: at first that of the system, later the one the player chose.</summary>
public sealed class LocalizationController : Singleton<LocalizationController>
{
    protected override void AwakeSingleton() => InitLocalization();

    public static void InitLocalization()
    {
        if (PlayerProfile.IsFirstOpenGame || PlayerProfile.Language == "")
            PlayerProfile.Language = Device.LanguageName;
        SwitchLanguage();
    }

    /// <summary>Follows the stored choice.</summary>
    public static void SwitchLanguage() => Speak(PlayerProfile.Language);

    /// <param name="chosen">A language by its English name. English stands in for what is not spoken here.</param>
    public static void Speak(string chosen)
    {
        Texts.Language = Texts.Languages.FirstOrDefault(language => language.Name == chosen && Texts.IsSpoken(language))
            ?? Texts.Languages.First(language => language.Name == "English");
        Texts.LoadAll();
    }

    /// <summary>Answers before it returns, with an empty text when there is none.</summary>
    public static void GetTranslateText(string tableName, string wordKey, Action<string> completedText) => completedText(Texts.Find(tableName, wordKey));
}
