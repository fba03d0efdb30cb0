namespace Kerbstorm;

public enum Spoiler { None, Duck, Tray, HighWing, Biplane, Pole, Hoop, Gull }
