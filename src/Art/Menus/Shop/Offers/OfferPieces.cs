namespace Kerbstorm;

/// <summary>Small things that offers share.</summary>
public static class OfferPieces
{
    const float Width = 552;

    public static Label SmallPrint(string text) =>
        new(text) { Width = Width - 40, Style = Style.Body, Colour = Tone.TextSoft, Wraps = true };

    /// <summary>For <see cref="BenefitLine"/>s in a prompt.</summary>
    public static Column List(params IEnumerable<Element> lines) => new() { Width = Width, Gap = 10, Children = [.. lines] };

    /// <summary>A prize with a few words below it.</summary>
    public static Element Captioned(ShownPrize prize, string words) => new()
    {
        Size = new(184, 244),
        Children =
        [
            new PrizeTile(prize) { Top = 0, Size = new(164, 176) },
            new Label(words) { Left = 0, Right = 0, Top = 184, Height = 62, Style = Style.Strong, Wraps = true },
        ],
    };

    /// <summary>The button shakes its head.</summary>
    public static void Refuse(Element button)
    {
        Cue.Play("refused");
        button.Rotation = 0;
        button.Shake(3, .35f, swings: 4).RealTime();
    }
}
