namespace Kerbstorm;

/// <summary>Offers that nobody asked for come at most every fifth race, so the lesser ones leave the turn to the better.</summary>
static class OfferTurn
{
    const int RacesBetween = 5;

    static int? takenAfter; // as many races

    static OfferTurn() => Statics.EmptiedBy(() => takenAfter = null);

    public static bool IsFree => takenAfter == null || PlayerProfile.RaceCount - takenAfter >= RacesBetween;

    public static void Take() => takenAfter = PlayerProfile.RaceCount;
}
