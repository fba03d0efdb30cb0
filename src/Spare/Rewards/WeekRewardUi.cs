namespace Kerbstorm;

/// <summary>A wrapped gift for the end of a week. It only stands there.</summary>
public sealed class WeekRewardUi : Plate
{
    public WeekRewardUi() : base(Kerbstorm.Surface.Coin)
    {
        Size = new(560, 190);
        Add(new Image(Parcels.Picture) { Size = new(240, 160) });
    }
}
