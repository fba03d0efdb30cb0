namespace Kerbstorm;

public enum ProductType { Consumable, NonConsumable, Subscription }
