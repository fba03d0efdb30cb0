using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// 16-bit stereo in little more than half the room, with every sample as it was. In each stretch a side begins with three
/// whole samples. Of the others it holds how far they lie from the curve through the three before them, in as many bits
/// as the farthest needs.
/// </summary>
public sealed class PackedSamples
{
    /// <summary>Frames that are packed together, so that a sound can be entered anywhere.</summary>
    public const int Stretch = 128;

    const int Whole = 3, BitsOfWhole = 16;

    // For each side of each stretch, left before right.
    readonly int[] starts; // in bits
    readonly byte[] widths;
    readonly byte[] bits;

    public PackedSamples(float[] left, float[] right)
    {
        Frames = left.Length;
        int stretches = (Frames + Stretch - 1) / Stretch;
        starts = new int[2 * stretches];
        widths = new byte[2 * stretches];
        Span<uint> codes = stackalloc uint[Stretch];

        // First how much room each side takes, then the samples themselves.
        int end = 0;
        for (int side = 0; side < starts.Length; side++)
        {
            Encode(side % 2 == 0 ? left : right, side / 2, codes);
            uint farthest = 0;
            foreach (uint code in codes[Whole..])
                farthest = Math.Max(farthest, code);
            starts[side] = end;
            widths[side] = (byte)(32 - BitOperations.LeadingZeroCount(farthest));
            end += Whole * BitsOfWhole + (Stretch - Whole) * widths[side];
        }
        bits = new byte[end / 8 + sizeof(ulong)]; // eight bytes are read at once
        for (int side = 0; side < starts.Length; side++)
        {
            Encode(side % 2 == 0 ? left : right, side / 2, codes);
            int at = starts[side];
            for (int i = 0; i < Stretch; i++)
            {
                var place = bits.AsSpan(at / 8);
                BinaryPrimitives.WriteUInt64LittleEndian(place, BinaryPrimitives.ReadUInt64LittleEndian(place) | (ulong)codes[i] << at % 8);
                at += i < Whole ? BitsOfWhole : widths[side];
            }
        }
    }

    public int Frames { get; }

    /// <summary>Left and right alternate. Behind the end of the sound there is silence.</summary>
    public void Unpack(int stretch, Span<short> stereo)
    {
        UnpackSide(2 * stretch, stereo);
        UnpackSide(2 * stretch + 1, stereo[1..]);
    }

    void UnpackSide(int side, Span<short> everySecond)
    {
        int at = starts[side], width = widths[side];
        int first = 0, second = 0, third = 0;
        for (int i = 0; i < Stretch; i++)
        {
            bool isWhole = i < Whole;
            int length = isWhole ? BitsOfWhole : width;
            uint code = (uint)(BinaryPrimitives.ReadUInt64LittleEndian(bits.AsSpan(at / 8)) >> at % 8) & (1u << length) - 1;
            at += length;
            int sample = isWhole ? (short)code : Ahead(first, second, third) + Signed(code);
            everySecond[2 * i] = (short)sample;
            (first, second, third) = (second, third, sample);
        }
    }

    static void Encode(float[] samples, int stretch, Span<uint> codes)
    {
        int first = 0, second = 0, third = 0;
        for (int i = 0; i < Stretch; i++)
        {
            int at = stretch * Stretch + i;
            int sample = at < samples.Length ? ToShort(samples[at]) : 0;
            codes[i] = i < Whole ? (ushort)sample : Unsigned(sample - Ahead(first, second, third));
            (first, second, third) = (second, third, sample);
        }
    }

    /// <summary>Where the parabola through three samples goes next.</summary>
    static int Ahead(int first, int second, int third) => first - 3 * second + 3 * third;

    /// <summary>0, -1, 1, -2, 2 become 0, 1, 2, 3, 4.</summary>
    static uint Unsigned(int value) => (uint)(value << 1 ^ value >> 31);
    static int Signed(uint code) => (int)(code >> 1) ^ -(int)(code & 1);

    static short ToShort(float value) => (short)MathF.Round(Math.Clamp(value, -1, 1) * 32767);
}
