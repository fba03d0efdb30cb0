using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>Offers to fill the wallet of a tournament for a diamond. Tournaments have no wallet, so its swap only closes it.</summary>
public sealed class TournamentSwapDiamondWithCoinPopup : Prompt
{
    readonly Button swapButton, goToShopForDiamond;

    public TournamentSwapDiamondWithCoinPopup() : base(Word("Wallet_Title"), "", Heaps.Diamonds(0), TonePair.Diamonds.Light)
    {
        swapButton = AddButton(Word("Swap_Swap"), ButtonKind.Primary, OnPressedSwap);
        swapButton.Cost = ShownPrice.Diamonds(1);
        goToShopForDiamond = AddButton(Word("ToShop"), ButtonKind.Primary, OnPressedGotoShop, Icons.Shop);
    }

    public void OnPressedSwap() => Close();

    public void OnPressedGotoShop()
    {
        Close();
        ShopScreen.OpenAt(ShopTargetSection.None);
    }

    protected override void OnShown()
    {
        bool hasDiamond = PlayerProfile.Diamond > 0;
        Message.Text = Word(hasDiamond ? "Wallet_Swap" : "Wallet_Need");
        swapButton.Active = hasDiamond;
        goToShopForDiamond.Active = !hasDiamond;
        if (PlayfabTournamentsController.CurrentPlayerTournament == null)
            CloseAtOnce();
    }
}
