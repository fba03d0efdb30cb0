namespace Engine;

/// <summary>A text that follows the language: the name of its table and its key. A plain text is a phrase too, and stays as it is.</summary>
public readonly record struct Phrase(string? Table, string Key)
{
    public string Text => Table == null ? Key : Texts.Find(Table, Key);

    public static implicit operator Phrase(string text) => new(null, text);
}
