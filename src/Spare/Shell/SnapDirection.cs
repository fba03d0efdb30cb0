namespace Kerbstorm;

public enum SnapDirection { None = 0, Left = 1, Right = 2 }
