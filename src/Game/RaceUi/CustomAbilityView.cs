namespace Kerbstorm;

/// <summary>One booster button.</summary>
public class CustomAbilityView : Element
{
    public void ShowAbilityView(string text) { }
}
