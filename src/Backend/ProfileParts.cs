namespace Backend;

/// <summary>What a reader of profiles wants to know.</summary>
[Flags]
public enum ProfileParts { None = 0, DisplayName = 1, Locations = 2, Statistics = 4, All = 7 }
