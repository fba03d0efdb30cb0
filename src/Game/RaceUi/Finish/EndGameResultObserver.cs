namespace Kerbstorm;

/// <summary>Remembers the boosters that the player used in a league, and picks what the guide says at its end.</summary>
public static class EndGameResultObserver
{
    static EndGameResultObserver() => Statics.EmptiedBy(Reset);

    /// <summary>With the number of uses after the first.</summary>
    public static readonly Dictionary<Booster, int> keyValuePairs = [];
    /// <summary>The player's place in the league.</summary>
    public static int endGameSortOrder;

    public static void Reset()
    {
        endGameSortOrder = 0;
        keyValuePairs.Clear();
    }

    public static void BoosterUsed(Booster booster)
    {
        if (!keyValuePairs.TryAdd(booster, 0))
            keyValuePairs[booster]++;
    }

    /// <summary>A key of the table "ObleraConditionalSentences".</summary>
    public static string GetResultText() => endGameSortOrder switch
    {
        > 3 when keyValuePairs.Count == 0 => "Why don't you use your boosters? The racetracks are like battlefields.",
        1 => "That's a great win! Keep going like this.",
        2 or 3 => "Oh that was really close. Stay focused and upgrade your cars if necessary!",
        > 5 => "To be the last in a league? Seems like you are not on your day.",
        _ when HasUnusedTurbo() => "Don't underestimate the turbo booster! That's a huge game changer.",
        _ => "You need to use the boosters at the right time.",
    };

    static bool HasUnusedTurbo() =>
        GameController.PlayerCar.CarAbilityController!.CarAbilities.OfType<TurboAbility>().Any() && !keyValuePairs.Keys.OfType<TurboAbility>().Any();
}
