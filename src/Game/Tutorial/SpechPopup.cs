namespace Kerbstorm;

public sealed class SpechPopup : Element
{
    public List<SpechData> spechDatas = [];
    public Action? OnSpechCompleted;
    public bool noNeedTapToContinueText;

    public void SetSpechPopup(List<SpechData> lines) => spechDatas = lines;

    protected override void OnShown() => After(1, () => OnSpechCompleted?.Invoke());
}
