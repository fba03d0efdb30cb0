namespace Tools;

/// <summary>Something that was seen of one car, or of the camera behind the player's.</summary>
/// <param name="Car">0 is the player's, then as in <see cref="GameController.AllCars"/>.</param>
/// <param name="Second">After GO.</param>
/// <param name="Size">In the unit of its kind.</param>
sealed record Sighting(Sighting.Kind What, string League, string Track, int Seed, int Car, float Second, float Size)
{
    public enum Kind
    {
        /// <summary>Seconds.</summary>
        OnRoof,
        /// <summary>Seconds since the last hit.</summary>
        TippedOverAlone,
        /// <summary>Seconds.</summary>
        LeftRoadAlone,
        /// <summary>Metres from the middle of the road.</summary>
        ThroughWall,
        /// <summary>Metres beside the wanted lane when it should be over.</summary>
        Swipe,
        /// <summary>The fastest one of a race, degrees a second.</summary>
        CameraTurn,
    }

    /// <summary>The command that shows it.</summary>
    public string Film => $"./tool film --league {League} --track {Track} --seed {Seed} --car {Car} --at {Second:F1}";
}
