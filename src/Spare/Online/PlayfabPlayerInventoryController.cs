namespace Kerbstorm;

/// <summary>Cashes coins that the online service has put into the player's inventory, when a scene that holds it starts.</summary>
public sealed class PlayfabPlayerInventoryController : KeptService<PlayfabPlayerInventoryController>
{
    const string CoinItem = "coin1000Reward";

    protected override void OnStarted() => GetPlayerInventory();

    public static void GetPlayerInventory()
    {
        if (!PlayFabLoginController.IsPlayfabLogged())
            return;
        PlayFabLoginController.Connection.ReadInventory(items =>
        {
            if (items.Find(item => item.ItemId == CoinItem) is { } coins)
                ConsumeReward(coins.InstanceId, coins.RemainingUses);
        });
    }

    /// <summary>Each use is a coin. They are paid once the service has taken them off, so never twice.</summary>
    public static void ConsumeReward(string itemInstanceId, int uses) =>
        PlayFabLoginController.Connection.ConsumeItem(itemInstanceId, uses, () => PlayerProfile.Coin += uses);
}
