using System.Diagnostics;

namespace Bench;

/// <summary>An area's work in a process of its own, so that everything which a player waits for is in the time.</summary>
internal static class FreshGame
{
    private const string Option = "BENCH_GAME";

    /// <summary>What the process was asked for; null in the one that the user started.</summary>
    public static string[]? Options => Environment.GetEnvironmentVariable(Option)?.Split('\n');

    /// <returns>The lines that the area yields there.</returns>
    public static string[] Run(string area, string[] options, bool isSeen = true)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
        {
            start.ArgumentList.Add(typeof(FreshGame).Assembly.Location);
        }

        start.ArgumentList.Add(area);
        start.Environment[Option] = string.Join('\n', options);
        if (!isSeen)
        {
            start.Environment["SDL_VIDEO_DRIVER"] = "dummy";
        }

        using var game = Process.Start(start)!;
        var lines = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        Environment.ExitCode |= game.ExitCode;
        return lines.Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }
}
