namespace Tests;

public class SoundBankTests
{
    [Fact]
    public async Task Every_sound_is_made_and_can_be_heard()
    {
        await SoundBank.MakeAll();
        foreach (var clip in SoundBank.Names.Select(SoundBank.Find))
        {
            Assert.InRange(clip.Seconds, .05f, 90);
            Assert.InRange(Loudest(clip.Samples!), short.MaxValue / 20, short.MaxValue);
        }
    }

    static short Loudest(PackedSamples samples)
    {
        var stretch = new short[2 * PackedSamples.Stretch];
        short loudest = 0;
        for (int i = 0; i < samples.Frames / PackedSamples.Stretch; i++)
        {
            samples.Unpack(i, stretch);
            loudest = Math.Max(loudest, stretch.Max());
        }
        return loudest;
    }

    [Fact]
    public async Task The_arrangements_of_the_menu_have_the_same_bars()
    {
        await SoundBank.MakeAll();
        string[] names = ["music_menu", "music_menu_quiet", "music_road", "music_road_quiet"];
        Assert.All(names, name => Assert.Equal(40 * Music.BarSeconds, SoundBank.Find(name).Seconds, tolerance: .001));
    }
}
