namespace Kerbstorm;

/// <summary>The look book: every face in all its states.</summary>
static class FacePages
{
    [Pages]
    static void Define()
    {
        Gallery.Add("Faces/Buttons", scene => scene.Add(new ButtonsPage()));
        Gallery.Add("Faces/Controls", scene => scene.Add(new ControlsPage()));
        Gallery.Add("Faces/Icons", scene => scene.Add(new IconsPage()));
        Gallery.Add("Faces/Popup", scene => scene.Add(new PopupPage()));
        Gallery.Add("Faces/Standings", scene => scene.Add(new StandingsPage()));
    }
}
