namespace Kerbstorm;

/// <summary>Records that come from the online service. A broken one concerns nothing but itself.</summary>
static class RemoteText
{
    /// <summary>None when the text is missing or is no such record.</summary>
    /// <param name="complaint">For the log.</param>
    public static T? Read<T>(string? text, string? complaint = null) where T : class
    {
        try
        {
            return Json.Read<T>(text);
        }
        catch (System.Text.Json.JsonException error)
        {
            Log.Warning($"{complaint ?? $"The online service sent no {typeof(T).Name}"}: {error.Message}");
            return null;
        }
    }
}
