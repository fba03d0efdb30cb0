namespace Kerbstorm;

/// <summary>The pages of the gallery that show the reward screens.</summary>
static class RewardStudies
{
    [Pages]
    static void Define()
    {


    }

    static void Add(string name, Action<SceneObject> show) => Gallery.Add($"Study/{name}", show);
}
