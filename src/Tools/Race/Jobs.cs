using System.Diagnostics;
using System.Text.Json;

namespace Tools;

/// <summary>The engine is one world for a process, so races side by side need several: each runs the same command, and does its share.</summary>
static class Jobs
{
    const int Most = 64;

    public static readonly JsonSerializerOptions Json = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    /// <summary>Does the work for each number below the count, in as many processes as <c>--jobs</c> says.</summary>
    /// <returns>In the order of the numbers. In a process that only does a share it does not return.</returns>
    public static List<T> Run<T>(Arguments arguments, int count, Func<int, T> work)
    {
        int jobs = Math.Min(arguments.Whole("jobs", 1, Most) ?? 1, count);
        var numbers = Enumerable.Range(0, count);
        if (arguments.Whole("share", 0, jobs - 1) is { } share)
        {
            Console.WriteLine(JsonSerializer.Serialize(numbers.Where(number => number % jobs == share).Select(work), Json));
            Environment.Exit(0);
        }
        if (jobs == 1)
            return [.. numbers.Select(work)];
        var shares = Task.WhenAll(Enumerable.Range(0, jobs).Select(Ask<T>)).GetAwaiter().GetResult();
        return [.. numbers.Select(number => shares[number % jobs][number / jobs])];
    }

    static async Task<List<T>> Ask<T>(int share)
    {
        string[] given = Environment.GetCommandLineArgs();
        string[] words = [typeof(Jobs).Assembly.Location, given[1], "--share", $"{share}", .. given[2..]];
        using var child = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true })!;
        string text = await child.StandardOutput.ReadToEndAsync().ConfigureAwait(false);
        await child.WaitForExitAsync().ConfigureAwait(false);
        if (child.ExitCode != 0)
            throw new InvalidOperationException($"Job {share + 1} failed.");
        return JsonSerializer.Deserialize<List<T>>(text, Json)!;
    }
}
