namespace Kerbstorm;

/// <summary>Things bolted on to a body. Each finds its own place, so any car can carry any of them.</summary>
public enum Extra
{
    BonnetScoop, Blower, RoofScoop, AirBox, Splitter, Louvres, SidePipes, Stacks, StovePipe, BreadSign, BullBar, Plough, Snorkel, RoofRack, Luggage, Moss, LampBar,
    SpareWheel, Lighthouse, Lanterns, Horns, AppleTree, Speakers, Whips, Bunting, Pennant, Crown, Pendulum, Halo, SharkFin,
}
