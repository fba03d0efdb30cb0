namespace Tests;

/// <summary>Thousands of small games at random: sequences, hooks and pointer under whatever players and messages do.</summary>
public class MessageTests : GameTest
{
    /// <summary>Messages as bad as they come.</summary>
    sealed class Broken : Message
    {
        readonly int kind;
        public Broken(int kind)
        {
            this.kind = kind;
            Pressed = Destroy;
        }

        protected override void OnShown()
        {
            switch (kind)
            {
                case 0:
                    throw new InvalidOperationException();
                case 1:
                    Active = false;
                    break;
                case 2:
                    Inbox.Add(new Broken(1));
                    Inbox.Add(new Notice());
                    Destroy();
                    break;
                case 3:
                    Destroy();
                    Above<SmallMenu>()!.Active = false;
                    break; // leads to another screen
                case 4:
                    Run(Leave());
                    break;
            }
        }

        IEnumerator<Wait> Leave()
        {
            yield return 0.3f;
            Active = false;
            throw new InvalidOperationException();
        }
    }

    [Fact]
    public void The_play_button_always_comes_back()
    {
        for (int game = 0; game < 10_000; game++)
        {
            Dice.Seed(game);
            Host.Start();
            var menu = Show(new SmallMenu());
            for (int deeds = Dice.Roll(3, 12); deeds > 0; deeds--)
                DoSomething(menu);
            Time.Scale = 1;
            Assert.True(FindsTheWayToPlay(menu), $"Stuck in game {game}.");
        }
        Errors.Clear(); // the broken messages'
    }

    static void DoSomething(SmallMenu menu)
    {
        switch (Dice.Roll(0, 8))
        {
            case 0:
                Inbox.Add(new Notice());
                break;
            case 1:
                Inbox.Add(new ChestMessage(100));
                break;
            case 2 or 3:
                Inbox.Add(new Broken(Dice.Roll(0, 4)));
                break;
            case 4:
                menu.Active = !menu.Active;
                break;
            case 5:
                Scenes.Find<Message>(alsoHidden: true)?.Destroy();
                break;
            case 6:
                Time.Scale = Dice.Roll(0, 2);
                break;
            default:
                Pointer.MoveTo(new(Dice.Below(720), Dice.Roll(500, 1000)));
                Pointer.Press();
                Pointer.Release();
                break;
        }
        for (int frames = Dice.Roll(0, 8); frames > 0; frames--)
            Host.Frame(0.1f);
    }

    /// <summary>Like a player: presses what is in front until it is the play button.</summary>
    static bool FindsTheWayToPlay(SmallMenu menu)
    {
        for (int presses = 0; presses < 1000; presses++)
        {
            menu.Active = true;
            Host.Frame(0.1f);
            if (Scenes.FindAll<Element>().LastOrDefault(element => element.Pressed != null) is not { } front)
                continue;
            if (front == menu.Play)
                return Canvas.FrontAt(front.Place) == front;
            Pointer.Tap(front);
        }
        return false;
    }
}
