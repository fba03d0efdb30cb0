namespace Kerbstorm;

public class Settings : Asset
{
    public GameSettings m_GameSettings = new();
    public GraphicsSettings m_GraphicsSettings = new();
    public LayerSettings m_LayerSettings = new();
    public SoundSettings m_SoundSettings = new();
    public ResourcesSettings m_ResourcesSettings = new();
}
