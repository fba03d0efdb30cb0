namespace Kerbstorm;

/// <summary>What can be painted: a race car, or a car on show.</summary>
public interface ISetColor
{
    void SetColor(CarColorPreset color);
}
