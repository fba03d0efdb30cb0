namespace Kerbstorm;

public static class UIExtensionMethods
{
    public static void OpenButton(this Pressable button) => button.Interactable = true;
    /// <summary>Takes no press and shows it: its face turns grey.</summary>
    public static void CloseButton(this Pressable button) => button.Interactable = false;
}
