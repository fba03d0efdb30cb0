namespace Kerbstorm;

/// <summary>The cast, and how it is put on its marks.</summary>
partial class Tutorial
{
    const string RelicId = "s_9";
    const float RollingStart = 10, RayLength = 10, SecondsOnVictim = 1.2f;
    /// <summary>Of a car that is out of the story, so that it falls behind.</summary>
    const float BeatenDrag = 10;

    readonly List<CarController> cars = [];

    /// <summary>The player's.</summary>
    public CarController Relic => cars[0];
    public CarController CarZ => cars[1];
    public CarController Discipline => cars[2];
    public CarController Selam => cars[3];
    public CarController ThePlane => cars[4];
    public CarController Tank => cars[5];

    static StuntDriver Stunt(CarController car) => car.Object.Get<StuntDriver>();
    static CarAbilityController Boosters(CarController car) => car.CarAbilityController!;
    static DriftAIControl Driver(CarController car) => car.DriftAIControlComponent!;

    void BuildCars()
    {
        foreach (string id in new[] { RelicId, "s_5", "s_21", "s_36", "s_25", "s_14" })
            cars.Add(BuildCar(GameData.GetCar(id)));
        SetActiveCars(false);
        TutorialCamera.FollowTarget = NamePlate.RacerCar = Relic.Actor;
        Relic.CarSoundController!.SetCarSoundStates(true);
    }

    CarController BuildCar(CarPreset preset)
    {
        var car = preset.CarTemplate.Make(this);
        car.TutorialModeOn = car.PositioningCar.TutorialModeOn = Driver(car).TutorialModeOn = true;
        Driver(car).TutorialRegimeSettings = B.GameSettings.m_RaceRegimeSettings;
        car.CarResetterInstance!.Enabled = false; // who is thrown off stays there
        car.Object.Attach(new StuntDriver());
        car.Object.Active = true;
        car.SetCarSkin(preset.carSkins[0], preset, new());
        car.SetBaseView();
        return car;
    }

    public void SetActiveCars(bool active)
    {
        foreach (var car in cars)
            car.Object.Active = active;
    }

    public void ClearAllBoosters()
    {
        foreach (var car in cars)
            Boosters(car).CancelAllExposed(cancelTurbo: true);
    }

    public void StopCars()
    {
        foreach (var car in cars)
        {
            car.StopCar();
            car.RB.Velocity = car.RB.AngularVelocity = default;
            car.EngineRPM = car.MinRPM;
            car.CurrentSteerAngle = 0;
        }
    }

    public void StartCars(float speed)
    {
        foreach (var car in cars)
        {
            Driver(car).stop = false;
            car.ResetPhysicsAndTransform(car.RB.Position, car.RB.Rotation, speed);
            Stunt(car).TakeOver(speed);
        }
    }

    public void PositionCar(CarController car, float distance, LaneType lane)
    {
        var point = Circuit.GetRoutePoint(distance);
        var place = point.On(lane);
        if (Physics.RayCastGround(place + Vector3.UnitY, -Vector3.UnitY, RayLength, B.LayerSettings.RoadMask, out var road))
            place = road.Point;
        car.ResetPhysicsAndTransform(place, Actor.Facing(point.direction), 0);
        Driver(car).assignedLaneType = lane;
        car.PositioningCar.LandAt(distance, point);
    }

    /// <summary>Opens a scene with these cars, so many metres from its start. The others are not in it.</summary>
    void LineUp(float laneSpacing, params (CarController Car, float Metres, LaneType Lane)[] marks)
    {
        WaypointCircuit.TutorialLaneDistance = laneSpacing;
        ClearAllBoosters();
        StopCars();
        foreach (var car in cars)
            car.Object.Active = marks.Any(mark => mark.Car == car);
        foreach (var (car, metres, lane) in marks)
            PositionCar(car, StartDistance + metres, lane);
        StartCars(RollingStart);
        TutorialCamera.Cut(companion: null);
        StartFadeInOut(1, 0);
    }

    /// <summary>So many metres ahead of the player's car, or behind it.</summary>
    void Keep(CarController car, float metres, float closing = 12) => Stunt(car).KeepGap(Relic, metres, closing);

    static void KnockOut(CarController car, Vector3 kick, Vector3 spin)
    {
        Stunt(car).KnockOut(kick, spin);
        Boosters(car).TutorialSlowDown(BeatenDrag);
    }

    /// <summary>The player's car runs into another.</summary>
    void Ram(CarController car, Vector3 kick, Vector3 spin)
    {
        var debris = Boosters(Relic).carHitDebris;
        debris.Position = (Relic.Actor.Position + car.Actor.Position) / 2 + Vector3.UnitY;
        debris.Replay();
        Boosters(Relic).Play("crash_heavy");
        KnockOut(car, kick, spin);
        After(SecondsOnVictim, () => TutorialCamera.LetGo(car.Actor));
    }

    bool IsAboutToHit(CarController car, float metres) =>
        !Stunt(car).IsKnockedOut && Vector3.Distance(car.Actor.Position, Relic.Actor.Position) < metres;
}
