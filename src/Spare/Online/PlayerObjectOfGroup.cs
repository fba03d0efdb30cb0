namespace Kerbstorm;

public sealed record PlayerObjectOfGroup(string NameOfPlayer, string IdOfPlayer, string flagOfPlayer);
