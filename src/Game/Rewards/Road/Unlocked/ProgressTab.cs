namespace Kerbstorm;

/// <summary>What one level of the road opens: tracks, boosters, cars and the cars of bosses.</summary>
public sealed class ProgressTab : Column
{
    readonly TitleSlab levelnameText = new("");
    readonly ProgressUnLockedElementTrack tracks = new();
    readonly ProgressUnlockedElementBooster boosters = new();
    readonly ProgressUnlockedElementCar cars = new();
    readonly ProgressUnlockedElementBoss bosses = new();

    public ProgressTab()
    {
        Width = 640;
        Gap = Space.GapWide;
        Children = [levelnameText, tracks, boosters, cars, bosses];
    }

    public void InitProgressTab(ProgressData data)
    {
        levelnameText.Title = data.LevelName;
        tracks.Set(data.OpenedTracks);
        boosters.Set(data.OpenedBoosters);
        cars.Set(data.OpenedCars);
        bosses.Set(data.bossCarsToUncloks);
    }
}
