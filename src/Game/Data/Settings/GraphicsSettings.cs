namespace Kerbstorm;

public class GraphicsSettings
{
    public int m_TargetFPSStandalone;
    public int m_TargetFPSMobile;
}
