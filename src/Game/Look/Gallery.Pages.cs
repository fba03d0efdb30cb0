namespace Kerbstorm;

public static partial class Gallery
{
    /// <summary>The look book. Screens, popups, cars and tracks are added where they are defined.</summary>
    internal static void AddPages()
    {
        Add("Faces/Buttons", scene => scene.Add(new ButtonsPage()));
        Add("Faces/Cards", scene => scene.Add(new CardsPage()));
        Add("Faces/Controls", scene => scene.Add(new ControlsPage()));
        Add("Faces/Icons", scene => scene.Add(new IconsPage()));
        Add("Faces/Popup", scene => scene.Add(new PopupPage()));
        Add("Faces/Standings", scene => scene.Add(new StandingsPage()));
    }
}
