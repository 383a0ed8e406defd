/*
 * Keeps the latest log lines in memory so that the console can show them on demand. Begin hooks
 * Add to the world's log, Add stamps each line with the time and drops the oldest one past the
 * limit, and Read copies the queue into entries. Add and Read lock the same queue, so logging from
 * another thread can't disturb a copy.
 */
using System.Text.RegularExpressions;

namespace Game.Testers;

/// <summary>The latest lines of the log with their times, for the panel's console.</summary>
internal sealed partial class Journal
{
    private const int Kept = 1000;

    private readonly Queue<(DateTime Utc, LogLine Line)> lines = new();
    private readonly Clock clock = Clock.Current;

    public static Journal Current => World.Current.Get<Journal>();

    /// <summary>How many lines there have been.</summary>
    public int Count { get; private set; }

    public void Begin()
    {
        var log = World.Current.Get<Log>();
        // Removing the handler first keeps a second Begin from storing each line twice.
        log.Written -= Add;
        log.Written += Add;
    }

    public List<Entry> Read()
    {
        lock (lines)
        {
            // The level's number becomes the entry's kind, which EntryList uses as an index into
            // the console's three signs. Colour marks are cut out: "<color=red>Hi</color>" reads
            // "Hi".
            return [.. lines.Select(kept => new Entry(kept.Utc, (int)kept.Line.Level, ColourMarks().Replace(kept.Line.Text, "")))];
        }
    }

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourMarks();

    private void Add(LogLine line)
    {
        lock (lines)
        {
            Count++;
            lines.Enqueue((clock.UtcNow, line));
            if (lines.Count > Kept)
            {
                lines.Dequeue();
            }
        }
    }
}
