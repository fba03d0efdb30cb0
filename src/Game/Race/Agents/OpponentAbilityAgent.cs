namespace Kerbstorm;

/// <summary>Lets the opponents use their boosters, each as well as it can.</summary>
public class OpponentAbilityAgent : Component
{
    public List<OpponentBoosterAgent> opponentAbilityAgents = [];

    public CarController PlayerCar => GameController.PlayerCar;
    public List<CarController> AllCars => GameController.AllCars;

    public void InitOpponentAbilityAgent() => throw new NotImplementedException();
    public void DiscardAgent(CarController car) => throw new NotImplementedException();
    public void RaceFinished() => opponentAbilityAgents = [];
}
