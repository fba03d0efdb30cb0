namespace Tests;

/// <summary>What the player is still to be told, in a menu as small as can be.</summary>
static class Inbox
{
    static readonly Queue<Message> messages = [];

    static Inbox() => Statics.EmptiedBy(messages.Clear);

    public static void Add(Message message) => messages.Enqueue(message);
    public static Message? Take() => messages.TryDequeue(out var message) ? message : null;
}

/// <summary>One thing to tell the player. It hands back by ending, in whatever way.</summary>
abstract class Message : Element
{
    protected Message() => Add(new Veil());
}

sealed class Notice : Message
{
    public Notice() => Children = [new Panel("LEVEL UP") { Size = new(560, 400), Children = [new Button("OK") { Bottom = 40, Pressed = Destroy }] }];
}

/// <summary>Waits for a tap, trembles, opens and pays out.</summary>
sealed class ChestMessage(int coins) : Message
{
    bool isOpen;

    protected override void OnShown()
    {
        if (isOpen)
            Destroy(); // the player left while it paid
        else
            Run(Open());
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Press(this);
        yield return this.Shake(5, 0.6f);
        isOpen = true;
        var counter = Above<SmallMenu>()!.Coins;
        yield return counter.CountTo(counter.Amount + coins);
        Destroy();
    }
}

/// <summary>
/// The play button is there when no message is in view. Nobody switches it: in every frame it follows from that, late in
/// the frame, so that an end by a sequence or tween counts before anything is drawn.
/// </summary>
sealed class SmallMenu : Element
{
    public readonly MoneyPill Coins = new(Icons.Coin) { Width = 230, Top = 26 };
    public readonly Button Play = new("RACE") { Top = 920, Size = new(380, 120), Pressed = () => { } };
    Message? message;

    public SmallMenu() => Children = [new Field(), Coins, Play];

    protected override void OnLateFrame()
    {
        while (message is not { IsShown: true })
        {
            message?.Destroy();
            message = Inbox.Take();
            if (message == null)
                break;
            Add(message);
        }
        Play.Active = message == null;
    }
}
