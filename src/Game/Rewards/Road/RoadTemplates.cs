namespace Kerbstorm;

/// <summary>What of the trophy road and the race chest is asked for by its path.</summary>
static class RoadTemplates
{
    public static void Define()
    {
        Template.Add(RaceCompletedMessageEventPopup.Path, () => new RaceCompletedMessageEventPopup());
        Pictures.Add("Sprites/lock_opened", () => Showpieces.OpenLock);
        Pictures.Add("Sprites/LevelBadge", () => MenuIcons.LevelBadge);
        Pictures.Add("Sprites/LegendBadge", () => MenuIcons.LegendBadge);
    }
}
