namespace Kerbstorm;

public class DownSpeedOfOpponentsWheGetClose : Perk
{
    public float speedDownPercentage;
    public float durationAtOpponent;
    public float distance;
    public bool isReady;
    public float coolDownTime;

    public override void HandleUsed() => throw new NotImplementedException();
}
