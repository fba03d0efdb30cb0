namespace Kerbstorm;

/// <summary>The buttons on both sides, which the first league race opens.</summary>
partial class RegimeSelect
{
    const float MeetingSeconds = .35f;

    SideButton[] SidesDownwards =>
    [
        luckyWheelButton,
        VipButton,
        dailyRewardButton,
        tournamentButton,
        missionsOpenButton,
        progressButton,
    ];

    static bool AreSidesNew => PlayerProfile.RaceCount == 1 && !PlayerProfile.HasMetSideButtons;

    void ShowSideButtons()
    {
        bool areNew = AreSidesNew;
        foreach (var (index, button) in SidesDownwards.Index())
        {
            button.Active = HasRaced && !areNew;
            button.PopUp(delay: index / 2 * Motion.CardStagger, Motion.PopupIn);
        }
        if (areNew)
            Run(MeetSideButtons());
    }

    /// <summary>One after another, once nothing else asks for attention. Whoever leaves meanwhile finds them all.</summary>
    IEnumerator<Wait> MeetSideButtons()
    {
        yield return Wait.Until(() => acceptButton is { IsShown: true, Listening: true } && Pointer.Reaches(acceptButton));
        PlayerProfile.HasMetSideButtons = true;
        foreach (var button in SidesDownwards)
        {
            button.Active = true;
            button.PopUp(seconds: Motion.PopupIn);
            Cue.Play("card_turn", .5f);
            yield return MeetingSeconds;
        }
    }
}
