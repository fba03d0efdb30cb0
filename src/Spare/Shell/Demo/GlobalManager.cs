namespace Kerbstorm;

/// <summary>The wallet of the demo screens, with the window in which it pays. None of it is the player's money.</summary>
public sealed class GlobalManager : Element
{
    const int StartAmount = 10000;

    public readonly PopCoins popUp = new() { Active = false };

    readonly Dictionary<TypeMoney, int> counters = [];
    readonly Dictionary<TypeMoney, Tally> tallies = new()
    {
        [TypeMoney.Coin] = new(Icons.Coin),
        [TypeMoney.Star] = new(Icons.Star),
        [TypeMoney.Energy] = new(Icons.Bolt),
    };
    Prompt? shopWindow;

    public GlobalManager() => Children = [new Row { Top = Space.Edge, Gap = Space.GapWide, Children = [.. tallies.Values] }, popUp];

    public static GlobalManager instance => Scenes.Find<GlobalManager>()!;

    public int coin => counters[TypeMoney.Coin];
    public int star => counters[TypeMoney.Star];
    public int energy => counters[TypeMoney.Energy];

    /// <summary>What the pending purchase costs.</summary>
    public TypeMoney typeMoneyForBuy { get; private set; }
    public int AmountMoneyForBuy { get; private set; }

    /// <summary>What it brings.</summary>
    public TypeMoney typeMoneyBuy { get; private set; }
    public int AmountMoneyBuy { get; private set; }

    public void OpenBuyWindow(Products_List item)
    {
        typeMoneyForBuy = item.TypeCurrencyOfPurchase;
        typeMoneyBuy = item.PurchaseCurrency;
        AmountMoneyForBuy = typeMoneyForBuy == TypeMoney.Dollar ? 0 : int.Parse(item.price);
        AmountMoneyBuy = int.Parse(item.amount);
        shopWindow = new(item.name, item.AmountText(25), item.productPicture, Tone.Second);
        shopWindow.AddButton(MenuWords.Word("Buy"), ButtonKind.Primary, PopMoney).Cost = new(item.price, item.currencyPicture);
        Add(shopWindow);
    }

    public void PopMoney()
    {
        if (typeMoneyBuy == TypeMoney.Treasure || !counters.TryGetValue(typeMoneyForBuy, out int held) || held < AmountMoneyForBuy)
        {
            Cue.Play("refused");
            return;
        }
        shopWindow?.Close();
        popUp.Active = true;
        popUp.AddCoins(AmountMoneyBuy, tallies.GetValueOrDefault(typeMoneyBuy)?.Sign.Place ?? default);
    }

    public void AddMoney()
    {
        if (typeMoneyForBuy == typeMoneyBuy || !counters.ContainsKey(typeMoneyForBuy) || !counters.ContainsKey(typeMoneyBuy))
            return;
        Set(typeMoneyForBuy, counters[typeMoneyForBuy] - AmountMoneyForBuy);
        Set(typeMoneyBuy, counters[typeMoneyBuy] + AmountMoneyBuy);
    }

    protected override void OnCreated()
    {
        foreach (var money in tallies.Keys)
            Set(money, StartAmount);
    }

    void Set(TypeMoney money, int amount)
    {
        counters[money] = amount;
        tallies[money].Amount.Text = Numbers.Write(amount);
    }
}
