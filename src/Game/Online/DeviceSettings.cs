namespace Kerbstorm;

/// <summary>The file settings.json in the data folder. It need not be there.</summary>
public sealed class DeviceSettings
{
    /// <summary>Off: no sponsor break is ever ready.</summary>
    public bool SponsorBreaks = true;
    /// <summary>The online service behaves as if the connection were lost.</summary>
    public bool Offline;
    /// <summary>What the game reports about itself is written to events.log in the data folder. It never leaves this machine.</summary>
    public bool WriteEvents;

    /// <summary>The address of the game's page in a store. Empty: no button leads there.</summary>
    public string StorePage = "";

    /// <summary>For outside services, should the game ever be joined to any.</summary>
    public string AdServiceKey = "", AttributionKey = "", AttributionAppId = "", SessionRecordingKey = "";
}
