namespace Kerbstorm;

/// <summary>On the upper edge of a car or booster: it is new, and it is ready for its next level.</summary>
public sealed class CornerMarks : Element
{
    readonly Badge unseen = new() { Top = -10, Left = 22 };
    readonly Badge ready = new() { Top = -10, IsGood = true };

    public CornerMarks() => Children = [unseen, ready];

    public bool IsNew
    {
        set
        {
            unseen.Text = value ? MenuWords.Word("New") : "";
            ready.Left = value ? 84 : -2;
        }
    }

    public bool IsReady { set => ready.Text = value ? Badge.Up : ""; }
}
