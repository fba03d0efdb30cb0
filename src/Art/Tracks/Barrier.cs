namespace Kerbstorm;

public enum Barrier { Concrete, Timber, Stone, Rail }
