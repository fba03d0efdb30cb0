namespace Kerbstorm;

/// <summary>What stands beside the road. Several tracks share each of them.</summary>
public enum Roadside { Meadow, Forest, Town, Market, Harbour, Warehouses, Cliffs, Pit, Dunes, Orchard, Snowfield, Salt, Airfield }
