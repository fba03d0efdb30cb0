using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>The end of a round of the coin ranking.</summary>
public sealed class CoinLeaderBoardResultPopup : Prompt
{
    public CoinLeaderBoardResultPopup()
        : base(Word("CoinBoard_Title"), Word("CoinBoard_Text"), Heaps.Coins(5), Tone.Hex(0xFF9F2E), hasCross: false)
    {
        Stays = true;
        AddButton(Word("Claim"), ButtonKind.Primary, OnPressedClaim);
    }

    public Action? HandleClaim { get; set; }

    public void OnPressedClaim()
    {
        HandleClaim.SafeInvoke();
        Close();
    }
}
