namespace Kerbstorm;

/// <summary>Has car pictures taken before they are shown, so that the screen that shows them opens without a jolt.</summary>
public static class PicturesAhead
{
    /// <summary>For pictures that will be shown soon. It returns at once; what needs no preparing is passed over.</summary>
    public static void Make(params IEnumerable<Picture?> pictures)
    {
        foreach (var car in pictures.OfType<CarPicture>())
            car.TakeAhead();
    }
}
