namespace Tests;

public sealed class PlatformSignInTests : OnlineTest
{
    sealed class Phone(PlatformSignIn.Kinds kind) : PlatformSignIn
    {
        public string? User = "pat";

        public override Kinds Kind => kind;
        public override bool IsSupported => true;
        public override void Authenticate(bool asksForEmail, Action<string?> answer) => Answers.Post(() => answer(User));
        public override void AskForUser(bool quietly, Action<string?> answer) => Answers.Post(() => answer(User));
    }

    /// <summary>What the button of the settings does.</summary>
    void AskForSignIn()
    {
        Session.World.PlatformUser = code => code;
        PlayerProfile.DenyGoogleId(false);
        PlayerProfile.DenyAppleId("", false);
        Host.Start(StartScene.Name);
    }

    [Theory, InlineData(PlatformSignIn.Kinds.GameServices), InlineData(PlatformSignIn.Kinds.UserAccount)]
    public void A_platform_account_carries_the_player_to_another_device(PlatformSignIn.Kinds kind)
    {
        PlatformSignIn.Current = new Phone(kind);
        LaunchToMenu();
        RegimeProfile.SaveRegimeTrophy(Street, 300);
        var player = PlayFabLoginController.UniqePlayfabId;
        AskForSignIn();
        ReachMenu();
        Assert.Equal(player, PlayFabLoginController.UniqePlayfabId);

        LoseStore();
        File.Delete(Path.Combine(Folder, "device-id.txt"));
        if (kind == PlatformSignIn.Kinds.GameServices)
            LaunchToMenu();
        else
            Launch(); // signed in, a user account would move to the new device's account
        AskForSignIn();
        Press("TakeSaved");
        ReachMenu();
        Assert.Equal(300, RegimeProfile.GetRegimeTrophy(Street));

        LaunchToMenu();
        Assert.Equal(player, PlayFabLoginController.UniqePlayfabId);
    }

    [Theory, InlineData(PlatformSignIn.Kinds.GameServices), InlineData(PlatformSignIn.Kinds.UserAccount)]
    public void A_cancelled_sign_in_falls_back_on_the_device_and_is_not_asked_again(PlatformSignIn.Kinds kind)
    {
        PlatformSignIn.Current = new Phone(kind) { User = null };
        LaunchToMenu();
        var player = PlayFabLoginController.UniqePlayfabId;
        AskForSignIn();
        ReachMenu();
        Assert.Equal(player, PlayFabLoginController.UniqePlayfabId);
        Assert.True(kind == PlatformSignIn.Kinds.GameServices ? PlayerProfile.IsDenyGoogleId() : PlayerProfile.IsDenyAppleId());
    }

    [Theory, InlineData("pat"), InlineData(null)]
    public void The_sign_in_button_keeps_the_user_or_comes_back_after_a_refusal(string? user)
    {
        PlatformSignIn.Current = new Phone(PlatformSignIn.Kinds.UserAccount) { User = user };
        var button = Show(new SignInWithAppleVelquor()).Below<Button>()!;
        Press("SignIn");
        Play(.2f);
        Assert.Equal(user ?? "", Preferences.Text(SignInProperties.AppleUserIdKey));
        Assert.Equal(user == null, button.IsShown);
    }
}
