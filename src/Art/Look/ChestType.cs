namespace Kerbstorm;

public enum ChestType { Bronze, Silver, Gold, Platinum, RaceChest, KeyChest, TutorialChest, WelcomeChest }
