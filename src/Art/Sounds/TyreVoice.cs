namespace Kerbstorm;

public enum TyreGround { Asphalt, Earth }

/// <summary>
/// Tyres that slide. On asphalt the rubber sticks and slips some hundred times a second, which
/// squeals; on earth it throws stones and only rushes.
/// </summary>
public sealed class TyreVoice : IVoice
{
    const float Gain = 1.6f; // a slide is heard beside the engine

    NoiseSource noise = new(1);
    Smoothed slip = new(0, 0.05f);
    Oscillator rubber1 = new(0.2), rubber2 = new(0.7);
    StateVariable tread = new(950, 14), edge = new(1900, 10), rush = new(500, 0.7), scrape = new(2600, 0.9), stone = new(1800, 2.5);
    OnePole drift = new(7), flutter = new(28), lowCut = new(60);
    volatile float slipTarget;

    public TyreGround TyreGround { get; set; }

    /// <summary>0 rolls, 0.2 just begins to sing, 1 slides completely.</summary>
    public float Slip { get => slipTarget; set => slipTarget = Math.Clamp(value, 0, 1); }

    public void Render(Span<float> mono)
    {
        float target = slipTarget;
        if (target == 0 && slip.Value < 0.003f)
        {
            mono.Clear();
            return;
        }
        bool asphalt = TyreGround == TyreGround.Asphalt;
        for (int i = 0; i < mono.Length; i++)
        {
            float amount = slip.Next(target);
            mono[i] = Shaper.Soft(lowCut.High(asphalt ? Squeal(amount, i) : Skid(amount, i)) * Gain);
        }
    }

    float Squeal(float amount, int i)
    {
        // The grip changes all the time: pitch and strength wander, or it would sound like a whistle.
        float wander = drift.Low(noise.White()) * 9, shake = flutter.Low(noise.White()) * 7;
        float hz = (690 + 240 * amount) * (1 + 0.25f * wander + 0.08f * shake);
        if (i % 32 == 0)
        {
            tread.Set(hz * 1.01f, 9);
            edge.Set(hz * 2.53f, 7);
        }
        float friction = 0.5f * rubber1.Saw(hz) + 0.35f * rubber2.Saw(hz * 1.267) + 0.5f * noise.White();
        float squeal = 1.5f * tread.Band(friction) + 0.8f * edge.Band(friction) + 0.1f * friction;
        float sing = Math.Clamp((amount - 0.12f) / 0.5f, 0, 1);
        return squeal * sing * (0.75f + 1.6f * shake) * 0.26f + scrape.Band(noise.White()) * amount * 0.16f;
    }

    float Skid(float amount, int i)
    {
        if (i % 32 == 0)
        {
            rush.Set(280 + 700 * amount, 0.7);
            stone.Set(noise.Range(1100, 4200), 2.5);
        }
        float uneven = 0.8f + 3.5f * flutter.Low(noise.White());
        float pebble = noise.Unit() < 0.0035f * amount ? noise.Range(4, 16) : 0;
        return rush.Low(noise.Pink()) * 0.45f * amount * uneven
            + scrape.Band(noise.White()) * 0.09f * amount * uneven
            + stone.Band(pebble) * 0.28f;
    }
}
