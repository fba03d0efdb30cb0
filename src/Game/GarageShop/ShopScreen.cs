namespace Kerbstorm;

public partial class ShopScreen : BaseScreen;
