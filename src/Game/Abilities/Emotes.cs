using static Kerbstorm.EmojiType;

namespace Kerbstorm;

/// <summary>What opponents show when boosters hit. One entry is drawn; an empty one shows nothing.</summary>
static class Emotes
{
    public static readonly EmojiType?[]
        Cool = [Sunglass, Sunglass, Sunglass, Sunglass, null],
        Hindered = [Cry, Cry, Cry, Annoyed],
        Shaken = [Annoyed, Annoyed, Annoyed, Cry, Cry, null, null],
        BlownUp = [Annoyed, Annoyed, Annoyed, Annoyed, Cry, Cry, null],
        SleepSent = [Laugh],
        SlickLanded = [Sunglass, Sunglass, Sunglass, Blinking, Laugh, Laugh, null],
        WaveLanded = [Laugh, Laugh, Laugh, Blinking, Blinking, Sunglass, null],
        TrapLanded = [Laugh, Laugh, Laugh, Blinking, Blinking, Sunglass, null, null, null],
        MissileLanded = [Sunglass, Sunglass, Sunglass, Sunglass, Laugh, Laugh, Blinking];
}
