namespace Kerbstorm;

/// <summary>What one level of the road opens: tracks, boosters, cars and the cars of bosses.</summary>
public sealed class ProgressTab : Column
{
    readonly TitleSlab levelnameText = new("");
    readonly ProgressUnLockedElementTrack ProgressUnLockedElementTrack = new();
    readonly ProgressUnlockedElementBooster ProgressUnlockedElementBooster = new();
    readonly ProgressUnlockedElementCar ProgressUnlockedElementCar = new();
    readonly ProgressUnlockedElementBoss ProgressUnlockedElementBoss = new();

    public ProgressTab()
    {
        Width = 640;
        Gap = Space.GapWide;
        Children =
        [
            levelnameText,
            ProgressUnLockedElementTrack,
            ProgressUnlockedElementBooster,
            ProgressUnlockedElementCar,
            ProgressUnlockedElementBoss,
        ];
    }

    public void InitProgressTab(ProgressData data)
    {
        levelnameText.Title = data.LevelName;
        ProgressUnLockedElementTrack.Set(data.OpenedTracks);
        ProgressUnlockedElementBooster.Set(data.OpenedBoosters);
        ProgressUnlockedElementCar.Set(data.OpenedCars);
        ProgressUnlockedElementBoss.Set(data.bossCarsToUncloks);
    }
}
