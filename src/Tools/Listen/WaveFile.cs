namespace Tools;

/// <summary>A recording that every player of sound can open: 16 bits, stereo.</summary>
sealed class WaveFile : IDisposable
{
    const int HeaderBytes = 44, FormatBytes = 16;
    const short Plain = 1, Channels = 2, Bits = 16, BytesOfFrame = Channels * Bits / 8;

    readonly BinaryWriter writer;

    public WaveFile(string path)
    {
        writer = new(File.Create(path));
        writer.Seek(HeaderBytes, SeekOrigin.Begin);
    }

    public void Add(float[] stereo)
    {
        foreach (float sample in stereo)
            writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    /// <summary>The header comes last, since it tells the length.</summary>
    public void Dispose()
    {
        uint bytes = (uint)writer.BaseStream.Position;
        writer.Seek(0, SeekOrigin.Begin);
        writer.Write("RIFF"u8);
        writer.Write(bytes - 8);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatBytes);
        writer.Write(Plain);
        writer.Write(Channels);
        writer.Write(Audio.SampleRate);
        writer.Write(Audio.SampleRate * BytesOfFrame);
        writer.Write(BytesOfFrame);
        writer.Write(Bits);
        writer.Write("data"u8);
        writer.Write(bytes - HeaderBytes);
        writer.Dispose();
    }
}
