namespace Kerbstorm;

/// <summary>Takes a tile off the shop's shelf when its car lacks at most one card of all there are.</summary>
public class ObserveFullCardCount : Component
{
    public string carCardId = "";

    public void Check()
    {
        if (GameData.FindCar(carCardId) == null)
            return;
        var car = PlayerProfile.GetPlayerCarData(carCardId);
        if (car.carCollectedAmount + 1 >= GameData.GetMaximumCollectableAmountOfCarCard(car.CarRarity))
            Object.Active = false;
    }

    protected override void OnShown() => Check();
}
