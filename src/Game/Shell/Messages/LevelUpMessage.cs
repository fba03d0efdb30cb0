namespace Kerbstorm;

public class LevelUpMessage : MessageEvent
{
    public string levelMessage = "";
    public bool isLevelDown;

    public override bool CanShow() => IsPlayScreenOpen;
}
