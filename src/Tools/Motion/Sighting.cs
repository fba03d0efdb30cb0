namespace Tools;

/// <summary>Something that was seen of a car, or of the camera behind the player's.</summary>
/// <param name="Size">In the unit of its kind.</param>
/// <param name="Film">The command that shows it.</param>
sealed record Sighting(Sighting.Kind What, string Track, double Size, string Film)
{
    public enum Kind
    {
        /// <summary>On its side or roof, seconds.</summary>
        OnRoof,
        /// <summary>Though no car had touched it and no booster hit it, seconds.</summary>
        TippedOverAlone,
        /// <summary>Metres from the middle of the road.</summary>
        ThroughWall,
        /// <summary>Again without a hit, seconds.</summary>
        LeftRoadAlone,
        /// <summary>Metres beside the wanted lane when it should be over.</summary>
        Swipe,
        /// <summary>The fastest one of a race, degrees a second.</summary>
        CameraTurn,
    }
}
