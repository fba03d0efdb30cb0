using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Tools;

/// <summary>Runs one race to its end and notes what happens. Its own work is kept out of the measured time.</summary>
sealed class RaceWatch
{
    /// <summary>After that the race is given up, and who has not finished is reported.</summary>
    public const float MostSecondsALap = 120;
    /// <summary>What a booster gained is read this long after its use.</summary>
    const float SecondsOfEffect = 5;
    const int FramesBetweenLooks = 10, MostUses = 1000;

    record struct Use(Booster Booster, CarStatistic User, double At, int Place, InlineArray10<float> Leads, bool Hit = false);

    readonly GameController director = GameController.Instance;
    readonly Dictionary<CarStatistic, RaceRecord.Entry> entries = [];
    readonly List<Use> uses = new(MostUses); // never grows inside a measured frame
    readonly List<RaceRecord.Use> outcomes = [];
    readonly int layout;
    readonly RoadPath road;
    RaceRecord.Cost cost;

    static List<CarStatistic> Standings => GameController.Standings.CarsStatistics;

    /// <summary>Of the race that has just been loaded.</summary>
    public static RaceRecord Record(int seed, bool playerIsSensible)
    {
        var race = RaceSettings.selectedLootInfo;
        string track = WorldLoading.LoadingTrack.Name;
        int errors = 0;
        Log.Error = error =>
        {
            if (errors++ == 0)
                Console.Error.WriteLine($"{track}, seed {seed}: {error}");
        };
        UpgradeThePlayersCar();
        QuickRace.PlayToTheStart();
        if (playerIsSensible)
            GameController.PlayerCar.Object.Attach(new SensiblePlayer());
        var watch = new RaceWatch(track);
        watch.PlayOn(atMost: race.CurrentTrack!.value * MostSecondsALap);
        string league = RaceSettings.selectedLeague.leagueId;
        return new(track, watch.layout, $"{race.WeatherState}", league, seed, watch.Order(), watch.outcomes, watch.cost, errors);
    }

    /// <summary>The player's grip comes from the level in the garage. That of this new world must be the one the race reports.</summary>
    static void UpgradeThePlayersCar()
    {
        var racing = RaceSettings.selectedLootInfo.playerRace.racerCar;
        var owned = PlayerProfile.GetPlayerCarData(racing.racerCarId);
        owned.carLevel = racing.carLevel;
        PlayerProfile.SavePlayerCarData(owned, saveToCloud: false);
    }

    RaceWatch(string track)
    {
        layout = Array.IndexOf(director.trackTypes, director.Layout) + 1;
        road = RoadPath.Of(track, layout);
        foreach (var (racer, car) in director.CarDictionary)
        {
            var statistic = Standings.First(one => one.Car == car);
            var agent = director.OpponentAbilityAgent!.opponentAbilityAgents.Find(agent => agent.CarAbilityController == car.CarAbilityController);
            var entry = entries[statistic] = new(statistic.PlayerName, racer.racerCar.racerCarId, racer.racerCar.carLevel, racer.pollPosition)
            {
                Driver = car == GameController.PlayerCar ? RaceFigures.Player : racer.isBossRacer ? "Boss" : agent?.AgentTypeName ?? "",
            };
            car.ResetCarAction += () => entry.Resets++;
            car.CollisionAction += (_, contact) =>
            {
                if (contact.Other.Layer == Layers.Car)
                    entry.CarContacts++;
                else if (contact.Other.Layer == Layers.Wall)
                    entry.WallContacts++;
            };
            var abilities = car.CarAbilityController!;
            abilities.OnHit += booster =>
            {
                if (booster.CarAbilityController != abilities)
                    NoteHit(booster);
            };
            foreach (var booster in abilities.CarAbilities)
                booster.OnBoosterStartUsed += _ => NoteUse(booster, statistic);
        }
    }

    void PlayOn(float atMost)
    {
        for (int frame = 0; cost.SimulatedSeconds < atMost && !Standings.TrueForAll(IsThrough); frame++)
        {
            bool isSteady = director.AbilitiesActivated && !Standings[0].IsFinished;
            long bytes = GC.GetAllocatedBytesForCurrentThread(), began = Stopwatch.GetTimestamp();
            Host.Advance(0);
            cost.RealSeconds += Stopwatch.GetElapsedTime(began).TotalSeconds;
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            cost.SimulatedSeconds += Time.Delta;
            if (isSteady)
            {
                cost.SteadySeconds += Time.Delta;
                cost.SteadyFrames++;
                cost.SteadyBytes += bytes;
                if (bytes > 0)
                    cost.AllocatingFrames++;
            }
            ReadOutcomes(usedBefore: Time.Now - SecondsOfEffect);
            if (frame % FramesBetweenLooks == 0)
                LookAtCars();
        }
        ReadOutcomes(usedBefore: double.MaxValue);
        for (int i = 0; i < uses.Count; i++)
            outcomes[i] = outcomes[i] with { Hit = uses[i].Hit }; // a mine may wait a whole lap
    }

    bool IsThrough(CarStatistic racer) => racer.IsFinished || director.eliminatedCars.Contains(racer);

    void LookAtCars()
    {
        foreach (var (racer, entry) in entries)
        {
            if (!racer.Car.Object.Active)
                continue;
            var car = racer.Car;
            var place = racer.Car.Actor.Position;
            var (fromTheMiddle, height) = road.Near(place.X, place.Z);
            entry.WasOutsideWalls |= fromTheMiddle > RoadPath.Wall + 1 || place.Y < height - 3;
            entry.WasNotFinite |= !float.IsFinite(place.Length() + car.Actor.Rotation.Length()
                + car.CurrentSpeed + car.EngineRPM + racer.PositioningCar.ResetDistance);
        }
    }

    void NoteUse(Booster booster, CarStatistic user)
    {
        var leads = new InlineArray10<float>();
        foreach (var (other, entry) in entries)
            leads[entry.Grid - 1] = Lead(user, other);
        uses.Add(new(booster, user, Time.Now, Standings.IndexOf(user), leads));
    }

    void NoteHit(Booster booster)
    {
        for (int i = uses.Count - 1; i >= 0; i--)
            if (uses[i].Booster == booster)
            {
                uses[i] = uses[i] with { Hit = true };
                return;
            }
    }

    void ReadOutcomes(double usedBefore)
    {
        while (outcomes.Count < uses.Count && uses[outcomes.Count] is var use && use.At < usedBefore)
            outcomes.Add(new(use.Booster.boosterId, use.Hit, use.Place - Standings.IndexOf(use.User), MetresGained(use)));
    }

    /// <summary>On those who still race, on average. None when there is nobody to compare with.</summary>
    float? MetresGained(Use use) => entries.Where(other => other.Key != use.User && !IsThrough(other.Key) && !IsThrough(use.User))
        .Average(other => (float?)Lead(use.User, other.Key) - use.Leads[other.Value.Grid - 1]);

    static float Lead(CarStatistic racer, CarStatistic other) => racer.PositioningCar.GetSafeResetDistance() - other.PositioningCar.GetSafeResetDistance();

    List<RaceRecord.Entry> Order()
    {
        var order = Standings.Except(director.eliminatedCars).Concat(director.eliminatedCars.OrderBy(director.PlaceOfEliminated)).ToList();
        foreach (var (racer, entry) in entries)
        {
            entry.Eliminated = director.eliminatedCars.Contains(racer);
            entry.Finished = racer.IsFinished && !entry.Eliminated;
            entry.Place = order.IndexOf(racer) + 1;
            entry.Time = racer.TotalRaceTime;
            entry.BestLap = racer.BestLapTime;
        }
        return order.ConvertAll(racer => entries[racer]);
    }
}
