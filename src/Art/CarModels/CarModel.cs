namespace Kerbstorm;

/// <summary>
/// The looks of a car in one livery and paint, shared by all who show it. Triangles are made when they are first drawn; sizes, wheels and lamps are known from its <see cref="Shape"/> at once.
/// </summary>
public sealed class CarModel
{
    const int Kept = 60;

    static readonly Dictionary<(string, string, uint, uint), CarModel> known = [];

    public readonly CarShape Shape;
    public readonly Mesh Mesh, Far, Shadow;

    CarModel(CarShape shape, Paintwork paint)
    {
        Shape = shape;
        var built = new Lazy<MeshBuilder>(() => CarBuilder.Build(shape, paint));
        Mesh = new(() => built.Value);
        Far = new(() => CarBuilder.Distant(built.Value, shape));
        Shadow = new(() => built.Value.Simplified(0.14f, plain: true));
    }

    /// <param name="paint">For liveries that take the car's colour.</param>
    public static CarModel Of(string carId, CarLivery livery, SKColor? paint = null)
    {
        uint main = Rgb(paint ?? livery.Main), second = Rgb(livery.Second);
        var key = (carId, livery.Pattern, main, second);
        lock (known)
        {
            if (known.TryGetValue(key, out var model))
                return model;
            if (known.Count == Kept)
                known.Clear();              // who still shows one keeps it
            var shape = CarShapes.Get(carId);
            return known[key] = new(shape, new(shape, livery.Pattern, main, second));
        }
    }

    static uint Rgb(SKColor colour) => (uint)colour & 0xFFFFFF;
}
