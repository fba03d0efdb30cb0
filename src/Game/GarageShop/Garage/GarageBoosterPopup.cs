namespace Kerbstorm;

public class GarageBoosterPopup : Popup
{
    public string currentId = "";
    public Action<string>? UpdatedCard;

    public void SetBoosterPopup(PlayerBoosterData booster) => currentId = booster.boosterID;
}
