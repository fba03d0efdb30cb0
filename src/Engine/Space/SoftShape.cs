namespace Engine;

/// <summary>What a soft quad looks like. Lights add to what lies behind them, the others cover it.</summary>
public enum SoftShape
{
    /// <summary>A puff shaded like a ball.</summary>
    Smoke,
    /// <summary>Light.</summary>
    Glow,
    /// <summary>A rounded box, for the dark below a car.</summary>
    Contact,
    /// <summary>Soft at its sides, for tyre marks.</summary>
    Band,
    /// <summary>Light.</summary>
    Ring,
    /// <summary>Light with a hot core.</summary>
    Flame,
    /// <summary>Light; bright in the middle of the band, with a wide halo.</summary>
    Beam,
    /// <summary>A thin streak, for drops.</summary>
    Streak,
    /// <summary>Plain, with hard edges: confetti, chips, a floor.</summary>
    Veil,
}
