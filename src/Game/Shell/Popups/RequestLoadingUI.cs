namespace Kerbstorm;

/// <summary>Covers the menu while the online service is asked something.</summary>
public sealed class RequestLoadingUI : Element
{
    const float UnseenSeconds = .25f;

    static RequestLoadingUI? _instance;

    public readonly Element loadingBar = Bar();

    Tween? closing;

    static RequestLoadingUI() => Statics.EmptiedBy(() => _instance = null);

    public RequestLoadingUI() => Children = [loadingBar];

    /// <summary>Until <see cref="CompleteEvent"/>.</summary>
    public static void EventStarted() => ShowFor(0);

    /// <summary>The same, but for no longer than that.</summary>
    public static void ShowFor(float seconds)
    {
        if (_instance.IsAlive())
            _instance.EventStarted(seconds);
    }

    public static void CompleteEvent()
    {
        if (_instance.IsAlive())
            _instance.CloseThis();
    }

    /// <param name="eventTime">Above 0: it goes by itself after that many real seconds.</param>
    public void EventStarted(float eventTime)
    {
        Log.Debug("Loading Bar Show");
        if (!loadingBar.Active)
            FadeIn();
        closing?.Stop();
        closing = eventTime > 0 ? After(eventTime, CloseThis).RealTime() : null;
    }

    public void EventCompleted() => CloseThis();

    public void CloseThis()
    {
        Log.Debug("Loading Bar Close");
        loadingBar.Active = false;
    }

    protected override void OnCreated() => _instance = this;

    /// <summary>It stops presses at once, but a quick answer is there before it is seen.</summary>
    void FadeIn()
    {
        Tween.StopAll(loadingBar);
        loadingBar.Active = true;
        loadingBar.Opacity = 0;
        loadingBar.FadeTo(1, Motion.PopupOut).Delay(UnseenSeconds).RealTime();
    }

    static Element Bar() => new("Request bar")
    {
        Active = false,
        Children =
        [
            new Veil { Darkness = .6f },
            new Plate(Surface.Panel)
            {
                Size = new(400, 124),
                Radius = Radius.Panel,
                Children =
                [
                    new Image(MenuIcons.Grip) { Left = 28, Size = new(72), Tint = Tone.TextOff },
                    new Image(MenuIcons.Grip) { Left = 28, Size = new(72), Components = [new CircleAnim()] },
                    new Label("Interface", "Wait") { Left = 116, Right = 24, Style = Style.Heading, Shadow = Tone.Ink },
                ],
            },
        ],
    };
}
