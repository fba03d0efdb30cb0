namespace Kerbstorm;

public static class MaskExtentions
{
    public static bool LayerInMask(this int mask, int layer) => (mask & 1 << layer) != 0;
}
