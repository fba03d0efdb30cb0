namespace Kerbstorm;

public partial class MenuController
{
    public GarageBoosterPopup GarageBoosterPopup => field ??= Kept(new GarageBoosterPopup());
}
