namespace Kerbstorm;

/// <summary>After an offer that nobody asked for, no other should come for ten races. So the lesser ones leave the turn to the better.</summary>
static class OfferTurn
{
    const int RacesBetween = 10; // most leagues have several, so that is about five ways through the menu

    static int? takenAfter; // as many races

    static OfferTurn() => Statics.EmptiedBy(() => takenAfter = null);

    public static bool IsFree => takenAfter == null || PlayerProfile.RaceCount - takenAfter >= RacesBetween;

    public static void Take() => takenAfter = PlayerProfile.RaceCount;
}
