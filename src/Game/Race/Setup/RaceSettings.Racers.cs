namespace Kerbstorm;

static partial class RaceSettings
{
    public static List<Racer> GetOpponentRacers(Racer playerRacer, int leagueLevel, int racerCount, bool isBasicEnemies, List<CarType> carTypes) => throw new NotImplementedException();
    public static Racer GetOpponentRacer(string carId, int opponetCarLevel, List<string> boosters, int boostersLevel, List<Racer> otherRacers, int leagueLevel = 0, bool withskin = true) => throw new NotImplementedException();
    public static List<Racer> GetTutorialOpponentRacersFromCarId(List<string> opponentCarIds) => throw new NotImplementedException();
    public static List<Racer> GetOpponentRacersFromCarIdWithLevel(List<string> opponentCarIds, List<int> carLevels, List<List<int>> boosterid) => throw new NotImplementedException();
    public static List<PlayerBoosterData> GetRacerAbilities() => throw new NotImplementedException();
    public static List<Racer> CompleteRacers(List<Racer> racers) => throw new NotImplementedException();
    public static CarConfig GetRacerCarConfig(string carId) => throw new NotImplementedException();
    public static CarConfig GetCarConfig(string carId) => GetRacerCarConfig(carId);
    public static RacerCarSkinSettings GetRandomSkinSettings(CarPreset preset) => throw new NotImplementedException();
    public static RacerCarSkinSettings GetDefaultSkin(CarPreset preset) => throw new NotImplementedException();
}
