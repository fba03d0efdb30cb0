namespace Kerbstorm;

/// <summary>Text with a line of ink around it, so that it can be read on any picture.</summary>
public sealed class Lettering : Label
{
    const float OutlineShare = .11f; // of the letter size

    (int Number, string Text) written;

    public Lettering(string text, TextStyle style)
    {
        Text = text;
        Style = style;
        Shadow = Tone.Ink;
        Outline = MathF.Min(6, style.Size * OutlineShare + .5f);
    }

    /// <summary>May be called every frame: only a new number makes a new text.</summary>
    public void Write(int number)
    {
        if (written.Number != number || written.Text == null)
            written = (number, Numbers.Write(number));
        Text = written.Text;
    }
}
