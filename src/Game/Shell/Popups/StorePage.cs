namespace Kerbstorm;

/// <summary>The game's page in a store, if this build has one.</summary>
static class StorePage
{
    public static void Open()
    {
        // The system would start any program that the address names.
        if (Uri.TryCreate(Session.Settings.StorePage, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
            Device.OpenPage(page.AbsoluteUri);
    }
}
