namespace Engine;

/// <summary>Ways of writing that need a font of their own.</summary>
public enum Script { Latin, Arabic, Devanagari, Korean, Kana, Han }

static class Scripts
{
    public static Script Of(int c) => c switch
    {
        >= 0x0600 and <= 0x06FF or >= 0x0750 and <= 0x077F or >= 0xFB50 and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC => Script.Arabic,
        >= 0x0900 and <= 0x097F or 0x200C or 0x200D => Script.Devanagari,
        >= 0xAC00 and <= 0xD7AF or >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F => Script.Korean,
        >= 0x3040 and <= 0x30FF => Script.Kana,
        >= 0x3000 and <= 0x303F or >= 0x3400 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF => Script.Han,
        _ => Script.Latin,
    };
}
