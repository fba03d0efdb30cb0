namespace Kerbstorm;

public class GarageScreen : BaseScreen;
