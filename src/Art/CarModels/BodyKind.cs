namespace Kerbstorm;

public enum BodyKind { Closed, Roadster, Pickup, Truck, Buggy, Formula }
