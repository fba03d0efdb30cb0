namespace Kerbstorm;

public class LockedCarGarageButton : Component
{
    public string carId = "";

    public void OnPressedLockedCarSelectPopup() { }
}
