namespace Kerbstorm;

static class Ranking
{
    /// <summary>The highest first. Equals keep their order, and nothing is allocated: it runs in every frame.</summary>
    public static void Sort<T>(List<T> list, Func<T, float> score)
    {
        for (int i = 1; i < list.Count; i++)
            for (int k = i; k > 0 && score(list[k]) > score(list[k - 1]); k--)
                (list[k], list[k - 1]) = (list[k - 1], list[k]);
    }
}
