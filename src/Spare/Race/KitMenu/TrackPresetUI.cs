namespace Kerbstorm;

/// <summary>The place of a track in a list.</summary>
public class TrackPresetUI : Element;
