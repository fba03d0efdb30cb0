namespace Tools;

/// <summary>Where the figures of the menu begin: a made-up player on the hub, with the same dice in every run.</summary>
static class PlayedMenu
{
    public static Session Open(MadeUpPlayer player)
    {
        var session = Session.Open(null);
        Dice.Seed(1);
        Host.Start();
        player.OpenMenu();
        return session;
    }
}
