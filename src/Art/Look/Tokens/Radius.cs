namespace Kerbstorm;

public static class Radius { public const float Small = 10, Piece = 18, Panel = 28; }
