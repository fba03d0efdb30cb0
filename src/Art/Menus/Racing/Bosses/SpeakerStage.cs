namespace Kerbstorm;

/// <summary>Whoever speaks rises large before the boss's town, behind a wall with their name. The wall is for their words.</summary>
public sealed class SpeakerStage : Element
{
    /// <summary>Where the room for the words begins.</summary>
    public const float Floor = 840;

    const float WallTop = Floor - 80, PortraitHeight = 660;

    readonly Element world = new();
    readonly Sunburst light = new() { Top = -160, Size = new(1100, 1100) };
    readonly Image portrait = new() { Top = 0, Size = new(PortraitHeight / 1.05f, PortraitHeight) };
    readonly TitleSlab name = new("") { Top = WallTop - 22, HasKerbs = false };

    public SpeakerStage() => Children =
    [
        world,
        new Veil { Darkness = .25f },
        light,
        new Element { Top = WallTop + 8 - PortraitHeight, Height = PortraitHeight, Clips = true, Children = [portrait] },
        new Element { Top = WallTop, Bottom = 0, Children = [new PitWall()] },
        name,
    ];

    public void StandIn(Vista town) => world.Add(new VistaBackdrop(town, horizon: 590, scale: 1.35f));

    public void Show(string speaker, Picture? picture, SKColor colour)
    {
        Active = true;
        name.Title = speaker;
        name.Surface = Surface.Of(colour);
        name.PopUp();
        light.Colour = colour;
        portrait.Picture = picture;
        portrait.Offset = new(0, PortraitHeight);
        portrait.SlideTo(default, .45f).Ease(Ease.OutQuart);
    }
}
