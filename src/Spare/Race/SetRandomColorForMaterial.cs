namespace Kerbstorm;

/// <summary>Gives its model one of several colours.</summary>
public class SetRandomColorForMaterial : Component
{
    public List<SKColor> Colors = [];

    protected override void OnCreated()
    {
        if (Colors.Count > 0)
            ((Model)Object).Colour = Tint.Hex((uint)Colors[Whim.Below(Colors.Count)]);
    }
}
