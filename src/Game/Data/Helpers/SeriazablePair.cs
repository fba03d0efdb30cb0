namespace Kerbstorm;

public class SeriazablePair<TKey, TValue>
{
    public TKey key = default!;
    public TValue value = default!;

    public SeriazablePair() { }

    public SeriazablePair(TKey key, TValue value)
    {
        this.key = key;
        this.value = value;
    }
}
