namespace Kerbstorm;

/// <summary>A screen that wants to know when it has come to rest in view.</summary>
public interface ISnapable
{
    void OnSnapped();
}
