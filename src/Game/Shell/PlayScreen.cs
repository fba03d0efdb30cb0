namespace Kerbstorm;

public partial class PlayScreen : BaseScreen;
