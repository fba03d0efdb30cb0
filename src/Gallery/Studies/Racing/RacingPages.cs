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
        Add("RaceType", () => new RaceTypePage(isLocked: false));
        Add("RaceTypeLocked", () => new RaceTypePage(isLocked: true));
        Add("Setup", () => new SetupPage("lantern"));
        Add("SetupSingle", () => new SetupPage("trainer"));
        Add("SetupNewLeague", () => new SetupPage("canyon", SetupPage.Case.NewLeague));
        Add("SetupLocked", () => new SetupPage("pine", SetupPage.Case.Locked));
        Add("SetupBoss", () => new SetupPage("marisol"));
        Add("SetupBeaten", () => new SetupPage("goran", SetupPage.Case.Beaten));
        Add("SetupBeatFirst", () => new SetupPage("nil", SetupPage.Case.BeatFirst));
        Add("SetupLockedBoss", () => new SetupPage("baptiste", SetupPage.Case.Locked));
        Add("SetupBoosters", () => new SetupPage("frost").WithBoosterList());
        Add("Qualify", () => new QualifyPage("dunes"));
        Add("QualifyBoss", () => new QualifyPage("sunniva"));
        Add("QualifyRival", () => new QualifyPage("dunes").WithRival());
        Add("BossInvitation", () => new BossInvitationPage("minseo"));
    }

    static void Add(string name, Func<Element> page) => Studies.Add($"Racing/{name}", page);
}
