namespace Kerbstorm;

/// <summary>What something costs, as a <see cref="Button"/> or a <see cref="Tally"/> shows it.</summary>
/// <param name="Sign">Of the money that it is paid in.</param>
public readonly record struct ShownPrice(string Text, Picture? Sign = null)
{
    public static ShownPrice Coins(int amount) => new(Numbers.Write(amount), Icons.Coin);

    public static ShownPrice Diamonds(int amount) => new(Numbers.Write(amount), Icons.Diamond);

    public static ShownPrice None => new("");
}
