namespace Engine;

/// <summary>Where text without spaces may be broken into lines.</summary>
enum LineBreaks
{
    /// <summary>After a comma or the end of a sentence.</summary>
    Clauses,
    /// <summary>Also where a Japanese word begins after the endings and particles of the last.</summary>
    Phrases,
    Letters,
}
