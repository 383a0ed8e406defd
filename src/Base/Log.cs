namespace Base;

public enum LogLevel
{
    Information,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>The log of a game. Lines go to the standard error output and to whoever listens.</summary>
public sealed class Log
{
    private const int Kept = 500;

    private readonly Queue<LogLine> recent = new();

    /// <summary>Raised on the thread that writes.</summary>
    public event Action<LogLine>? Written;

    /// <summary>A failure that the game survives. Raised on the thread that caught it.</summary>
    public event Action<Exception>? Caught;

    /// <summary>Lines below this level are not printed, but kept and raised all the same.</summary>
    public LogLevel PrintFrom { get; set; } = LogLevel.Warning;

    public IReadOnlyList<LogLine> Recent
    {
        get
        {
            lock (recent)
            {
                return [.. recent];
            }
        }
    }

    /// <summary>The errors among the recent lines.</summary>
    public IEnumerable<string> Errors => Recent.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    /// <summary>How many lines there have been.</summary>
    public int Count { get; private set; }

    /// <summary>The lines after the first so many, as far as they are still kept.</summary>
    public IEnumerable<LogLine> Since(int count)
    {
        lock (recent)
        {
            return [.. recent.Skip(Math.Max(0, recent.Count - (Count - count)))];
        }
    }

    public static void Info(string text) => Write(LogLevel.Information, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>A name that leads nowhere. A player's game goes on quietly; tests and tools take it as an error.</summary>
    public static void Miss(string text) => Write(App.BatchMode ? LogLevel.Error : LogLevel.Information, text);

    /// <summary>Says where a failure happened that the game survives.</summary>
    public static void Exception(string place, Exception exception)
    {
        Write(LogLevel.Error, $"{place}: {exception}");
        if (World.HasCurrent)
        {
            World.Current.Get<Log>().Caught?.Invoke(exception);
        }
    }

    private static void Write(LogLevel level, string text)
    {
        if (World.HasCurrent)
        {
            World.Current.Get<Log>().Add(new LogLine(level, text));
        }
        else
        {
            Print(text);
        }
    }

    private static void Print(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // It goes to a file on a full disk. Whatever was reported must not grow worse by that.
        }
    }

    private void Add(LogLine line)
    {
        lock (recent)
        {
            Count++;
            recent.Enqueue(line);
            if (recent.Count > Kept)
            {
                recent.Dequeue();
            }
        }

        if (line.Level >= PrintFrom)
        {
            Print(line.Text);
        }

        Written?.Invoke(line);
    }
}
