namespace Kerbstorm;

/// <summary>A window with room for four results.</summary>
public class BestResultsUI : WindowWithShowHideAnimators
{
    public readonly Label[] Results = [new(), new(), new(), new()];

    public BestResultsUI() => Add(new Column { Gap = Space.Gap, Children = [.. Results] });
}
