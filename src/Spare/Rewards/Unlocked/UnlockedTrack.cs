namespace Kerbstorm;

/// <summary>A track that a level opens.</summary>
public sealed class UnlockedTrack : UnlockedCard
{
    public void SetUnlockedTrack(TrackPreset track) =>
        Show(track.m_TrackIcon, track.m_TrackName, MenuWords.Word("Road_AboutTrack"));
}
