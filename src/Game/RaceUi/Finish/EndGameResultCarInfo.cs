namespace Kerbstorm;

/// <summary>A car with a line about it, for the result screen.</summary>
public class EndGameResultCarInfo : Element
{
    public readonly Image carImage = new() { Top = 0, Size = new(240, 130) };
    public readonly Label carText1 = new() { Bottom = 0, Style = Style.Strong };

    public EndGameResultCarInfo()
    {
        Size = new(240, 170);
        Children = [carImage, carText1];
    }
}
