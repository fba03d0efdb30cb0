namespace Kerbstorm;

/// <summary>A chip with one stake.</summary>
public sealed class StackView : Pressable
{
    public readonly Label stackCoinText = new() { Left = 6, Right = 6, Style = Style.Label, Colour = Tone.Ink };
    public Action<StackView>? OnStackPressed;

    SKColor background = SKColors.White;

    public StackView()
    {
        Size = new(104, 52);
        Children = [stackCoinText];
    }

    public void SetStack(string text) => stackCoinText.Text = text;
    public void SetAsSelected() => background = new(0, 255, 0);
    public void SetAsDeselected() => background = SKColors.White;

    protected override void OnPressed() => OnStackPressed?.Invoke(this);

    protected override void Draw(SKCanvas canvas) => Brush.Slab(canvas, Area, 12, Depth.Lean, Brush.Fill(background));
}
