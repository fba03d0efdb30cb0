namespace Kerbstorm;

public class PlayScreen : BaseScreen;
