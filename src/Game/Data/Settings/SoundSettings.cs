namespace Kerbstorm;

/// <summary>Sounds are called by their names.</summary>
public class SoundSettings
{
    static Dictionary<int, string>? collisionsSounds;

    static SoundSettings() => Statics.EmptiedBy(() => collisionsSounds = null);

    public string m_StandartSnapshot = "";
    public string m_PauseSnapshot = "";
    public string m_MuteSnapshot = "";
    public string m_AsphaltSlip = "";
    public string m_GroundSlip = "";
    public float m_CollisionSoundMultiplier;
    /// <summary>Each layer has the clip at the same place of the other list.</summary>
    public List<Layer> m_Layers = [];
    public List<string> m_AudioClips = [];

    public string StandartSnapshot => m_StandartSnapshot;
    public string PauseSnapshot => m_PauseSnapshot;
    public string MuteSnapshot => m_MuteSnapshot;
    public string AsphaltSlip => m_AsphaltSlip;
    public string GroundSlip => m_GroundSlip;
    public float CollisionSoundMultiplier => m_CollisionSoundMultiplier;

    public static IReadOnlyDictionary<int, string>? CollisionsSounds => collisionsSounds;

    /// <summary>None when the layer makes no sound.</summary>
    public string? GetAudioClipCollision(int layer)
    {
        if (collisionsSounds == null)
        {
            collisionsSounds = [];
            for (int i = 0; i < m_AudioClips.Count; i++)
                collisionsSounds.TryAdd(m_Layers[i], m_AudioClips[i]);
        }
        return collisionsSounds.GetValueOrDefault(layer);
    }
}
