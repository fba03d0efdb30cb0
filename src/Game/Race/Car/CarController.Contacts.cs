namespace Kerbstorm;

/// <summary>What happens when the car hits something, or drives over what a booster left on the road.</summary>
partial class CarController
{
    const float SparkSeconds = 1;

    void HandleCollision(Contact collision)
    {
        CollisionAction?.Invoke(this, collision);
        ThrowSparks(collision.Point);
        if (collision.Other.Root.Tag != Tags.Car)
            return;
        OnCrashedOtherCarWithImpulse?.Invoke(collision.Impulse.Length());
        OnCrashedOtherCar?.Invoke();
        OnCrashedOtherCarCollision?.Invoke(collision);
    }

    void ThrowSparks(Vector3 point)
    {
        if (FXController.Existing is not { } effects || effects.GetHitParticleFromPool() is not { } sparks)
            return;
        sparks.MoveUnder(null);
        sparks.Position = point;
        sparks.Carrier = RB;
        sparks.Active = true;
        effects.After(SparkSeconds, () => effects.AddHitParticleToPoll(sparks)); // the pool waits, because the car may be put out meanwhile
    }

    void HandleTrigger(Collider trigger)
    {
        if (CarAbilityController is not { shieldOpen: false } abilities || CarResetterInstance is { Invulnerable: true })
            return;
        switch (trigger.Tag)
        {
            case Tags.Slick when trigger.Object.Above<SlickAbilityHelper>() is { } oil && oil.CarAbilityController != abilities:
                oil.CloseSlick();
                abilities.ExposeSlickAbility(oil.slickAbility);
                break;
            case Tags.Bomb when trigger.Object.Above<ShockmineHelper>() is { } mine:
                if (mine.activateToPlayer || mine.ourCar != this)
                    mine.ActivateBomb();
                else
                    Log.Debug("A car leaves its own mine behind");
                break;
        }
    }
}
