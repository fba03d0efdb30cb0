using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>A panel with a break and the shop on offer. Both only hide it.</summary>
public sealed class WatchAd : Prompt
{
    public WatchAd() : base(Word("Break_Title"), Word("Break_Text"), Television.Plain, TonePair.Plain.Light)
    {
        Stays = true;
        AddButton(Word("Watch"), ButtonKind.Primary, OnPressedWatchAdButton, MenuIcons.Break);
        AddButton(Word("ToShop"), ButtonKind.Second, OnPressedGoShopButton, Icons.Shop);
    }

    public void OnPressedWatchAdButton() => Close();

    public void OnPressedGoShopButton() => Close();
}
