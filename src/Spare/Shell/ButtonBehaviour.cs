namespace Kerbstorm;

/// <summary>Lets its element shrink while it is held, and reports its presses under a name.</summary>
public sealed class ButtonBehaviour : Component
{
    const float Seconds = .1f;

    public float initialScale = 1;
    public float scaleFactor = .9f;
    public string clickEventName = "";
    public AnalyticController.ButtonClickEventType clickEventType;

    protected override void OnCreated()
    {
        initialScale = Element.Scale.X;
        Element.PointerDown += () => ScaleTo(initialScale * scaleFactor);
        Element.PointerUp += () => ScaleTo(initialScale);
        Element.Pressed += () => AnalyticController.SendButtonClickEvent(clickEventName, clickEventType);
    }

    void ScaleTo(float scale)
    {
        if (Element is Pressable { Interactable: false } or Pressable { Listening: false } && scale != initialScale)
            return;
        Element.ScaleTo(scale, Seconds).RealTime();
    }
}
