namespace Kerbstorm;

/// <summary>What floats over the racers: marks of bosses, and emojis.</summary>
public class BossRacerIndicator : Element
{
    /// <summary>None when the race runs without a screen.</summary>
    public static BossRacerIndicator? Instance => Scenes.Find<BossRacerIndicator>(alsoHidden: true);

    public void HandleEmoji(CarController car, EmojiType emoji) { }
}
