namespace Kerbstorm;

/// <summary>On the upper edge of a car or booster: it is new, and it is ready for its next level.</summary>
public sealed class CornerMarks : Element
{
    readonly Badge unseen = new() { Top = -10, Left = 22 };
    readonly Badge ready = new() { Top = -10, IsGood = true };

    public CornerMarks() => Children = [unseen, ready];

    public void Show(bool isNew, bool isReady)
    {
        unseen.Text = isNew ? MenuWords.Word("New") : "";
        ready.Text = isReady ? Badge.Up : "";
        ready.Left = isNew ? 84 : -2;
    }
}
