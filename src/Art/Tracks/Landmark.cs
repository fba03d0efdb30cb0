namespace Kerbstorm;

public enum Landmark { Crane, Warehouses, FireTower, Excavator, LanternArch, Ship, WaterWheel, CableCar, SignalMast, StormBell, Hangars }
