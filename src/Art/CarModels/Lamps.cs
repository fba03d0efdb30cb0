namespace Kerbstorm;

public enum Lamps { Round, Slim, Block, Twin }
