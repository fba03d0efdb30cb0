namespace Kerbstorm;

/// <summary>The popups that are opened through the menu. Those that it keeps are built when they are first asked for.</summary>
public partial class MenuController
{
    public SceneObject? dailyRewardsPop;

    public ProfileBadget profileBadget => field ??= Kept(new ProfileBadget());

    public ProgressPopup progressPopup => field ??= Kept(new ProgressPopup());

    public CoinSwapPopup CoinSwapPopup => field ??= Kept(new CoinSwapPopup());

    public WatchAndWinTab wathcAndWinTab => field ??= Kept(new WatchAndWinTab());

    public TournamentPopup tournamentPopup => field ??= Kept(new TournamentPopup());

    public GarageBoosterPopup GarageBoosterPopup => field ??= Kept(new GarageBoosterPopup());

    public ViewSelectedTeamPopup ViewSelectedTeamPopup => field ??= Kept(new ViewSelectedTeamPopup());

    public void OnPressedProfileBadge() => ShowInFront(profileBadget);
    public void OnPressedProgressPopup() => ShowInFront(progressPopup);
    public void OnPressedWinAndWatchButton() => ShowInFront(wathcAndWinTab);

    public void OnPressedDailyWinButton()
    {
        CheckDailyRewardsPop();
        dailyRewardsPop = TemplateAt(ShopTemplates.Calendar).Make(gamepPlayScreen);
        ShowInFront(dailyRewardsPop);
    }

    public void CheckDailyRewardsPop()
    {
        dailyRewardsPop?.Destroy();
        dailyRewardsPop = null;
    }

    /// <summary>The caller fills and shows it.</summary>
    public AdvertisementPopup GetAdvertisementPopup() =>
        TemplateAt(AdvertisementPopup.Path).Make<AdvertisementPopup>(questionLayer);

    /// <summary>The caller fills and shows it.</summary>
    public NeedDiamondPopup GetNeedDiamondPopup() =>
        GetNeedDiamondPopupResourceFile().Make<NeedDiamondPopup>(questionLayer);

    public Template GetNeedDiamondPopupResourceFile() => TemplateAt(NeedDiamondPopup.Path);

    public void OpenSettingsPopup() =>
        ShowInFront(TemplateAt(SettingsPopup.Path).Make(lootSelectionMode));

    public void OnPressedVIPButton(bool nextToEvent)
    {
        if (lootSelectionMode.Below<ProgressPopup>() is { } road)
            road.Active = false;
        var offer = TemplateAt(ShopTemplates.VipOffer).Make<VIPShopBundlePopup>(lootSelectionMode);
        offer.SetShopBundlePopup(AppPurchaseController.GetVIPPack());
        offer.nextToEvent = nextToEvent;
        ShowInFront(offer);
    }

    /// <summary>It stays until the service answers again, and only then does the menu listen anew.</summary>
    public void OnPressedSyncGameButton()
    {
        PlayFabLoginController.HandleInternetConnectionStatus -= HandleFailedInternetConnection;
        var popup = TemplateAt(SyncMessageBox.OfMenu).Make<SyncMessageBox>(lootSelectionMode);
        popup.SetStateOfCLoseButton(false);
        ShowInFront(popup);
    }

    public void OnPressedViewTeamInfoFromRegimeSelect()
    {
        if (PlayfabTeamController.FbgTeam is not { } team)
            return;
        ViewSelectedTeamPopup.SetSelectedTeamPoopup(team);
        ShowInFront(ViewSelectedTeamPopup);
    }

    public void OnPressedTournamentScreenOpentButton()
    {
        if (RegimeProfile.GetReachedMaximumLevel(GameData.StreetRegimeId) < PlayfabTournamentsController.OpeningLevel)
            RefuseTournament("tournaments");
        else if (!PlayfabTournamentsController.TournamentControllerInitiliazed)
            RefuseTournament("tryAgain");
        else
            ShowInFront(tournamentPopup);
    }

    internal static Template TemplateAt(string path) =>
        GameData.GetObjectFromResources(path) ?? throw new InvalidOperationException($"No template is called {path}.");

    /// <summary>For whatever the player opens. A new popup joins the menu; one that is kept somewhere only comes forward.</summary>
    internal static void ShowInFront(SceneObject popup)
    {
        if (popup.Parent == null)
            Instance.lootSelectionMode.Add(popup);
        popup.ToFront();
        popup.Active = true;
    }

    void RefuseTournament(string reason)
    {
        if (Texts.Find("ToolTips", reason) is not "" and var text)
            ToolTipsController.Instance?.ShowElement(text, playScreen.regimeSelect.tournamentButton, topHeader);
    }

    /// <summary>A popup that stays in the menu, hidden until it is shown.</summary>
    internal T Kept<T>(T view) where T : SceneObject
    {
        if (view is Popup popup)
            popup.Stays = true;
        return Hidden(lootSelectionMode, view);
    }
}
