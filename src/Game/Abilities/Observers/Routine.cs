namespace Kerbstorm;

/// <summary>An empty object that runs the sequences of things that are no part of the scene.</summary>
public class Routine : Component
{
    /// <summary>The caller destroys it when done.</summary>
    public static Routine GetRoutine() => Scenes.Current.Add(new SceneObject(nameof(Routine))).Attach(new Routine());

    /// <param name="tick">Every frame, with the time left.</param>
    public IEnumerator<Wait> CountdownRoutine(float time, Action<float> tick, Action? done)
    {
        while (time > 0)
        {
            time -= Time.Delta;
            tick(time);
            yield return Wait.Frame;
        }
        done?.Invoke();
    }

    public IEnumerator<Wait> LoopRoutine(Action? step, float period)
    {
        while (true)
        {
            yield return period;
            step?.Invoke();
        }
    }
}
