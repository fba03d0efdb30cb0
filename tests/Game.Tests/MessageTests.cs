using Kerbstorm;

namespace Tests;

public class MessageTests : GameTest
{
    static MessageTests() => Game.Define();

    /// <summary>Messages as bad as they come.</summary>
    sealed class Broken : Message
    {
        readonly int kind;
        public Broken(int kind) => (this.kind, Pressed) = (kind, Destroy);

        protected override void OnShown()
        {
            switch (kind)
            {
                case 0: throw new InvalidOperationException();
                case 1: Active = false; break;
                case 2: Inbox.Add(new Broken(1)); Inbox.Add(new LevelUpNote(2)); Destroy(); break;
                case 3: Destroy(); Above<Hub>()!.Active = false; break; // leads to another screen
                case 4: Run(Leave()); break;
            }
        }

        IEnumerator<Wait> Leave() { yield return 0.3f; Active = false; throw new InvalidOperationException(); }
    }

    [Fact]
    public void The_play_button_always_comes_back()
    {
        for (int game = 0; game < 10_000; game++)
        {
            Dice.Seed(game);
            Preferences.Open(null);
            Host.Start("Menu");
            var hub = Scenes.Find<Hub>()!;
            for (int deeds = Dice.Roll(3, 12); deeds > 0; deeds--) DoSomething(hub);
            Time.Scale = 1;
            Assert.True(FindsTheWayToPlay(hub), $"Stuck in game {game}.");
        }
        Errors.Clear(); // the broken messages'
    }

    static void DoSomething(Hub hub)
    {
        switch (Dice.Roll(0, 9))
        {
            case 0: Inbox.Add(new LevelUpNote(7)); break;
            case 1: Inbox.Add(new ChestMessage(100)); break;
            case 2: Inbox.Add(new BossInvitation()); break;
            case 3: Inbox.Add(new Broken(Dice.Roll(0, 4))); break;
            case 4: Preferences.Set("Level", Dice.Roll(0, 9)); break;
            case 5: hub.Active = !hub.Active; break;
            case 6: Scenes.Find<Message>(alsoHidden: true)?.Destroy(); break;
            case 7: Time.Scale = Dice.Roll(0, 2); break;
            default: Pointer.MoveTo(new(Dice.Below(720), Dice.Roll(500, 1000))); Pointer.Press(); Pointer.Release(); break;
        }
        for (int frames = Dice.Roll(0, 8); frames > 0; frames--) Host.Frame(0.1f);
    }

    /// <summary>Like a player: presses what is in front until it is the play button.</summary>
    static bool FindsTheWayToPlay(Hub hub)
    {
        for (int presses = 0; presses < 1000; presses++)
        {
            hub.Active = true;
            Host.Frame(0.1f);
            if (Scenes.FindAll<Element>().LastOrDefault(element => element.Pressed != null) is not { } front) continue;
            if (front is Button && front.Parent is Hub) return Canvas.FrontAt(front.Place) == front;
            Pointer.Tap(front);
        }
        return false;
    }
}
