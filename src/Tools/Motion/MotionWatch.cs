namespace Tools;

/// <summary>Runs a race that has just started until it is over for the player, and looks at the cars and the camera in each frame.</summary>
sealed class MotionWatch
{
    /// <summary>What happens to a car later than this after a hit is its own doing, seconds.</summary>
    const float HitSeconds = 2;
    /// <summary>The camera may hurry after a car that was put somewhere else, seconds.</summary>
    const float CatchUpSeconds = 1.5f;
    const float SwipeSeconds = 2.2f;
    /// <summary>How much of a car's upward direction points up: on its wheels, and lying.</summary>
    const float Upright = 0.85f, Lying = 0.3f;
    const float RoadEdge = RoadPath.HalfRoad + 0.5f, BehindWall = RoadPath.Wall + 1;

    /// <summary>When it last was in order, and when something last happened to it.</summary>
    sealed class Times
    {
        public double Upright, NotLying, OnRoad, Bumped = -HitSeconds, Blasted = -HitSeconds, Moved = -CatchUpSeconds;
        public double Hit => Math.Max(Bumped, Blasted);
    }

    readonly Dictionary<CarController, Times> cars = GameController.AllCars.ToDictionary(car => car, _ => new Times());
    /// <summary>By what it is, whose it is, and when it began.</summary>
    readonly Dictionary<(Sighting.Kind, CarController, double), float> seen = [];
    readonly RoadPath road = RoadPath.Of(WorldLoading.LoadingTrack.Name, Array.IndexOf(GameController.Instance.trackTypes, GameController.Instance.Layout) + 1);
    readonly CarController player = GameController.PlayerCar;
    readonly double start = Time.Now;
    double now;
    (LaneType Lane, double At)? swipe;
    bool couldSwipe;
    (float Speed, double At) fastestTurn;
    Vector3 lookWas = CameraController.Instance.carCamera.Forward;

    public List<Sighting> Record(int seed)
    {
        foreach (var (car, times) in cars)
        {
            car.ResetCarAction += () => times.Moved = now;
            car.CarAbilityController!.OnHit += _ => times.Blasted = now;
            car.OnCrashedOtherCar += () => times.Bumped = now;
        }
        CarAbilityController.TeleportUsed += NoteBeam;
        while (!GameController.Instance.IsOverForPlayer && now < RaceSettings.selectedLootInfo.CurrentTrack!.value * RaceWatch.MostSecondsALap)
        {
            Host.Advance(0);
            now = Time.Now - start;
            foreach (var (car, times) in cars)
                if (car.Object.IsShown)
                    Look(car, times);
            LookAtSwipe();
            LookAtCamera();
        }
        CarAbilityController.TeleportUsed -= NoteBeam;
        seen[(Sighting.Kind.CameraTurn, player, fastestTurn.At)] = fastestTurn.Speed;

        string track = WorldLoading.LoadingTrack.Name;
        string film = $"./tool film --league {RaceSettings.selectedLeague.leagueId} --track {track} --seed {seed}";
        return [.. seen.Select(one => new Sighting(one.Key.Item1, track, MathF.Round(one.Value, 2),
            $"{film} --car {GameController.AllCars.IndexOf(one.Key.Item2)} --at {one.Key.Item3:F1}"))];
    }

    void NoteBeam(CarController car) => cars[car].Moved = now;

    void Look(CarController car, Times times)
    {
        float up = car.Actor.Up.Y;
        if (up > Upright)
            times.Upright = now;
        if (up > Lying)
            times.NotLying = now;
        else
        {
            seen[(Sighting.Kind.OnRoof, car, times.NotLying)] = (float)(now - times.NotLying);
            if (times.Upright - times.Hit > HitSeconds)
                seen[(Sighting.Kind.TippedOverAlone, car, times.Upright)] = (float)(times.Upright - times.Hit);
        }

        float fromTheMiddle = road.Near(car.Actor.Position.X, car.Actor.Position.Z).Distance;
        if (fromTheMiddle < RoadEdge)
            times.OnRoad = now;
        else if (times.OnRoad - times.Hit > HitSeconds)
            seen[(Sighting.Kind.LeftRoadAlone, car, times.OnRoad)] = (float)(now - times.OnRoad);
        if (fromTheMiddle > BehindWall)
            seen[(Sighting.Kind.ThroughWall, car, times.OnRoad)] = fromTheMiddle;
    }

    void LookAtSwipe()
    {
        bool canSwipe = player.Object.Get<CarStrafing>().CanStrafe;
        if (couldSwipe && !canSwipe)
            swipe = (player.DriftAIControlComponent!.assignedLaneType, now);
        couldSwipe = canSwipe;
        if (swipe is not var (lane, at) || now - at < SwipeSeconds)
            return;
        swipe = null;
        var point = player.PositioningCar.ResetPoint;
        if (Math.Max(cars[player].Blasted, cars[player].Moved) < at)
            seen[(Sighting.Kind.Swipe, player, at)] = MathF.Abs(Vector3.Dot(player.Actor.Position - point.On(lane), point.Right));
    }

    void LookAtCamera()
    {
        var look = CameraController.Instance.carCamera.Forward;
        float turn = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(look, lookWas), -1, 1))) / Time.Delta;
        lookWas = look;
        if (turn > fastestTurn.Speed && now - cars[player].Moved > CatchUpSeconds)
            fastestTurn = (turn, now);
    }
}
