using System.Globalization;

namespace Engine;

/// <param name="Code">Two letters; also the folder of its texts.</param>
/// <param name="Name">In English, as the system calls its language.</param>
/// <param name="OwnName">As its speakers write it.</param>
public sealed record Language(string Code, string Name, string OwnName)
{
    public bool ReadsLeftward => Code == "ar";

    /// <summary>Between the items of a list.</summary>
    public string ListMark => Code switch
    {
        "ja" or "zh" => "、",
        "ar" => "، ",
        _ => ", ",
    };

    /// <summary>How it writes thousands and fractions.</summary>
    public NumberFormatInfo Numbers { get; } = Code switch
    {
        "de" or "es" or "id" or "it" or "pt" or "tr" => Marks(".", ","),
        "fr" or "ru" => Marks("\u00A0", ","),
        "hi" => Marks(",", ".", 3, 2), // 12,34,567
        _ => Marks(",", "."),
    };

    static NumberFormatInfo Marks(string ofThousands, string ofFraction, params int[] groups) => new()
    {
        NumberGroupSeparator = ofThousands,
        NumberDecimalSeparator = ofFraction,
        NumberGroupSizes = groups is [] ? [3] : groups,
    };
}
