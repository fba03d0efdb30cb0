namespace Kerbstorm;

/// <summary>One chest and what it holds.</summary>
public class LootData
{
    public ChestType ChestType;
    /// <summary>Name of the kind, where the maker sets it.</summary>
    public string chestType = "";
    /// <summary>Its cards are stored by it, so no two stored chests may share one.</summary>
    public string lootId = "";
    public int giftCoin;
    public int extraCoin;
    public int giftDiamond;
    /// <summary>No second chest for a sponsor break.</summary>
    public bool noDoubleWithAd;
    /// <summary>Only kept: nothing asks for it.</summary>
    public bool noCardAd;
    /// <summary>The gift of a sponsor break is already in it.</summary>
    public bool IsLootClaimed;
    public LootCollectableData lootCollectableCar = new();
    public LootCollectableData lootCollectableBooster = new();
    /// <summary>Where it came from; the title under which it is opened.</summary>
    public string rewardType = "";

    internal int CardCount => lootCollectableCar.lootObjects.Concat(lootCollectableBooster.lootObjects).Sum(cards => cards.collectAmount);

    /// <summary>Without cards of what the game no longer has.</summary>
    internal List<LootObject> KnownCarCards =>
        lootCollectableCar.lootObjects.FindAll(cards => GameData.FindCar(cards.collectableId) != null);

    /// <inheritdoc cref="KnownCarCards"/>
    internal List<LootObject> KnownBoosterCards =>
        lootCollectableBooster.lootObjects.FindAll(cards => GameData.FindBooster(cards.collectableId) != null);

    /// <summary>Holds neither coins nor a card of this game. Such a chest is never stored; diamonds alone do not count.</summary>
    public bool IsNotFull() => giftCoin == 0 && KnownBoosterCards.Count == 0 && KnownCarCards.Count == 0;
}
