namespace Kerbstorm;

partial class RaceSetupUI
{
    static readonly string[] basicBoosters = ["turbo_1", "slick_1", "sleep_1"];

    /// <summary>Makes it the coming race, with the first league's drivers. False when it no longer fits the tables.</summary>
    public static bool Prepare(RaceTestSetupData setup)
    {
        var regime = GameData.AllRegimes.Find(regime => regime.regimeName == setup.regimeName);
        var track = regime == null ? null : TracksOf(regime).Find(track => track.m_TrackName == setup.trackName);
        if (track == null || setup.lapCount < 1 || setup.carIds.Count == 0 || !setup.carIds.TrueForAll(regime!.Lists))
            return false;

        RaceSettings.IsTutorial = false;
        RaceSettings.IsTest = true;
        RaceSettings.Choose(GameData.GetLeagues().NormalLeagues[0], regime);
        List<Racer> racers = [.. setup.carIds.Select((_, index) => NewRacer(setup, index))];
        var race = RaceSetupSettings.NewRace(racers[0], [new(track, setup.lapCount)], racers.Count);
        RaceSettings.selectedLootInfo = race;
        race.opponentRacers = racers[1..];
        race.targetRaceCount = 1;
        race.SetWeatherStates();
        race.SetRaceModes();
        return true;
    }

    static List<TrackPreset> TracksOf(RegimeSettings regime) =>
        [.. regime.RegimeTracks, Assets.Find<TrackPreset>("Balance/Tracks/DragTrack")!];

    static Racer NewRacer(RaceTestSetupData setup, int index)
    {
        var boosters = GameData.AllAbilities.FindAll(booster => setup.abilityState[index] && basicBoosters.Contains(booster.AbilityId));
        var racer = RaceSetupSettings.NewPlayer(setup.carIds[index], boosters.ConvertAll(booster => booster.GetabilityDefaultValue()));
        racer.pollPosition = setup.pollPositions[index];
        if (index > 0)
            racer.leaderboardRacerInfo.racerName = $"Test {index + 1}";
        return racer;
    }
}
