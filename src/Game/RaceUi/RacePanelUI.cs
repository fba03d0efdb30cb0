namespace Kerbstorm;

/// <summary>Standings, laps and times.</summary>
public class RacePanelUI : Element
{
    public void SetPerkIndicators() { }
}
