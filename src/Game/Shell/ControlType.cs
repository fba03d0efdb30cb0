namespace Kerbstorm;

public enum ControlType { Arrows = 0, SteerWheel = 1, Accelerometr = 2 }
