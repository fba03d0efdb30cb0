namespace Kerbstorm;

/// <summary>A booster with its name and what it does.</summary>
public sealed class BoosterTile : Pressable
{
    /// <param name="slot">Which of the player's it is, from 0; below 0: none.</param>
    /// <param name="isQuiet">It will not be taken into the race.</param>
    public BoosterTile(BoosterPreset booster, int slot, bool isQuiet = false)
    {
        Name = booster.AbilityName;
        Children =
        [
            new Image(booster.abilitySprite) { Top = 10, Size = new(64, 64), Grey = isQuiet ? 1 : 0 },
            new Label(booster.Title) { Left = 8, Right = 8, Top = 74, Style = Style.Label, Shadow = Tone.Ink },
            new Label("FrontDoor", $"Short_{booster.AbilityName}")
                { Left = 10, Right = 10, Top = 104, Height = 56, Wraps = true, Style = Style.Small, Colour = Tone.TextSoft },
            new KeyCap($"{slot + 1}") { Left = 12, Top = 12, Active = slot >= 0 },
        ];
    }

    public Surface Surface { get; init; } = Surface.Panel;

    protected override void Draw(SKCanvas canvas) => Pieces.Raised(canvas, Area, Surface, 22, pressed: IsHeld, lit: IsHovered);
}
