namespace Kerbstorm;

/// <summary>The arrows that page through the leagues. The hub does not show them: the league is chosen in the set-up.</summary>
partial class RegimeSelect
{
    /// <summary>The card between the arrows.</summary>
    public LeagueSelectUi? leagueSelectUi;

    static List<LeagueData> NormalLeagues => GameData.GetLeagues().NormalLeagues;

    public void OnPressedLeftArrow() => Page(-1);
    public void OnPressedRightArrow() => Page(1);

    public void CloseArrowButton() => leftArrow.Listening = rightArrow.Listening = false;
    public void OpenArrowButtons() => leftArrow.Listening = rightArrow.Listening = true;

    public void SetCurrentRegime(LeagueData? league)
    {
        if (league == null)
            return;
        Leagues.SaveLastLeagueName(league.LeagueName);
        CurrentLeagueData = league;
        EvaluateAcceptButton();
        int index = NormalLeagues.IndexOf(league);
        leftArrow.Interactable = index > 0;
        rightArrow.Interactable = index + 1 < NormalLeagues.Count;
        leagueSelectUi?.SetLegue(league, true, 0);
        leagueSelectUi?.SetLockedState(ReachedLevel < league.LeagueLevel);
    }

    void Page(int by) => SetCurrentRegime(NormalLeagues.ElementAtOrDefault(NormalLeagues.IndexOf(CurrentLeagueData) + by));
}
