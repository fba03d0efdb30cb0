namespace Kerbstorm;

public sealed class LootTab : Element
{
    public LootTab() => Height = 160;

    public void OpenFilledPopup() { }
}
