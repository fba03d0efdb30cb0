namespace Kerbstorm;

partial class MenuController
{
    public void SetRaceSetupScreen(List<LeagueData> leagueDatas, bool openRaceSetupScreen) => OpenScreen(raceSetupScreen);
}
