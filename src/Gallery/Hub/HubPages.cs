namespace Kerbstorm;

static class HubPages
{
    [Pages]
    static void Add()
    {
        Gallery.Add("Hub/Usual", _ => new MadeUpPlayer().OpenMenu());
    }
}
