namespace Kerbstorm;

/// <summary>The guide with what she says. She always stands behind an edge: put the piece in front of her after this.</summary>
public sealed class Speech : Element
{
    readonly Bubble bubble;

    public Speech(string text)
    {
        Size = new(650, 164);
        Children =
        [
            new Image(Guide.Portrait) { Left = 0, Bottom = 0, Size = new(150, 158) },
            bubble = new Bubble(text) { Left = 174, Right = 0, Bottom = 40, Width = null, Tip = new(0, .6f) },
        ];
        bubble.Label.Align = Align.Left;
    }

    public Label Label => bubble.Label;
}
