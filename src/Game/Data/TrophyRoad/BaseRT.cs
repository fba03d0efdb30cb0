namespace Kerbstorm;

/// <summary>A trophy road as the online service sends it.</summary>
public class BaseRT
{
    public List<RT> rts = [];
    public List<RTPair> legendLevels = [];
}
