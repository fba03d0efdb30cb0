namespace Kerbstorm;

/// <summary>What the guide says under the result: of all that would have helped in this race, the one thing that helps most.</summary>
public static class RaceAdvice
{
    const float CloseGap = 1.5f; // seconds

    public static string For(bool won)
    {
        if (won)
            return Hud.Text("Advice_Won");

        var screen = GameUiController.Instance!;
        var boosters = GameController.PlayerCar.CarAbilityController!.CarAbilities;
        var unused = boosters.FindAll(booster => !EndGameResultObserver.keyValuePairs.ContainsKey(booster));
        if (unused.Count > 1 && unused.Count == boosters.Count)
            return Hud.Text("Advice_NoBoosters");
        if (unused is [var first, ..])
            return string.Format(Hud.Text("Advice_Booster"), GameData.FindBooster(first.boosterId)?.Title, boosters.IndexOf(first) + 1);
        if (screen.playerCarAbilityViewController.rageView.playSound)
            return Hud.Text("Advice_Rage");
        if (!screen.departureTimerBar.stop && PlayerProfile.PerfectLaunchBoosterCount > 0)
            return Hud.Text("Advice_Launch");

        var winner = GameController.Standings.CarsStatistics[0];
        var player = GameController.Standings.PlayerStatistics;
        float gap = player.TotalRaceTime - winner.TotalRaceTime;
        return player.IsFinished && winner.IsFinished && gap is > 0 and < CloseGap ? string.Format(Hud.Text("Advice_Close"), gap) : Hud.Text("Advice_Usual");
    }
}
