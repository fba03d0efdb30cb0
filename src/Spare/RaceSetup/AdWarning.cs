using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>Offers another attempt at qualifying for a break. A press anywhere else closes it.</summary>
public sealed class AdWarning : Prompt
{
    public readonly BetSelectTab BetSelectTab;

    public AdWarning(BetSelectTab tab) : base(Word("Qualify_WatchTitle"), Word("Qualify_WatchText"), Icons.Race, Tone.Second)
    {
        BetSelectTab = tab;
        Active = false;
        Stays = true;
        Pressed = OnPressedCancel;
        AddButton(Word("Watch"), ButtonKind.Primary, OnPressedAccept, MenuIcons.Break);
        AddButton(Word("Cancel"), ButtonKind.Second, OnPressedCancel);
    }

    public void OnPressedAccept()
    {
        Close();
        BetSelectTab.QualifyAfterBreak("RaceNotEnougCoin", "Coin");
    }

    public void OnPressedCancel() => Close();
}
