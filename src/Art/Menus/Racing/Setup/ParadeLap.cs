namespace Kerbstorm;

/// <summary>A toy car that drives round the picture of a track. It must be as large as that picture.</summary>
public sealed class ParadeLap : Element
{
    const float LapSeconds = 5;

    readonly Image car = new(ToyCar.Picture) { Size = new(46, 75) };
    double began;

    public ParadeLap()
    {
        KeepsDirection = true;
        Children = [car];
    }

    public TrackPicture? Track { get; set; }

    protected override void OnShown() => began = Time.RealNow;

    protected override void OnLateFrame()
    {
        car.Active = Track != null;
        if (Track == null)
            return;
        float share = (float)((Time.RealNow - began) / LapSeconds % 1);
        var place = Track.PlaceIn(Area, share);
        var heading = Track.PlaceIn(Area, share + .01f) - Track.PlaceIn(Area, share - .01f);
        car.Offset = place - Size / 2;
        car.Rotation = float.RadiansToDegrees(MathF.Atan2(heading.X, -heading.Y));
    }
}
