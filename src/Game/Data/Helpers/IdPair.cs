namespace Kerbstorm;

public class IdPair<TKey, TValue>
{
    public TKey key = default!;
    public TValue value = default!;
}
