namespace Kerbstorm;

/// <summary>One flying coin or gem of the demo shop.</summary>
public sealed class moveCoins : Image
{
    public moveCoins(Picture picture) : base(picture)
    {
        Size = new(100);
        Scale = new(.5f);
    }

    /// <param name="speed">Units a second.</param>
    public Tween MoveAt(Vector2 place, float speed) => MoveTo(place, Vector2.Distance(Place, place) / speed).Ease(Ease.Linear);
}
