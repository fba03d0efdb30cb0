namespace Engine;

/// <summary>Sounds that are turned up and down together.</summary>
public sealed class SoundGroup
{
    volatile float gain = 1, pitch = 1;
    volatile bool isHeld;

    /// <summary>0 is as made, -6 about half, -60 not to be heard.</summary>
    public float Decibels
    {
        get;
        set
        {
            field = value;
            gain = value <= -60 ? 0 : Audio.Gain(value);
        }
    }

    /// <summary>Slow motion sounds deeper.</summary>
    public float Pitch { get => pitch; set => pitch = Math.Clamp(value, .1f, 4); }

    /// <summary>Its sounds stand still, and go on from there afterwards.</summary>
    internal bool IsHeld { get => isHeld; set => isHeld = value; }

    internal float Gain => gain;
}
