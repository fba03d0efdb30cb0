namespace Tests;

public class DropDownTests : GameTest
{
    readonly DropDown choice = new([.. Enumerable.Range(0, 20).Select(number => $"{number}")]) { Top = 10 };

    bool IsOpen => choice.Child("List") != null;

    static void Hit(params Key[] keys)
    {
        foreach (var key in keys)
            Keyboard.Press(key);
        Host.Frame(0);
    }

    [Fact]
    public void A_press_far_away_only_closes_the_list()
    {
        var far = Scenes.Current.Add(new Toggle { Bottom = 0, Height = 80 });
        Scenes.Current.Add(choice);
        Pointer.Tap(choice);
        Host.Frame(0);
        Assert.True(IsOpen);
        Host.Advance(.4f);
        Pointer.Tap(far);
        Host.Frame(0);
        Assert.Equal((false, false), (IsOpen, far.IsOn));
    }

    [Fact]
    public void Keys_reach_every_option_and_escape_chooses_none()
    {
        Scenes.Current.Add(choice);
        Hit([Key.Tab, Key.Enter, .. Enumerable.Repeat(Key.Down, 15), Key.Enter]);
        Assert.Equal((15, false), (choice.Chosen, IsOpen));
        Host.Advance(.4f); // no double press
        Hit(Key.Enter, Key.Up, Key.Escape);
        Assert.Equal((15, false), (choice.Chosen, IsOpen));
        Hit(Key.Up);
        Assert.Equal(14, choice.Chosen);
    }
}
