namespace Kerbstorm;

public enum EmojiType { Laugh = 1, Sunglass = 2, Cry = 3, Annoyed = 4, Blinking = 5 }
