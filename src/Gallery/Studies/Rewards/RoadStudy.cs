namespace Kerbstorm;

/// <summary>The trophy road of a made-up player, who has left the last gifts unclaimed.</summary>
public sealed class RoadStudy : Element
{
    const int LegendLevel = 16, LegendStep = 100;

    readonly IslandRoad road;
    readonly bool isVip;
    readonly int next;

    public RoadStudy(int trophies, int unclaimed = 1, bool isVip = false)
    {
        this.isVip = isVip;
        var levels = GameData.GetAllRegimeTrophyDatas();
        var points = levels.SelectMany(level => level.rTPairs).Select(point => point.gapValue).ToList();
        var legend = new LegendStrip(GameData.GetLegendLevelRegimeTrophyDatas(LegendLevel)[0].rTPairs.Select(SamplePrizes.Of));
        road = Add(new IslandRoad([.. levels.Select(TownOf)], legend) { IsVip = isVip });
        next = points.Count(point => point <= trophies);
        foreach (var (i, stop) in road.Stops.Index())
        {
            var stage = (next - i) switch
            {
                < 0 => GiftStage.Later,
                0 => GiftStage.Next,
                var behind => behind <= unclaimed ? GiftStage.Ready : GiftStage.Claimed,
            };
            stop.Free.Stage = stage;
            stop.Vip.Stage = isVip || i == next ? stage : GiftStage.Later;
            stop.Milestone.IsReached = i < next;
        }
        road.IsFinished = next == points.Count;
        if (road.IsFinished)
        {
            int beyond = trophies - points[^1];
            legend.Bar.Value = (float)beyond / LegendStep / legend.Tiles.Count;
            foreach (var tile in legend.Tiles.Take(beyond / LegendStep))
                tile.State = PrizeState.Claimed;
            return;
        }
        int before = next == 0 ? 0 : points[next - 1];
        road.Progress = next + (float)(trophies - before) / (points[next] - before);
    }

    /// <summary>How far the view lies above the next gift.</summary>
    public float Ahead { get; init; }

    /// <summary>The car drives up to the next gift, whose locks spring open.</summary>
    public void Arrive() => road.DriveTo(next + 1, .5f).Delay(.3f).OnDone(() =>
    {
        var stop = road.Stops[next];
        stop.Milestone.IsReached = true;
        stop.Milestone.Punch(.3f, .4f, swings: 2);
        stop.Free.Unlock();
        if (isVip)
            stop.Vip.Unlock();
    });

    protected override void OnStarted() => road.Scroll.Position = road.IsFinished ? 0 : road.PositionOf(next) - Ahead;

    static RoadTown TownOf(RT level)
    {
        var league = GameData.GetLeagues().NormalLeagues.First(league => league.LeagueLevel == level.levelValue);
        var stops = level.rTPairs.Select(point => new RoadStop(point.gapValue, SamplePrizes.Of(point), SamplePrizes.Of(point.vipRtPair)));
        string name = Texts.Find("Leagues", league.LeagueName);
        return new(level.levelValue, league.leagueId, name, league.LeagueSprite, league.body, [.. stops]);
    }
}
