namespace Kerbstorm;

/// <summary>Plays lines one after another below a <see cref="SpeakerStage"/>, each time it is shown.</summary>
public sealed class SpechPopup : Element
{
    public List<SpechData> spechDatas = [];
    public Action? OnSpechCompleted;
    public bool noNeedTapToContinueText;

    readonly Column spechParent = new() { Top = SpeakerStage.Floor, Gap = 30 };
    readonly TapToGoOn tapToContinue;

    public SpechPopup()
    {
        tapToContinue = new(() => OnSpechCompleted?.Invoke()) { Active = false };
        Children = [spechParent, tapToContinue];
    }

    /// <summary>It waits for the closing tap.</summary>
    public bool pass => tapToContinue.Active;
    public List<SpechLabel> allSpechLabels => spechParent.AllBelow<SpechLabel>();

    public void SetSpechPopup(List<SpechData> lines) => spechDatas = lines;

    protected override void OnShown() => Run(Speak());

    protected override void OnHidden()
    {
        tapToContinue.Active = false;
        spechParent.DestroyChildren();
    }

    IEnumerator<Wait> Speak()
    {
        var haste = new Haste();
        foreach (var line in spechDatas)
        {
            var label = SpechLabel.Of(line);
            label.StandBelowSpeaker();
            spechParent.Add(label);
            yield return haste.Until(() => label.textAnimationCompleted);
            yield return haste.RealPause(line.timeToWait * .5f);
        }
        yield return Wait.Frame;
        yield return Wait.Real(.2f);
        if (noNeedTapToContinueText)
            OnSpechCompleted?.Invoke();
        else
            tapToContinue.Active = true;
    }
}
