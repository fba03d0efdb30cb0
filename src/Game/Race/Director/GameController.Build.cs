namespace Kerbstorm;

partial class GameController
{
    public void SetTrackType() => throw new NotImplementedException();
    public void SpawnCarOnSpawnPoints(Dictionary<Racer, CarController> cars) => throw new NotImplementedException();
    public void AssignDepartureTimesToOpponents(Dictionary<Racer, CarController> cars) => throw new NotImplementedException();
    public void InitCarAbilities(Dictionary<Racer, CarController> cars) => throw new NotImplementedException();
    public void AdjustWheelHandlingForOvercastWeather(List<CarController> cars) => throw new NotImplementedException();
    public void InitRaceEntity() => throw new NotImplementedException();
    public void SetEmojiState() => throw new NotImplementedException();
    public void LoadAd() => throw new NotImplementedException();
}
