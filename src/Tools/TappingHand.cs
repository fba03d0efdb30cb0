namespace Tools;

/// <summary>
/// Taps on steadily while a button comes up under it, with the pointer and with Enter. Within two seconds the button should
/// take it, unless that would spend diamonds, money or thousands of coins.
/// </summary>
static class TappingHand
{
    const float Longest = 2, AnswersAfter = .5f;

    static readonly (bool IsByKey, float Beat)[] rhythms = [(false, .2f), (true, .5f)];

    /// <summary>What it does not take.</summary>
    /// <param name="find">Opens the page, and finds the button on it.</param>
    public static List<string> RefusedBy(Func<Target> find)
    {
        var refused = rhythms.Where(rhythm => IsRefused(find(), rhythm.IsByKey, rhythm.Beat)).ToList();
        if (refused.Count > 0 && IsDear(find()))
            return [];
        return refused.ConvertAll(rhythm => $"{(rhythm.IsByKey ? "Enter" : "taps")} every {rhythm.Beat} s");
    }

    /// <summary>Such a price is shown, or a press pays one. Also when the player is asked first, or has too little.</summary>
    static bool IsDear(Target target)
    {
        if (target.Element is Button { IsDear: true, Price: not "" })
            return true;
        var paid = SecondPresses.PaidBy(() =>
        {
            Pointer.Tap(target.Spot);
            Host.Advance(AnswersAfter);
        });
        return !SecondPresses.IsLittle(paid) || Scenes.FindAll<Popup>().Exists(popup => popup is PurchaseQuestion or AdvertisementPopup or NeedDiamondPopup);
    }

    static bool IsRefused(Target target, bool isByKey, float beat)
    {
        if (target.Element is not Pressable button || button is TextField)
            return false;
        TapBefore();
        button.Active = false;
        button.Active = true;

        bool isTaken = false;
        Element.Acting = _ => isTaken = true;
        for (float time = beat; time <= Longest && !isTaken; time += beat)
            Tap(button);
        Element.Acting = null;
        return !isTaken && button is { IsShown: true, Interactable: true, Listening: true } && Target.IsTouched(button, target.Spot);

        // Nobody takes those.
        void TapBefore()
        {
            var cover = Scenes.Current.Add(new Pressable { Left = 0, Right = 0, Top = 0, Bottom = 0, Lift = 1000, Listening = false });
            Tap(cover);
            Tap(cover);
            cover.Destroy();
        }

        void Tap(Pressable aim)
        {
            if (isByKey)
            {
                Keyboard.Focus = aim;
                Keyboard.Press(Key.Enter);
            }
            else
                Pointer.Tap(target.Spot);
            Host.Advance(beat);
        }
    }
}
