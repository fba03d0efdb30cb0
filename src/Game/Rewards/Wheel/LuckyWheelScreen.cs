namespace Kerbstorm;

public partial class LuckyWheelScreen : BaseScreen;
