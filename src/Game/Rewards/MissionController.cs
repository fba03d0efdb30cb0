namespace Kerbstorm;

/// <summary>Hears what missions would count. There are no missions yet, so it only goes to the event record.</summary>
public static class MissionController
{
    public static void TrackRaceCount(int races) => Note("races", races);
    public static void TrackusedCar(string carId) => Note("car", carId);
    public static void TrackStartPole(int pole) => Note("start_pole", pole);
    public static void TrackUsedBooster(string boosterId) => Note("booster", boosterId);

    static void Note(string what, object value) => EventRecord.Add("MissionProgress", (what, value));
}
