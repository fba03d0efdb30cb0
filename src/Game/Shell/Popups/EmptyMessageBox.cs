namespace Kerbstorm;

/// <summary>One sentence over everything; any tap puts it away.</summary>
public class EmptyMessageBox : Element
{
    public EmptyMessageBox(string textKey)
    {
        var sentence = new Label("Interface", textKey) { Left = 32, Right = 32, Wraps = true, Style = Style.Body };
        Children =
        [
            new Veil(),
            new Panel { Size = new(560, 180), Children = [sentence] },
            new TapToGoOn(() => Active = false) { Hint = { Bottom = 440 } },
        ];
    }
}
