namespace Kerbstorm;

/// <summary>A car can be collected from now on.</summary>
public class CarOpenedMessage : MessageEvent
{
    public string carId = "";

    public override bool CanShow() => IsPlayScreenOpen;
}
