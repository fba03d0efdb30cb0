namespace Kerbstorm;

/// <param name="Element">Its name, behind those of the elements that hold it.</param>
public sealed record Finding(Flaw Flaw, string Element, string Detail)
{
    /// <summary>What moves may be so for a moment.</summary>
    public bool DependsOnPlace => Flaw is Flaw.CutText or Flaw.Overlap or Flaw.ButtonOutside;
}
