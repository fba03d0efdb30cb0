namespace Kerbstorm;

/// <summary>A button that opens a row of emojis; the one that is picked shows over the player's car.</summary>
public class PlayerEmojiTab : Element
{
    public readonly Dictionary<EmojiType, Pressable> keyValuePairs = [];
    public readonly Element buttonParentTab;
    public readonly Pressable openButton;

    readonly Row buttons = new() { Gap = 8, Top = 18 };

    public PlayerEmojiTab() => Children =
    [
        openButton = new HudButton { Name = "Emojis", Top = 278, Right = 132, Pressed = OnPressedOpenEmojiTab },
        buttonParentTab = new Plate(Surface.Panel)
        {
            Active = false, Top = 362, Right = 12, Size = new(436, 112), Lift = 1, Pivot = new(.64f, 0), Components = [new PopIn()], Children = [buttons],
        },
    ];

    protected override void OnCreated()
    {
        if (RaceSettings.IsTutorial)
            Active = false;
    }

    public void InitEmojiTab()
    {
        if (keyValuePairs.Count > 0)
            return;
        openButton.Add(Sign(EmojiType.Blinking, 44));
        foreach (var emoji in Enum.GetValues<EmojiType>().Reverse())
        {
            var button = keyValuePairs[emoji] = buttons.Add(new HudButton { Children = [Sign(emoji, 54)] });
            button.Pressed = () => OnButtonPressed(button);
        }

        static Image Sign(EmojiType emoji, float size) => new(GameData.GetEmojiSprite((int)emoji)) { Size = new(size, size) };
    }

    public void OnPressedOpenEmojiTab() => buttonParentTab.Active = !buttonParentTab.Active;

    public void OnButtonPressed(Pressable button)
    {
        foreach (var (emoji, own) in keyValuePairs)
        {
            if (own != button)
                continue;
            buttonParentTab.Active = false;
            BossRacerIndicator.Instance?.HandleEmoji(GameController.PlayerCar, emoji);
        }
    }
}
