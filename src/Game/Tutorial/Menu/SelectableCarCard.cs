namespace Kerbstorm;

/// <summary>One of the cars that a new player may start with, in the livery that comes with it.</summary>
public sealed class SelectableCarCard(PlayerCarData car, int place)
    : CarChoiceCard(Shown(car), MenuWords.Level(car.carLevel), place)
{
    public PlayerCarData Car => car;

    public void SetAsSelected() => IsChosen = true;
    public void SetAsNotSelected() => IsChosen = false;

    static ShownCar Shown(PlayerCarData car) =>
        ShownCars.Of(GameData.GetCar(car.carId), car.carLevel) with { Picture = FirstCar.PictureOf(car) };
}
