namespace Kerbstorm;

public enum MissionType { Race, WinWithTargetPole, UseBooster, UseAllBooster, RaceWithCar, WinWithCar }
