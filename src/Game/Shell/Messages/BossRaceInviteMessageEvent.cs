namespace Kerbstorm;

/// <summary>A boss wants to race. It steps behind other messages a few times in a row.</summary>
public class BossRaceInviteMessageEvent : MessageEvent
{
    static BossRaceInviteMessageEvent() => Statics.EmptiedBy(() => looped = 0);

    /// <summary>How often in a row invitations have stepped back.</summary>
    public static int looped;

    public LeagueData? targetLeague;

    public override bool CanShow() => IsPlayScreenOpen;
}
