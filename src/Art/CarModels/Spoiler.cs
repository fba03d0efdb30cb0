namespace Kerbstorm;

public enum Spoiler { None, Duck, Tray, Wing, HighWing, Biplane, Pole, Hoop, Gull }
