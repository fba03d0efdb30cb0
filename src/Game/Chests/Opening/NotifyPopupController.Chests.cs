namespace Kerbstorm;

partial class NotifyPopupController
{
    public LootOpenedScreen LootOpenedScreen => field ??= Fixed(new LootOpenedScreen());
}
