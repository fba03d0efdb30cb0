using System.Buffers.Binary;
using System.Text;

namespace Tools;

/// <summary>The game's icon as the files that Windows and macOS show. Both hold the same picture in several sizes, as PNG.</summary>
static class IconFiles
{
    static readonly int[] windowsSides = [16, 20, 24, 32, 40, 48, 64, 256];

    /// <summary>macOS names each size; some are the same for a screen with fine pixels.</summary>
    static readonly (string Name, int Side)[] macSizes =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic13", 256), ("ic08", 256), ("ic14", 512), ("ic09", 512), ("ic10", 1024)];

    public static byte[] ForWindows()
    {
        const int headLength = 6, entryLength = 16;
        const short isIcon = 1, planes = 1, bitsOfPixel = 32;
        byte[][] pictures = [.. windowsSides.Select(Draw)];
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write(isIcon);
        writer.Write((short)pictures.Length);
        int at = headLength + entryLength * pictures.Length;
        foreach (var (side, picture) in windowsSides.Zip(pictures))
        {
            writer.Write((byte)side); // 256 is written as 0
            writer.Write((byte)side);
            writer.Write((short)0);
            writer.Write(planes);
            writer.Write(bitsOfPixel);
            writer.Write(picture.Length);
            writer.Write(at);
            at += picture.Length;
        }
        foreach (var picture in pictures)
            writer.Write(picture);
        return file.ToArray();
    }

    public static byte[] ForMac()
    {
        const int headLength = 8;
        List<byte> file = [.. "icns"u8, 0, 0, 0, 0];
        foreach (var (name, side) in macSizes)
        {
            var picture = Draw(side);
            file.AddRange(Encoding.ASCII.GetBytes(name));
            file.AddRange(BigEndian(headLength + picture.Length));
            file.AddRange(picture);
        }
        byte[] whole = [.. file];
        BinaryPrimitives.WriteInt32BigEndian(whole.AsSpan(4), whole.Length);
        return whole;
    }

    static byte[] BigEndian(int number)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, number);
        return bytes;
    }

    static byte[] Draw(int side)
    {
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        new AppIcon().Draw(surface.Canvas, new(0, 0, side, side));
        using var picture = surface.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
