namespace Kerbstorm;

/// <summary>The paint of the things that boosters throw. All are larger than life, to be seen at racing speed.</summary>
static class BoosterMeshes
{
    public const uint Red = 0xE8352E, White = 0xF4F4F0, Dark = 0x2A2F40, Yellow = 0xFFC61F;

    public static Mesh Shape(Action<MeshBuilder> build) => new(() =>
    {
        var mesh = new MeshBuilder();
        build(mesh);
        mesh.SmoothNormals(40);
        return mesh;
    });
}
