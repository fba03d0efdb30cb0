namespace Kerbstorm;

/// <summary>
/// The looks of a car in one livery and paint, shared by all who show it. Triangles are made when they are first drawn; sizes, wheels and lamps are known from its <see cref="CarShape"/> at once.
/// </summary>
public sealed class CarModel
{
    const int Kept = 16; // two grids of six, and the latest cars on a stage
    const int FinenessOnStage = 2;

    static readonly OrderedDictionary<(string, string, uint, uint, bool), CarModel> latest = [];

    public readonly Mesh Mesh, Far, Shadow;

    /// <summary>One that nobody shares, for a single use.</summary>
    internal CarModel(string carId, CarLivery livery, SKColor? colour, bool isOnStage = false)
    {
        var shape = CarShapes.Get(carId);
        var paint = new Paintwork(shape, livery.Pattern, Rgb(colour ?? livery.Main), Rgb(livery.Second));
        var built = new Lazy<MeshBuilder>(() => CarBuilder.Build(shape, paint, isOnStage ? FinenessOnStage : 1));
        Mesh = new(() => built.Value);
        Far = new(() => CarBuilder.Distant(built.Value, shape));
        Shadow = new(() => built.Value.Simplified(0.14f, plain: true));
    }

    /// <param name="paint">For liveries that take the car's colour.</param>
    /// <param name="isOnStage">Seen alone and large: it is rounder, with twice the triangles.</param>
    public static CarModel Of(string carId, CarLivery livery, SKColor? paint = null, bool isOnStage = false)
    {
        var key = (carId, livery.Pattern, Rgb(paint ?? livery.Main), Rgb(livery.Second), isOnStage);
        lock (latest)
        {
            if (!latest.Remove(key, out var model))
                model = new(carId, livery, paint, isOnStage);
            if (latest.Count == Kept)
                latest.RemoveAt(0); // who still shows it keeps it
            return latest[key] = model;
        }
    }

    static uint Rgb(SKColor colour) => (uint)colour & 0xFFFFFF;
}
