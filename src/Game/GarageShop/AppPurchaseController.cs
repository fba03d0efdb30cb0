namespace Kerbstorm;

/// <summary>What the start of the game tells the shop.</summary>
public static partial class AppPurchaseController
{
    static AppPurchaseController() => Statics.EmptiedBy(() => IsCatalogInitiliazed = TestVersion = permission = false);

    public static bool IsCatalogInitiliazed { get; set; }
    /// <summary>The online service lists this build as one for testers.</summary>
    public static bool TestVersion { get; set; }
    /// <summary>Which progress counts is settled, so packs may be granted.</summary>
    public static bool permission { get; set; }
}
