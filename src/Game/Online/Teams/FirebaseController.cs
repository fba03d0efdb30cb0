namespace Kerbstorm;

/// <summary>Whether the services of the platform are ready. Those of a desktop always are.</summary>
public static class FirebaseController
{
    public const int Available = 0;

    static FirebaseController() => Statics.EmptiedBy(() => DependencyStatus = Available);

    /// <summary>Any other value than <see cref="Available"/> is a reason why they are not.</summary>
    public static int DependencyStatus { get; set; }
}
