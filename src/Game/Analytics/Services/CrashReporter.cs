/*
 * Turns exceptions into reports on the Crashes channel. Note keeps a rolling window of lines, and
 * Record sends a failure together with them, limited in number and length and without repeats.
 */
using MorlenConnector;

namespace Game.Analytics;

/// <summary>Tells the service of failures, each with the last lines before it.</summary>
internal sealed class CrashReporter
{
    private const int KeptLines = 20;
    private const int MostReports = 20;
    private const int LongestText = 3000;

    private readonly Queue<string> lines = new();
    private readonly HashSet<string> reported = [];

    public string? UserId { get; set; }

    public void Note(string line)
    {
        lines.Enqueue(Cut(line));
        // The 21st line pushes out the first, so at most 20 remain.
        if (lines.Count > KeptLines)
        {
            lines.Dequeue();
        }
    }

    /// <summary>What fails in every frame is told once.</summary>
    public void Record(Exception exception)
    {
        var trace = Cut(exception.ToString());
        // The limit is tested first: after 20 different failures nothing more is stored or sent.
        // Add returns false for a known trace, and traces that differ only after 3000 characters
        // count as the same.
        if (reported.Count < MostReports && reported.Add(trace))
        {
            Reports.Current.Send(ReportChannel.Crashes, exception.GetType().Name, TrackVars.Create()
                .Add("userId", UserId)
                .Add("version", App.Current.Version)
                .Add("exception", trace)
                .Add("log", Cut(string.Join('\n', lines))));
        }
    }

    private static string Cut(string text) => text.Length > LongestText ? text[..LongestText] : text;
}
