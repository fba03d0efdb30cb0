namespace Kerbstorm;

/// <summary>A duration as hours, minutes and seconds, each in a window of its own.</summary>
public sealed class SuprizeCoinCounter : Row
{
    public readonly Label hour = Digits(), minute = Digits(), second = Digits();

    public SuprizeCoinCounter()
    {
        Gap = Space.Gap;
        KeepsDirection = true;
        Children = [Frame(hour), Frame(minute), Frame(second)];
    }

    public void FormatToSecond(int totalSecond)
    {
        var time = TimeSpan.FromSeconds(totalSecond);
        hour.Text = time.ToString("hh");
        minute.Text = time.ToString("mm");
        second.Text = time.ToString("ss");
    }

    static Label Digits() => new() { Style = Style.Heading };

    static Well Frame(Label digits) => new() { Size = new(84, 64), Children = [digits] };
}
