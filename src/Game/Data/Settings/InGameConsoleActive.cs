namespace Kerbstorm;

public class InGameConsoleActive : Asset
{
    public bool active;
}
