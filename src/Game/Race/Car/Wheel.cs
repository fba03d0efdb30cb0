namespace Kerbstorm;

/// <summary>One wheel of a car: what rolls, what is seen, and how much it slips.</summary>
/// <param name="index">Front left, front right, rear left, rear right.</param>
public class Wheel(CarController car, int index, WheelCollider collider)
{
    public const int SmoothValuesCount = 3;
    const float DegreesPerSecondAtOneRpm = 6;

    /// <summary>From this slip on it smokes and leaves marks.</summary>
    public float SlipForGenerateParticle = 0.22f;
    /// <summary>Lifts the marks off the road.</summary>
    public Vector3 TrailOffset = new(0, 0.03f, 0);
    public bool StopEmitFX;
    public float InternalSliceMultiplier;

    public int Index => index;
    public bool IsRear => index >= 2;
    public WheelCollider WheelCollider => collider;
    /// <summary>The model of which the wheel that is seen is a part.</summary>
    public Model? WheelView => car.Body;
    public FXController? FXController => FXController.Existing;

    public float CurrentForwardSleep { get; private set; }
    public float CurrentSidewaysSleep { get; private set; }
    public float CurrentMaxSlip => Math.Max(CurrentForwardSleep, CurrentSidewaysSleep);
    public WheelHit Hit { get; private set; }
    public WheelHit GetHit => Hit;
    public bool isWheelGrounded { get; private set; }
    /// <summary>The mark it is drawing, and where that began.</summary>
    public Trail? Trail { get; private set; }
    public Vector3 HitPoint { get; private set; }
    Vector3 trailOnMount;

    public float SidewaysStiffness
    {
        get => collider.SidewaysFriction.Stiffness;
        set => collider.SidewaysFriction = collider.SidewaysFriction with { Stiffness = value };
    }

    public PG_WheelCollider PG_WheelCollider
    {
        get
        {
            field ??= Mount.Below<PG_WheelCollider>();
            if (field != null)
                return field;
            field = Mount.Attach(new PG_WheelCollider());
            field.CheckFirstEnable();
            return field;
        }
    }

    Actor Mount => (Actor)collider.Object;
    Vector3 OnGround => Mount.Position with { Y = Hit.Point.Y };

    public void Step()
    {
        isWheelGrounded = collider.GetGroundHit(out var hit);
        Hit = hit;
        CurrentForwardSleep = isWheelGrounded ? (CurrentForwardSleep + Math.Abs(hit.ForwardSlip)) / 2 : 0;
        CurrentSidewaysSleep = isWheelGrounded ? (CurrentSidewaysSleep + Math.Abs(hit.SidewaysSlip)) / 2 : 0;
    }

    /// <summary>The car was put somewhere else: the wheel rolls along at once, and draws no mark across the gap.</summary>
    public void Land(float speed)
    {
        collider.Roll(speed);
        CurrentForwardSleep = CurrentSidewaysSleep = 0;
        EndTrail();
    }

    public void UpdateVisual(bool carIsVisible)
    {
        if (carIsVisible)
            Pose();
        if (StopEmitFX || !isWheelGrounded || CurrentMaxSlip < SlipForGenerateParticle || FXController is not { } effects)
        {
            EndTrail();
            return;
        }
        if (carIsVisible)
            Smoke(effects);
        if (Trail == null)
        {
            HitPoint = OnGround;
            Trail = effects.GetTrail(HitPoint);
            trailOnMount = Mount.ToLocal(HitPoint) + TrailOffset;
        }
        Trail.Position = Vector3.Transform(trailOnMount, Mount.ToWorld);
        Trail.Rotation = Mount.Rotation;
    }

    public void ContinousSmoke(bool isGoing, bool carIsVisible)
    {
        if (isWheelGrounded && isGoing && carIsVisible && FXController is { } effects)
            Smoke(effects);
    }

    /// <summary>From now on it smokes at any slip.</summary>
    public void Reset() => SlipForGenerateParticle = 0;

    public void ChangeSlideValue(float sliceValue, PG_WheelColliderConfig config) =>
        UpdateFrictionConfig(config with { ForwardFriction = config.ForwardFriction * sliceValue });

    public void UpdateFrictionConfig(PG_WheelColliderConfig config) => PG_WheelCollider.UpdateConfig(config);

    void Pose()
    {
        if (WheelView is not { Wheels.Length: 4 } view)
            return;
        ref var pose = ref view.Wheels[index];
        collider.GetWorldPose(out var middle, out _);
        pose.Lift = Vector3.Dot(middle - car.RB.Position, car.RB.Up) - collider.Radius;
        pose.Steer = collider.SteerAngle;
        // The wheel that is seen has a size of its own, as high as its hub, and must not seem to slip.
        float turned = collider.Rpm * DegreesPerSecondAtOneRpm * Time.Delta * collider.Radius / Math.Max(pose.Hub.Y, collider.Radius / 2);
        pose.Spin = (pose.Spin + turned) % 360;
    }

    void Smoke(FXController effects)
    {
        if (effects.CurrentAsphaltParticle is not { } smoke)
            return;
        smoke.Position = OnGround;
        smoke.Carrier = car.RB;
        smoke.Active = true;
        smoke.Emit(1);
    }

    void EndTrail()
    {
        if (Trail != null)
            FXController?.SetFreeTrail(Trail);
        Trail = null;
    }
}
