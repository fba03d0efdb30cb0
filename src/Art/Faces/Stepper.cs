namespace Kerbstorm;

/// <summary>A whole number between two buttons. One that would leave its range is refused, with a sound and a red flash.</summary>
public sealed class Stepper : Element
{
    const float FlashSeconds = 1;

    public readonly Pressable Less, More;

    readonly Label number;
    readonly AudioSource refused = new() { Clip = SoundBank.Find("refused"), Group = Sound.Interface };
    double flashUntil;

    public Stepper()
    {
        Size = new(190, 64);
        KeepsDirection = true;
        Components = [refused];
        Children =
        [
            number = new Label { Style = Style.Heading },
            Less = new IconButton(Icons.Minus) { Name = nameof(Less), Left = 0, Size = new(60, 64), Fill = .46f, Pressed = () => Ask(Value - 1) },
            More = new IconButton(Icons.Plus) { Name = nameof(More), Right = 0, Size = new(60, 64), Fill = .46f, Pressed = () => Ask(Value + 1) },
        ];
    }

    /// <summary>Setting it from code tells nobody.</summary>
    public int Value
    {
        get;
        set
        {
            field = value;
            number.Text = $"{value}";
        }
    }

    public int Least { get; set; } = 1;
    public int Most { get; set; } = int.MaxValue;
    public Action<int>? Changed { get; set; }

    void Ask(int wanted)
    {
        if (wanted >= Least && wanted <= Most)
        {
            Value = wanted;
            Changed?.Invoke(wanted);
            return;
        }
        flashUntil = Time.RealNow + FlashSeconds;
        number.Shake(14, .3f, swings: 3);
        refused.Play();
    }

    protected override void Draw(SKCanvas canvas) =>
        Pieces.Well(canvas, new(30, 4, Area.Width - 30, Area.Height - 6), Radius.Small, colour: Time.RealNow < flashUntil ? Tone.Negative : null);
}
