namespace Kerbstorm;

/// <summary>The chest for finished races.</summary>
public static partial class RaceChest
{
    static RaceChest() => Statics.EmptiedBy(() => DontSendNotification = AddFirstMessage = false);

    /// <summary>Set by its popup around its own changes of the pending races: no message, or one before all others.</summary>
    public static bool DontSendNotification, AddFirstMessage;
}
