namespace Kerbstorm;

public class DownSpeedOfOpponentsAtLastPositionPerk : Perk
{
    public float downSpeedPercentage;
    public float coolDownTime;
    public float effectTime;
    public bool activated;
    public bool startAtLastPosition;

    public override void HandleUsed() => throw new NotImplementedException();
}
