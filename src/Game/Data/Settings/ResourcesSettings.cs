namespace Kerbstorm;

/// <summary>Names of templates that the whole game shares.</summary>
public class ResourcesSettings
{
    public string m_SoundControllerInUI = "Windows/SoundControllerInUI";
    public string m_LoadingScreen = "Windows/LoadingScreen";
    public string m_MessageBox = "Windows/MessageBox";

    public string SoundControllerInUI => m_SoundControllerInUI;
    public string LoadingScreen => m_LoadingScreen;
    public string MessageBox => m_MessageBox;
}
