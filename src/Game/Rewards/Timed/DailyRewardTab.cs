namespace Kerbstorm;

public sealed class DailyRewardTab : Popup;
