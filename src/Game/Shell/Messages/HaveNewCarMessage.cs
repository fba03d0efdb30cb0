namespace Kerbstorm;

public class HaveNewCarMessage : MessageEvent
{
    public string carId = "";
    public bool dontShowTutorial;

    public override bool CanShow() => IsPlayScreenOpen;
}
