namespace Kerbstorm;

/// <summary>Sits on the picture of a car in the race setup, and shows that car alone in the showroom.</summary>
public class LockedCarGarageButton : Component
{
    public string carId = "";

    public void OnPressedLockedCarSelectPopup() =>
        GarageScreen.OpenShowroom(carId, wayBack: MenuController.Instance.raceSetupScreen, canPage: false);
}
