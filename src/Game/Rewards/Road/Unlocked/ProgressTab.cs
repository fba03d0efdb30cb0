namespace Kerbstorm;

/// <summary>What one level of the road opens: tracks, boosters, cars and the cars of bosses.</summary>
public sealed class ProgressTab : Column
{
    readonly TitleSlab levelnameText = new("");

    public ProgressTab()
    {
        Width = 640;
        Gap = Space.GapWide;
        Children = [levelnameText, Tracks, Boosters, Cars, Bosses];
    }

    public ProgressUnlockedElement Tracks { get; } = new(TrackCard);
    public ProgressUnlockedElement Boosters { get; } = new(BoosterCard);
    public ProgressUnlockedElement Cars { get; } = new(CarCard);
    public ProgressUnlockedElement Bosses { get; } = new(CarCard);

    public void InitProgressTab(ProgressData data)
    {
        levelnameText.Title = data.LevelName;
        Tracks.Set(data.OpenedTracks);
        Boosters.Set(data.OpenedBoosters);
        Cars.Set(data.OpenedCars);
        Bosses.Set(data.bossCarsToUncloks);
    }

    static UnlockedCard? TrackCard(string name) => GameData.AllTracks.Find(track => track.m_TrackName == name) is { } track
        ? new(track.m_TrackIcon, track.m_TrackName, MenuWords.Word("Road_AboutTrack"), Tone.TextSoft)
        : null;

    static UnlockedCard? BoosterCard(string id) => GameData.FindBooster(id) is { } booster
        ? new(booster.abilitySprite, booster.Title, booster.aboutAbility, Tone.TextSoft)
        : null;

    static UnlockedCard? CarCard(string id) => GameData.FindCar(id) is { } car
        ? new(car.carSkins[0].skinSprite, car.m_carName, Texts.Find("GeneralTables", $"{car.carRarity}"), GameData.GetCarRaretyColor(car.carRarity))
        : null;
}
