using System.Runtime.InteropServices;

namespace Kerbstorm;

/// <summary>A picture with much free room around its subject. Of each row it keeps only what lies between the first and the last painted pixel.</summary>
sealed class TrimmedImage
{
    readonly SKImageInfo info;
    readonly Range[] painted;
    readonly SKData pixels;

    public TrimmedImage(SKPixmap whole)
    {
        info = whole.Info;
        painted = new Range[info.Height];
        var all = MemoryMarshal.Cast<byte, uint>(whole.GetPixelSpan());
        for (int y = 0; y < painted.Length; y++)
        {
            var row = all.Slice(y * info.Width, info.Width);
            int first = Math.Max(0, row.IndexOfAnyExcept(0u));
            painted[y] = first..(row.LastIndexOfAnyExcept(0u) + 1);
        }
        pixels = SKData.Create(sizeof(uint) * painted.Sum(Length));
        int taken = 0;
        for (int y = 0; y < painted.Length; y++)
        {
            all.Slice(y * info.Width, info.Width)[painted[y]].CopyTo(Kept[taken..]);
            taken += Length(painted[y]);
        }
    }

    Span<uint> Kept => MemoryMarshal.Cast<byte, uint>(pixels.Span);

    public SKImage Unpack()
    {
        using var whole = new SKBitmap(info);
        var all = MemoryMarshal.Cast<byte, uint>(whole.GetPixelSpan());
        int taken = 0;
        for (int y = 0; y < painted.Length; y++)
        {
            int length = Length(painted[y]);
            Kept.Slice(taken, length).CopyTo(all.Slice(y * info.Width, info.Width)[painted[y]]);
            taken += length;
        }
        whole.SetImmutable(); // or the image would be a copy
        return SKImage.FromBitmap(whole);
    }

    static int Length(Range range) => range.End.Value - range.Start.Value;
}
