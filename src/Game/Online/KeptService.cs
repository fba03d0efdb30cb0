namespace Kerbstorm;

/// <summary>
/// A service that stays through all scenes. There is one of each, so its state and operations are static; the component
/// carries its routines and delayed calls, which end with a restart.
/// </summary>
public abstract class KeptService<T> : Singleton<T> where T : KeptService<T>, new()
{
    protected KeptService() => dontDestroyOnLoad = true;

    protected override void AwakeSingleton() { }
}
