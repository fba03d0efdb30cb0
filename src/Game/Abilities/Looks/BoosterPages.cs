namespace Kerbstorm;

/// <summary>Each booster in the gallery: used by the player, and used against the player. They fire half a second before the usual picture.</summary>
public static class BoosterPages
{
    const float Rolling = 6, FiresAfter = 1;

    public static void Define()
    {
        foreach (var (id, lead) in new (string, float)[]
        {
            ("turbo_1", 12), ("sleep_1", 12), ("slick_1", -12), ("shockwave_1", 9), ("shield_01", 12),
            ("shockmine_1", -12), ("missile_01", 24), ("sabotage_01", 14), ("beam_01", 20),
        })
        {
            Gallery.Add($"Boosters/{id}", _ => Fire(Stage(id, lead).Player));
            Gallery.Add($"BoostersOfRivals/{id}", _ => Fire(Stage(id, id is "missile_01" or "sabotage_01" ? -lead : Math.Abs(lead) + (lead < 0 ? 16 : 0)).Rival));
        }
        foreach (var id in new[] { "sleep_1", "shockwave_1" }) Gallery.Add($"BoosterRanges/{id}", _ => Stage(id, lead: 14).Player.ShowAbility());
    }

    static void Fire(Booster booster) => booster.After(FiresAfter, booster.ImplementAbility);

    /// <summary>Two cars in one lane at the same speed, each with that booster.</summary>
    /// <param name="lead">Metres that the rival is ahead.</param>
    static (Booster Player, Booster Rival) Stage(string id, float lead)
    {
        new QuickRace { Layout = 1, Cars = 2, Pole = 1, EqualCars = true, Boosters = [id], OpponentBoosters = [id], Screen = true }.Run();
        GameController.Instance.OpponentAbilityAgent!.RaceFinished();
        Host.Advance(Rolling);
        CarController player = GameController.PlayerCar, rival = GameController.AllCars[1];
        float distance = player.PositioningCar.GetSafeResetDistance() + lead;
        var point = PositioningCar.Circuit.GetRoutePoint(distance);
        var lane = rival.DriftAIControlComponent!.assignedLaneType = player.DriftAIControlComponent!.assignedLaneType;
        rival.ResetPhysicsAndTransform(point.On(lane), Actor.Facing(point.direction), player.CurrentSpeed);
        rival.PositioningCar.LandAt(distance, point);
        return (player.CarAbilityController!.CarAbilities[0], rival.CarAbilityController!.CarAbilities[0]);
    }
}
