namespace Kerbstorm;

/// <summary>The car a racer drives, at its level and in its paint.</summary>
public class RacerCar
{
    public string racerCarId = "";
    public CarConfig carConfig = null!;
    public string? carTexture;
    /// <summary>From 1.</summary>
    public int carLevel;
    public RacerCarSkinSettings raceCarSkinSettings = new();

    /// <summary>The level as the player sees it, in the garage and on the grid.</summary>
    public int CarLevelView => GameData.GetCarLevelView(carLevel, GameData.GetCar(racerCarId).carRarity);

    /// <summary>Steering help: the model's own at level 1, about twice that at the highest.</summary>
    public float carHandling
    {
        get
        {
            var preset = GameData.GetCar(racerCarId);
            return preset.defaualtHandligValue * (1 + (carLevel - 1f) / GameData.GetMaximumUpgradableLevelOfCar(preset.carRarity));
        }
    }

    public int RealTorque => GameData.GetLevelTorque(carConfig.MaxMotorTorque, carLevel);
}
