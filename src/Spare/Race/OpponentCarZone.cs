namespace Kerbstorm;

/// <summary>Marks a stretch of a track, with the opponents that belong to it.</summary>
public class OpponentCarZone : Component
{
    public List<CarController> OpponentsCars = [];
}
