namespace Kerbstorm;

public static class ArrayExtensions
{
    public static T? GetSafe<T>(this T[]? array, int index) => array != null && index >= 0 && index < array.Length ? array[index] : default;

    /// <summary>Any element; the default of an empty list, with a line in the log.</summary>
    public static T? RandomChoice<T>(this IReadOnlyList<T>? list)
    {
        if (list is { Count: > 0 })
            return Dice.Pick(list);
        Log.Warning("List is null or empty");
        return default;
    }

    /// <summary>That many different elements; none at all when the list has fewer.</summary>
    public static List<T>? RandomSamelessChoice<T>(this IReadOnlyList<T>? list, int count)
    {
        if (list is { Count: > 0 } && count <= list.Count)
            return list.Distinct().ToList().ShakeElements().Take(count).ToList();
        Log.Warning("List is null or Empty");
        return null;
    }
}
