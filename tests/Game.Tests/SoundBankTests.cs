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
            Assert.InRange(clip.Samples.Max(), short.MaxValue / 20, short.MaxValue);
        }
    }
}
