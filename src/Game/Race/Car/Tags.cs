namespace Kerbstorm;

/// <summary>What things on a track say they are to those who touch them.</summary>
public static class Tags
{
    public const string Car = "Car";
    public const string Finish = "finish";
    public const string TutorialTurbo = "TutorialTurbo";
    public const string Slick = "SlickParticle";
    public const string Bomb = "Bomb";
    public const string CameraTriggerVolume = "CameraTriggerVolume";
    public const string FeedbackController = "FeedbackController";
}
