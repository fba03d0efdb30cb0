using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>Asks a new player for name and flag. One whose name will do passes straight through.</summary>
public sealed class PlayerInfoScreen : Element
{
    const int LongestName = 8, Flashes = 2;

    public readonly InputBox playerNickNameInput = new()
    {
        Size = new(380, 84),
        Style = Style.Heading,
        Hint = Word("Name_Placeholder"),
    };
    public readonly Button profileCreateButton = new("Interface", "Name_Confirm")
    {
        Size = new(420, 100),
        Kind = ButtonKind.Primary,
        Shortcut = Key.Enter,
    };
    public readonly FlagButton flagButton = new() { Size = new(132, 96) };
    public readonly ChangeFlagPopup ChangeFlagPopup = new();

    string firstName = "";

    public PlayerInfoScreen()
    {
        Children = [new Field { Solid = true }, new Panel(Word("Name_Title")) { Width = 616, Content = Form() }, ChangeFlagPopup];
        profileCreateButton.Pressed = OnPressedProfileCreateButton;
        flagButton.OnPressedFlagButton = OnPressedFlagButton;
    }

    public void OnPressedProfileCreateButton() => SkipPlayScreen();

    public void OnPressedFlagButton(FlagButton tile) => ChangeFlagPopup.Open();

    public void HandleSelectedFlag()
    {
        ChangeFlagPopup.Close();
        var flags = GameData.GetAllFlagSprites();
        flagButton.SetFlagButton(flags.Find(flag => flag.Name == PlayerProfile.FlagName) ?? flags[0]);
    }

    public void SkipPlayScreen()
    {
        if (playerNickNameInput.Text.Length is 0 or > LongestName)
        {
            StopRoutines();
            Run(Flash());
            return;
        }
        SavePlayerNickNameAndFlag(playerNickNameInput.Text, flagButton.Code);
        MenuController.Existing?.StartScreen();
        Active = false;
    }

    public void SavePlayerNickNameAndFlag(string nickName, string flagName)
    {
        TutorialMemory.IsGameInTutorial = false;
        TutorialMemory.TutorialName = "";
        PlayerProfile.SetNickNameWithId(nickName);
        PlayerProfile.FlagName = flagName;
        PlayFabLoginController.SetDisplayNameForPlayer(PlayerProfile.NickNameWithId, false);
        PlayerProfile.IsNameChanged = false;
        PlayerProfile.ShowChangeName = firstName == PlayerProfile.RealName;
        PlayerProfile.IsGarageTutorialCompleted = false;
        PlayerProfile.CreateMissingBoosters();
        PlayerProfile.CreateMissingCars();
        RaceProfile.DeleteRaceSettingsSetup("StreetRegime", GameData.GetLeagues().NormalLeagues[0]);
        RaceSettings.IsTutorial = false;
        PlayerProfile.IsFirstOpenGame = false;
    }

    protected override void OnShown() => PlayerProfile.OnFlagChange += HandleSelectedFlag;

    protected override void OnHidden() => PlayerProfile.OnFlagChange -= HandleSelectedFlag;

    protected override void OnStarted()
    {
        TutorialMemory.IsGameInTutorial = true;
        TutorialMemory.TutorialName = "FillName";
        firstName = PlayerProfile.RealName;
        playerNickNameInput.Text = firstName;
        HandleSelectedFlag();
        SkipPlayScreen();
    }

    Column Form() => new()
    {
        Padding = 36,
        Gap = Space.GapWide,
        Children =
        [
            new Image(Showpieces.Helmet) { Top = 30, Size = new(236, 214) },
            new Row { Gap = Space.GapWide, Children = [flagButton, playerNickNameInput] },
            profileCreateButton,
        ],
    };

    IEnumerator<Wait> Flash()
    {
        Cue.Play("refused");
        for (int flash = 0; flash < Flashes; flash++)
        {
            yield return playerNickNameInput.ColourTo(SKColors.Red, .5f);
            yield return playerNickNameInput.ColourTo(SKColors.White, .3f);
        }
    }
}
