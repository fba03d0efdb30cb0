namespace Kerbstorm;

public class WaypointList
{
    public WaypointCircuit circuit = null!;
    public List<Actor> items = [];
}
