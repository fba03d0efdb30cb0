namespace Kerbstorm;

/// <summary>The hands that show a new player the turbo, the rage and the swipe.</summary>
partial class PlayerCarAbilityViewController
{
    const int LevelForSwipeReminder = 2;

    /// <summary>It is the player's first league race: the turbo is pointed out.</summary>
    public bool alert;
    /// <summary>The hand has come up at the turbo.</summary>
    public bool turboTutorial;
    public TutorialHand? tutorialAlertHand, swipeTutorialTransform;
    /// <summary>The button whose first cooldown ended last.</summary>
    public CustomAbilityView? turboTutorialView;

    void ShowTurboHint(CustomAbilityView button)
    {
        tutorialAlertHand = PointAt(button, "Hint_Turbo");
        turboTutorial = true;
        swipeTutorialTransform?.Destroy();
        button.OnPressedDonwCustomAbilityView += AlertClose;
        if (PlayerProfile.IsRageUseTutorialCompleted)
            AlertClose(button);
    }

    void AlertClose(CustomAbilityView button)
    {
        button.OnPressedDonwCustomAbilityView -= AlertClose;
        tutorialAlertHand?.Active = false;
    }

    void ShowRageHint()
    {
        PlayerProfile.IsRageUseTutorialCompleted = true;
        rageView.OnPressedRageActivate += PointAt(rageView, "Hint_Rage", aside: 180).Destroy;
        if (turboTutorial)
            AlertClose(turboTutorialView!);
    }

    /// <summary>The hand points down from above, so that it hides nothing of the button. The words stand in the free line above the rage meter.</summary>
    TutorialHand PointAt(Element button, string wordsKey, float aside = 0)
    {
        var hand = Add(new TutorialHand(RaceControls.Text(wordsKey)));
        hand.Active = true;
        hand.handImage.Rotation = 180;
        hand.Place = button.Place + new Vector2(aside, 16 - button.Size.Y / 2);
        hand.caption.Place = rageView.Place - new Vector2(44, Space.Touch);
        return hand;
    }

    public void CheckSwipeTuto() => After(1, CheckSwipeTutorialNewUser);

    void CheckSwipeTutorialNewUser()
    {
        if (PlayerProfile.IsSwipeSlamTutorialCompleted)
            return;
        PlayerProfile.IsSwipeSlamTutorialCompleted = true;
        ShowSwipeHint();
    }

    IEnumerator<Wait> CheckSwipeTutorialOldUser(float seconds)
    {
        yield return seconds;
        if (PlayerProfile.IsSwipeSlamTutorialCompleted || PlayerProfile.IsSwipeSlamTutorialCompleted_2)
            yield break;
        if (GameData.StreetLevel < LevelForSwipeReminder || !PlayerProfile.IsRageUseTutorialCompleted)
            yield break;
        PlayerProfile.IsSwipeSlamTutorialCompleted_2 = true;
        ShowSwipeHint();
    }

    void ShowSwipeHint()
    {
        var hand = swipeTutorialTransform = Add(new TutorialHand(RaceControls.Text("Hint_Swipe")) { Bottom = 600, swipeTutorial = true });
        hand.Active = true;
        Tween.Sequence(Sweep(150), Sweep(-150)).Repeat();

        Tween Sweep(float way) => hand.handImage.SlideTo(new(way, 0), .5f).BackAndForth(2).Ease(Ease.InOutQuad).Delay(.1f);
    }
}
