namespace Kerbstorm;

/// <summary>One article of the demo shop.</summary>
/// <param name="TypeCurrencyOfPurchase">What it is paid in.</param>
/// <param name="PurchaseCurrency">What it brings.</param>
public sealed record Products_List(
    string name,
    string price,
    string amount,
    TypeMoney TypeCurrencyOfPurchase,
    TypeMoney PurchaseCurrency,
    Picture? currencyPicture,
    Picture productPicture,
    bool showAmount = true)
{
    /// <param name="size">Of the small x before it.</param>
    public string AmountText(int size) => showAmount ? $"<size={size}><color=#ffffffff>x</color></size>{amount}" : amount;
}
