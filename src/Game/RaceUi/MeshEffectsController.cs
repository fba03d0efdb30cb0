namespace Kerbstorm;

/// <summary>How a car looks in rage and after a perfect launch: a light round its body, and embers that rise from it.</summary>
public class MeshEffectsController : Component
{
    const float PulsesPerSecond = 3;

    /// <summary>A second material of a body is light that runs round its edges.</summary>
    public Vector3 rageMaterial = new(1, 0.13f, 0.02f), perfectMaterial = new(0.05f, 0.5f, 1);
    /// <summary>The first of each plays.</summary>
    public List<Particles> rageEffects = [Embers(0xFF5A14)], perfectEffects = [Embers(0x4FC8FF)];

    List<Vector3> materials = [];
    Model? bodyRenderer;

    static Particles Embers(uint colour) => new(SoftShape.Flame)
    {
        PlaysWhenShown = false, Loops = true, Rate = 70, Colour = Tint.Hex(colour), Opacity = 0.9f, Size = 0.24f, Growth = -0.4f, Life = 0.42f,
        Scatter = 0.5f, Rise = 9, Drag = 0.6f, Inherits = 0.92f,
    };

    protected override void OnCreated() { foreach (var effect in rageEffects.Concat(perfectEffects)) Object.Add(effect); }

    /// <summary>Fits the looks to the body. Its size is that of its record, so that no triangle has to be made for it.</summary>
    public void SetMeshShape(CarBodyModel body)
    {
        bodyRenderer = body;
        var half = new Vector3(body.Shape.Width, body.Shape.Height, body.Shape.Length) * body.LocalScale / 2;
        foreach (var effect in rageEffects.Concat(perfectEffects)) (effect.Extent, effect.Position) = (half, body.Position + body.Up * half.Y);
    }

    public void SetRageEffect(bool active) => Switch(rageMaterial, rageEffects[0], active);
    public void SetPerfectEffect(bool active) => Switch(perfectMaterial, perfectEffects[0], active);

    public static List<Vector3> AddEffectMaterial(List<Vector3> current, Vector3 effect) => current.Contains(effect) ? current : [.. current, effect];
    public static List<Vector3> RemoveEffectMaterial(List<Vector3> current, Vector3 effect) => [.. current.Where(material => material != effect)];

    void Switch(Vector3 material, Particles effect, bool active)
    {
        materials = active ? AddEffectMaterial(materials, material) : RemoveEffectMaterial(materials, material);
        if (active) effect.Play(); else effect.Stop();
        Shine();
    }

    protected override void OnFrame() { if (materials.Count > 0) Shine(); }

    void Shine()
    {
        var light = Vector3.Zero;
        foreach (var material in materials) light += material;
        bodyRenderer?.Aura = light * (0.8f + 0.2f * (float)Math.Sin(Time.Now * PulsesPerSecond * Math.Tau));
    }
}
