namespace Kerbstorm;

/// <summary>The popups that the menu and its messages open by name.</summary>
public static class MenuPopups
{
    public static void Define()
    {
        Template.Add(AdvertisementPopup.Path, () => new AdvertisementPopup());
        Template.Add(NeedDiamondPopup.Path, () => new NeedDiamondPopup());
        Template.Add(SettingsPopup.Path, () => new SettingsPopup());
        Template.Add(InstantBoosterPopup.Path, () => new InstantBoosterPopup());
        Template.Add(NewUpdateAvailablePopup.Path, () => new NewUpdateAvailablePopup());
        Template.Add(AndroidRateUsPopup.Path, () => new AndroidRateUsPopup());
        Template.Add(TextMessageBox.Path, () => new TextMessageBox());
        Template.Add(CollectableGiftMessagePopup.Path, () => new CollectableGiftMessagePopup());
        Template.Add(HaveNewCarMessageBox.Path, () => new HaveNewCarMessageBox());
        Template.Add(UnLockedCarMessageView.Path, () => new UnLockedCarMessageView());
        Template.Add(BoosterUnLockedMessageView.Path, () => new BoosterUnLockedMessageView());
        Template.Add(WelcomCarClaimPopup.Path, () => new WelcomCarClaimPopup());
        Template.Add(MissionCompletedMessageEventPopup.Path, () => new MissionCompletedMessageEventPopup());
        Template.Add(TextMessageBox.NoAdPath, TextMessageBox.NoAd);
        foreach (var rarity in Enum.GetValues<Rarity>())
            Pictures.Add(HaveNewCarMessageBox.RarityPictures + rarity, () => RevealStage.SealOf(Tone.Of(rarity), Tone.DeepOf(rarity)));
    }
}
