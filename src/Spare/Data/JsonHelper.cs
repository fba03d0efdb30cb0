namespace Kerbstorm;

/// <summary>Arrays as text, wrapped in a record with one member.</summary>
public static class JsonHelper
{
    public sealed class Wrapper<T>
    {
        public T[] Items = [];
    }

    public static string ToJson<T>(T[] array, bool prettyPrint = false) => Json.Write(new Wrapper<T> { Items = array }, prettyPrint);
    public static T[]? FromJson<T>(string text) => Json.Read<Wrapper<T>>(text)?.Items;
}
