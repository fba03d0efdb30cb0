namespace Kerbstorm;

/// <summary>One card for each track that a level opens.</summary>
public sealed class ProgressUnLockedElementTrack : ProgressUnlockedElement
{
    protected override void AddCard(string entry)
    {
        if (GameData.AllTracks.Find(track => track.m_TrackName == entry) is { } preset)
            Add(new UnlockedTrack()).SetUnlockedTrack(preset);
    }
}
