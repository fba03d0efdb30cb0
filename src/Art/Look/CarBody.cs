namespace Kerbstorm;

public enum CarBody { Street, Offroad, Drift, Race, StreetOffroad }
