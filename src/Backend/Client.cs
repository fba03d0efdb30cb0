using System.Runtime.CompilerServices;

namespace Backend;

/// <summary>
/// A device's connection to the world. Calls return at once. They are carried out and answered in the order of sending when
/// the main loop calls <see cref="Pump"/>, never inside the call that asked, each with exactly one of its two callbacks.
/// </summary>
public sealed partial class Client(World world)
{
    readonly Queue<(DateTime Due, Action Answer)> waiting = [];
    string? player;

    /// <summary>Two-letter code in small letters. New accounts are from here.</summary>
    public string Country { get; set; } = "us";

    /// <summary>True from a successful login until the end of the process or of the account.</summary>
    public bool IsLoggedIn => player != null;

    /// <summary>Errors of callbacks. They stop neither the others nor the pump.</summary>
    public Action<Exception> Trouble { get; set; } = Console.Error.WriteLine;

    /// <summary>Hands over all answers that are due. What they ask for in turn is answered by the next pump.</summary>
    public void Pump()
    {
        for (int count = waiting.Count; count > 0 && waiting.Peek().Due <= world.Now; count--)
        {
            waiting.Dequeue().Answer();
            Notify();
        }
        Notify();
    }

    /// <summary>Every call fails.</summary>
    public bool Offline { get; set; }
    public TimeSpan Latency { get; set; }
    /// <summary>Kinds of calls that never get an answer.</summary>
    public HashSet<string> Silent { get; } = [];
    /// <summary>Each entry makes one call of this kind fail.</summary>
    public List<string> Failing { get; } = [];
    /// <summary>When set, it gets every call.</summary>
    public List<CallRecord>? Calls { get; set; }

    /// <summary>For the logged-in player.</summary>
    void Send<T>(Action<T>? done, Action<CallError>? failed, Func<string, T> work, object?[] arguments, [CallerMemberName] string kind = "") =>
        SendOpen(done, failed, () =>
        {
            if (!world.Knows(player))
                player = null;
            return work(player ?? throw new Refusal("Not logged in"));
        }, arguments, kind);

    void SendOpen<T>(Action<T>? done, Action<CallError>? failed, Func<T> work, object?[] arguments, [CallerMemberName] string kind = "")
    {
        Calls?.Add(new(kind, arguments));
        if (Silent.Contains(kind))
            return;
        bool fails = Failing.Remove(kind);
        // Without latency the clock has no say: were it set back, every answer would wait for it.
        waiting.Enqueue((Latency > TimeSpan.Zero ? world.Now + Latency : DateTime.MinValue, () =>
        {
            Action answer;
            try
            {
                if (Offline)
                    throw new Refusal("No connection");
                if (fails)
                    throw new Refusal("Failed");
                var result = world.Do(work);
                answer = () => done?.Invoke(result);
            }
            catch (Exception error)
            {
                if (error is not Refusal)
                    Trouble(error);
                answer = () => failed?.Invoke(new(error.Message));
            }
            Guarded(answer);
        }
        ));
    }

    void Guarded(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Trouble(error);
        }
    }
}
