namespace Kerbstorm;

public static class ActionExtentions
{
    /// <summary>Raises the callback if somebody listens.</summary>
    public static void SafeInvoke(this Action? callback) => callback?.Invoke();
    public static void SafeInvoke<T>(this Action<T>? callback, T value) => callback?.Invoke(value);
    public static void SafeInvoke<T1, T2>(this Action<T1, T2>? callback, T1 first, T2 second) => callback?.Invoke(first, second);
}
