namespace Kerbstorm;

/// <summary>Whoever speaks rises large behind a kerb with their name. The dark room below it is for their words.</summary>
public sealed class SpeakerStage : Element
{
    /// <summary>Where the room for the words begins.</summary>
    public const float Floor = 600;

    readonly Sunburst light = new() { Top = -140, Size = new(960, 960) };
    readonly Image portrait = new() { Top = 0, Size = new(470, 500) };
    readonly TitleSlab name = new("") { Top = Floor - 80 };

    public SpeakerStage() => Children =
    [
        new Veil { Darkness = .72f },
        light,
        new Element { Top = Floor - 540, Height = 496, Clips = true, Children = [portrait] },
        new Plate(Surface.Panel) { Top = Floor - 58, Size = new(660, 34), Radius = Radius.Small },
        name,
    ];

    public void Show(string speaker, Picture? picture, SKColor colour)
    {
        Active = true;
        name.Title = speaker.ToUpperInvariant();
        name.Surface = Surface.Of(colour);
        name.PopUp();
        light.Colour = colour;
        portrait.Picture = picture;
        portrait.Offset = new(0, 500);
        portrait.SlideTo(default, .45f).Ease(Ease.OutQuart);
    }
}
