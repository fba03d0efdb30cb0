namespace Kerbstorm;

/// <summary>What comes over the radio, to be read. A line stays for a while, also when the next one follows at once.</summary>
public class Subtitles : Column
{
    const int MostLines = 2;
    const float HeadSize = 88, GlanceSeconds = 2, ReadingSeconds = 3.4f, FadeSeconds = .25f;

    public Subtitles()
    {
        Top = 122;
        Width = 680;
        Gap = Space.Gap;
    }

    public void Say(Picture head, string words)
    {
        if (Children.Length == MostLines)
            Children[0].Destroy();
        var bubble = new Bubble(words) { Left = HeadSize + 26, Right = 0, Width = null, Tip = new(0, .5f) };
        bubble.Label.Style = Style.Strong with { Size = 27 };
        bubble.Label.Align = Align.Left;
        var line = Add(new Element { Size = new(680, 112), Children = [new Image(head) { Left = 0, Size = new(HeadSize) }, bubble] });
        line.Arrive(new(-60, 0), seconds: .3f);
        line.Run(Leave(line));
    }

    /// <summary>While time stands, the last word waits for the player.</summary>
    IEnumerator<Wait> Leave(Element line)
    {
        double said = Time.RealNow;
        yield return Wait.Real(GlanceSeconds);
        yield return Wait.Until(() => Children[^1] != line || Time.Scale > 0 && Time.RealNow - said > ReadingSeconds);
        yield return line.FadeTo(0, FadeSeconds).RealTime();
        line.Destroy();
    }
}
