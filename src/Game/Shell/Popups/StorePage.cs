namespace Kerbstorm;

/// <summary>The game's page in a store, if this build has one.</summary>
static class StorePage
{
    public static bool Exists => Address != null;

    /// <summary>A web page only: the system would start any program that the address names.</summary>
    static Uri? Address =>
        Uri.TryCreate(Session.Settings.StorePage, UriKind.Absolute, out var page) && page.Scheme is "http" or "https" ? page : null;

    public static void Open()
    {
        if (Address is { } page)
            Device.OpenPage(page.AbsoluteUri);
    }
}
