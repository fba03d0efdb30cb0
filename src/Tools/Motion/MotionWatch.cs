namespace Tools;

/// <summary>Runs a race that has just started until it is over for the player, and looks at every car and at the camera in each frame.</summary>
sealed class MotionWatch(int seed)
{
    /// <summary>What comes later after a hit than this happens by itself, seconds.</summary>
    const float HitCounts = 2;
    /// <summary>A car is thrown by contacts that change its speed by more than this, metres a second.</summary>
    const float HardHit = 3;
    const float OnItsSide = 0.3f;
    const float Verge = RoadPath.HalfRoad + 0.5f;
    const float SwipeSeconds = 2.2f;
    /// <summary>The camera may hurry after a car that was moved, seconds.</summary>
    const float MoveCounts = 1.5f;

    sealed class Car
    {
        public double HitAt = double.NegativeInfinity, MovedAt = double.NegativeInfinity;
        public double? RoofSince, VergeSince;
        public bool IsThroughWall, IsOff;
    }

    readonly GameController director = GameController.Instance;
    readonly RoadPath road = RoadPath.Of(WorldLoading.LoadingTrack.Name, Array.IndexOf(GameController.Instance.trackTypes, GameController.Instance.Layout) + 1);
    readonly Dictionary<CarController, Car> cars = GameController.AllCars.ToDictionary(car => car, _ => new Car());
    readonly List<Sighting> seen = [];
    readonly double start = Time.Now;
    (LaneType Lane, double At)? swipe;
    bool couldSwipe;
    Sighting? fastestTurn;
    Vector3 lookWas;

    public List<Sighting> Record()
    {
        foreach (var (car, state) in cars)
        {
            car.ResetCarAction += () => state.MovedAt = Time.Now;
            car.CarAbilityController!.OnHit += _ => state.HitAt = Time.Now;
            car.CollisionAction += (_, contact) =>
            {
                if (contact.Impulse.Length() / car.RB.Mass > HardHit)
                    state.HitAt = Time.Now;
            };
        }
        CarAbilityController.TeleportUsed += NoteBeam;
        double latest = start + RaceSettings.selectedLootInfo.CurrentTrack!.value * RaceWatch.MostSecondsALap;
        while (!director.IsOverForPlayer && Time.Now < latest)
        {
            Host.Advance(0);
            foreach (var (car, state) in cars)
                if (car.Object.IsShown)
                    Look(car, state);
            LookAtSwipe();
            LookAtCamera();
        }
        CarAbilityController.TeleportUsed -= NoteBeam;
        if (fastestTurn != null)
            seen.Add(fastestTurn);
        return seen;
    }

    void NoteBeam(CarController car) => cars[car].MovedAt = Time.Now;

    Sighting Seen(Sighting.Kind what, CarController car, double since, double size) => new(what, RaceSettings.selectedLeague.leagueId,
        WorldLoading.LoadingTrack.Name, seed, GameController.AllCars.IndexOf(car), (float)(since - start), (float)Math.Round(size, 2));

    void Look(CarController car, Car state)
    {
        bool isAlone = Time.Now - state.HitAt > HitCounts;
        if (car.Actor.Up.Y > OnItsSide)
        {
            if (state.RoofSince is { } since)
                seen.Add(Seen(Sighting.Kind.OnRoof, car, since, Time.Now - since));
            state.RoofSince = null;
        }
        else if (state.RoofSince == null)
        {
            state.RoofSince = Time.Now;
            if (isAlone)
                seen.Add(Seen(Sighting.Kind.TippedOverAlone, car, Time.Now, Time.Now - state.HitAt));
        }

        float fromTheMiddle = road.Near(car.Actor.Position.X, car.Actor.Position.Z).Distance;
        if (fromTheMiddle < Verge)
        {
            if (state.VergeSince is { } since)
                seen.Add(Seen(Sighting.Kind.LeftRoadAlone, car, since, Time.Now - since));
            state.VergeSince = null;
            state.IsOff = false;
        }
        else if (!state.IsOff)
        {
            state.IsOff = true;
            state.VergeSince = isAlone ? Time.Now : null;
        }
        if (fromTheMiddle > RoadPath.Wall + 1 && !state.IsThroughWall)
            seen.Add(Seen(Sighting.Kind.ThroughWall, car, Time.Now, fromTheMiddle));
        state.IsThroughWall = fromTheMiddle > RoadPath.Wall + 1;
    }

    void LookAtSwipe()
    {
        var car = GameController.PlayerCar;
        bool canSwipe = car.Object.Get<CarStrafing>().CanStrafe;
        if (couldSwipe && !canSwipe)
            swipe = (car.DriftAIControlComponent!.assignedLaneType, Time.Now);
        couldSwipe = canSwipe;
        if (swipe is not var (lane, at) || Time.Now - at < SwipeSeconds)
            return;
        swipe = null;
        if (cars[car].MovedAt > at)
            return;
        var point = car.PositioningCar.ResetPoint;
        float beside = Vector3.Dot(car.Actor.Position - point.On(lane), point.Right);
        seen.Add(Seen(Sighting.Kind.Swipe, car, at, MathF.Abs(beside)));
    }

    void LookAtCamera()
    {
        var look = CameraController.Instance.carCamera.Forward;
        float turn = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(look, lookWas), -1, 1))) / Time.Delta;
        var player = GameController.PlayerCar;
        if (lookWas != default && Time.Now - cars[player].MovedAt > MoveCounts && turn > (fastestTurn?.Size ?? 0))
            fastestTurn = Seen(Sighting.Kind.CameraTurn, player, Time.Now, turn);
        lookWas = look;
    }
}
