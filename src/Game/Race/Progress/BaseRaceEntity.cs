namespace Kerbstorm;

public class BaseRaceEntity(GameController controller)
{
    public GameController Controller { get; } = controller;
    public CarController PlayerCar => Controller.m_PlayerCar;
    public List<CarController> AllCars => Controller.m_AllCars;

    public virtual void CheckRatingOfPlayers() { }

    public string GetNameForBot(CarController car) => GameController.RacerOf(car).leaderboardRacerInfo.racerName;
}
