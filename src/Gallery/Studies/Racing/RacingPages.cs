namespace Kerbstorm;

/// <summary>The way to a race and back, as pages of the gallery.</summary>
static class RacingPages
{
    [Pages]
    static void Define()
    {
        Add("Vistas", () => new VistasPage());
        Add("Hub", () => new HubPage());
        Add("HubFirst", () => new HubPage(0, "s_23", HubPage.Case.FirstVisit));
        Add("HubCollect", () => new HubPage(800, "s_12", HubPage.Case.Collecting));
        Add("HubLegend", () => new HubPage(5250, "s_66", HubPage.Case.Legend));
    }

    static void Add(string name, Func<Element> page) => Studies.Add($"Racing/{name}", page);
}
