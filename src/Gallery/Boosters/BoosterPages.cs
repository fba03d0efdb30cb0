namespace Kerbstorm;

/// <summary>Each booster in the gallery: used by the player, and by a rival. The usual picture shows its telling moment.</summary>
public static class BoosterPages
{
    const float RollingSeconds = 6, PictureAfter = 1.5f;

    /// <summary>For the player's use and for the rival's: metres that the rival is ahead, and seconds from the use to the picture.</summary>
    static readonly (string Id, (float Lead, float Seconds) Own, (float Lead, float Seconds) Rivals)[] scenes =
    [
        ("turbo_1", (14, 0.5f), (9, 0.5f)),
        ("sleep_1", (12, 0.45f), (12, 0.9f)),
        ("slick_1", (-40, 0.14f), (28, 0.7f)),
        ("shockwave_1", (9, 0.16f), (9, 0.25f)),
        ("shield_01", (12, 0.6f), (9, 0.6f)),
        ("shockmine_1", (-40, 0.15f), (28, 0.7f)),
        ("missile_01", (24, 0.3f), (-24, 0.7f)),
        ("sabotage_01", (14, 0.7f), (-14, 0.7f)),
        ("beam_01", (20, 0.4f), (12, 0.4f)),
    ];

    [Pages]
    static void Define()
    {
        foreach (var (id, own, rivals) in scenes)
        {
            Gallery.Add($"Boosters/{id}", _ => Fire(Stage(id, own.Lead).Player, own.Seconds));
            Gallery.Add($"BoostersOfRivals/{id}", _ => Fire(Stage(id, rivals.Lead).Rival, rivals.Seconds));
        }
        foreach (var id in new[] { "sleep_1", "shockwave_1" })
            Gallery.Add($"BoosterRanges/{id}", _ => Stage(id, lead: 14).Player.ShowAbility());
        Gallery.Add("BoosterPerks/Acting", _ =>
        {
            var (player, rival) = Stage("turbo_1", lead: 12);
            player.After(1, player.CarAbilityController.perks.HandleUsed);
            rival.After(1, rival.CarAbilityController.perks.HandleUsed);
        });
    }

    static void Fire(Booster booster, float secondsBeforePicture) => booster.After(PictureAfter - secondsBeforePicture, booster.ImplementAbility);

    static (Booster Player, Booster Rival) Stage(string id, float lead)
    {
        new QuickRace { Layout = 1, Cars = 2, Pole = 1, EqualCars = true, Boosters = [id], OpponentBoosters = [id], Screen = true }.Run();
        GameController.Instance.OpponentAbilityAgent!.RaceFinished();
        Host.Advance(RollingSeconds);
        var rival = GameController.AllCars[1];
        PutAheadOfPlayer(rival, lead);
        return (GameController.PlayerCar.CarAbilityController!.CarAbilities[0], rival.CarAbilityController!.CarAbilities[0]);
    }

    /// <summary>In the player's lane, at the player's speed.</summary>
    public static void PutAheadOfPlayer(CarController car, float metres)
    {
        var player = GameController.PlayerCar;
        float distance = player.PositioningCar.GetSafeResetDistance() + metres;
        var point = PositioningCar.Circuit.GetRoutePoint(distance);
        var lane = car.DriftAIControlComponent!.assignedLaneType = player.DriftAIControlComponent!.assignedLaneType;
        car.ResetPhysicsAndTransform(point.On(lane), Actor.Facing(point.direction), player.CurrentSpeed);
        car.PositioningCar.LandAt(distance, point);
    }
}
