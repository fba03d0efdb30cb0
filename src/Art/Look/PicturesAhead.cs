namespace Kerbstorm;

/// <summary>Has car pictures taken before they are shown, so that the screen that shows them opens without a jolt.</summary>
public static class PicturesAhead
{
    static readonly ParallelOptions besideTheGame = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 3) };

    /// <summary>For pictures that will be shown soon. It returns at once; what needs no preparing is passed over.</summary>
    public static Task Make(params IEnumerable<Picture?> pictures)
    {
        if (!Device.HasWindow)
            return Task.CompletedTask;
        var missing = pictures.OfType<CarPicture>().Select(car => car.Photograph).Where(taken => !taken.IsValueCreated).ToList();
        return missing.Count == 0 ? Task.CompletedTask : Task.Run(() => Parallel.ForEach(missing, besideTheGame, photograph => _ = photograph.Value));
    }
}
