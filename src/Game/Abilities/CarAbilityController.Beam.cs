namespace Kerbstorm;

/// <summary>The leap ahead along the track.</summary>
partial class CarAbilityController
{
    const float BeamFlashSeconds = 4;

    public bool CanBeam => !nonExposeable && !inBeam;

    public void ImplementBeamAbility(Beam booster)
    {
        if (CanBeam)
            Run(Teleport(booster, isSpecial: false));
        else
            Log.Debug("The car cannot beam now.");
    }

    public void ImplementSpecialBeamAbility(Beam booster, Action? success, Action? failed)
    {
        if (inBeam)
        {
            failed?.Invoke();
            return;
        }
        success?.Invoke();
        Run(Teleport(booster, isSpecial: true));
    }

    /// <param name="isSpecial">Fired by a perk: it lands in the middle of the road and keeps its velocity as it is.</param>
    IEnumerator<Wait> Teleport(Beam booster, bool isSpecial)
    {
        bool isOffRoad = !isSpecial && CarController.CarResetterInstance is { RaycastIsHittingRoad: false }; // the resetter forgets it next
        TeleportUsed?.Invoke(CarController);
        inBeam = true;
        if (!isSpecial)
            booster.OnBoosterStartUsed?.Invoke(booster);
        Emote(Emotes.Cool);

        var progress = CarController.PositioningCar;
        float distance;
        RoutePoint landing;
        Vector3 place;
        do // once more when the car has passed the spot while it was taken
        {
            distance = isOffRoad ? progress.GetSafeProgressDistance() : TrackDistance + booster.abilityEffectDistance;
            isOffRoad = false;
            landing = PositioningCar.Circuit.GetRoutePoint(distance);
            place = isSpecial ? landing.position : landing.On(Driver.assignedLaneType);
            beamBoosterHelper.Watch(CarController, place, landing.direction);
            do
                yield return Wait.Frame;
            while (!beamBoosterHelper.IsFree && TrackDistance <= distance);
        }
        while (TrackDistance > distance);
        beamBoosterHelper.Active = false;
        beamBoosterHelper.MoveUnder(this);

        var velocity = CarController.RB.Velocity;
        Leap(distance, landing, place);
        if (isSpecial)
            CarController.RB.Velocity = velocity;
        if (distance > PositioningCar.LapLength * progress.CurrentLap)
        {
            CameraController.Existing?.Follow();
            progress.HandleFinishTriggered();
        }
        inBeam = false;
        if (isSpecial)
            yield break;
        booster.OnBoosterStopUsed?.Invoke(booster);
        perks.AfterUsedTriggerBooster(booster);
    }

    /// <summary>Moves the car and its progress; it keeps its speed. The light of the landing goes along with it, or its driver would never see it.</summary>
    void Leap(float distance, RoutePoint landing, Vector3 place)
    {
        LeaveFlash();
        CarController.ResetPhysicsAndTransform(place, Facing(landing.direction), CarController.RB.Velocity.Length());
        CarController.PositioningCar.LandAt(distance, landing);
        arrivalParticle.Replay();
    }

    void LeaveFlash()
    {
        var flash = Scenes.Current.Add(beamParticle());
        flash.Position = Position;
        flash.Rotation = Rotation;
        flash.Get<AudioSource>().Mute = IsPlayer; // who leaps hears the landing, not what is left behind
        flash.Active = true;
        flash.After(BeamFlashSeconds, flash.Destroy);
    }
}
