namespace Kerbstorm;

/// <summary>The view that plays trophy gains.</summary>
partial class NotifyPopupController
{
    public RegimeTrophyUpdateMessagePopup RegimeTrophyUpdateMessagePopup => field ??= Fixed(new RegimeTrophyUpdateMessagePopup());
}
