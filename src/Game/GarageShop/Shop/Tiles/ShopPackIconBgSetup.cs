namespace Kerbstorm;

/// <summary>Sits on a buy button whose price is in the game's own money, and shows in which.</summary>
public sealed class ShopPackIconBgSetup(int cost) : Component
{
    Button Button => (Button)Object;

    public void SetState(bool isDiamond)
    {
        Button.Icon = isDiamond ? Icons.Diamond : Icons.Coin;
        Button.Text = Numbers.Write(cost);
        Button.IsCostly = true;
    }
}
