namespace Tools;

/// <summary>What was seen of one race.</summary>
/// <param name="Order">The winner first.</param>
sealed record RaceRecord(string Track, int Layout, string Weather, string League, int Seed,
    List<RaceRecord.Entry> Order, List<RaceRecord.Use> Uses, RaceRecord.Cost Costs, int Errors)
{
    /// <summary>One car.</summary>
    public sealed record Entry(string Name, string Car, int Level, int Grid)
    {
        public int Place { get; set; }
        /// <summary>"Player", or how well the opponent uses its boosters.</summary>
        public string Driver { get; set; } = "";
        public bool Finished { get; set; }
        public bool Eliminated { get; set; }
        public float Time { get; set; }
        public float BestLap { get; set; }
        public int Resets { get; set; }
        public int CarContacts { get; set; }
        public int WallContacts { get; set; }
        public bool WasOutsideWalls { get; set; }
        public bool WasNotFinite { get; set; }
    }

    /// <summary>One use of a booster, with what its user gained in the seconds after it: places, and metres on the others.</summary>
    public record struct Use(string Booster, bool Hit, int PlacesGained, float? MetresGained);

    /// <summary>Steady frames are those from the first boosters on until the first car is through.</summary>
    public record struct Cost(double SimulatedSeconds, double RealSeconds, double SteadySeconds, int SteadyFrames, int AllocatingFrames, long SteadyBytes);
}
