using Base;

namespace Service.Files;

/// <summary>
/// A file of data that people edit while the service runs. A bad one is refused with its place and reason, and the last
/// good one stays in force, also after a restart.
/// </summary>
public sealed class ContentFile<T>
{
    private const double SecondsBetweenLooks = 1;

    private readonly string path;
    private readonly string lastGoodPath;
    private readonly Func<string, T> read;
    private readonly Lock looking = new();

    private FileStamp stamp;
    private double looked;
    private T current;

    /// <param name="path">The file to read.</param>
    /// <param name="lastGoodFolder">Where a copy of the last good text is kept.</param>
    /// <param name="read">Makes the content from the text, or throws a <see cref="BadContentException"/>.</param>
    /// <param name="none">What counts while there was never a good file; without it, there must be one.</param>
    public ContentFile(string path, string lastGoodFolder, Func<string, T> read, Func<T>? none = null)
    {
        this.path = path;
        this.read = read;
        lastGoodPath = Path.Combine(lastGoodFolder, Path.GetFileName(path));
        stamp = FileStamp.Of(path);
        looked = Clock.Current.RealTime;
        if (!TryRead(path, out current!) && !(File.Exists(lastGoodPath) && TryRead(lastGoodPath, out current!)))
        {
            current = none != null ? none() : throw new IOException($"The service can't start without a good '{path}'.");
        }
    }

    /// <summary>How often the content has changed.</summary>
    public int Version { get; private set; }

    public T Current
    {
        get
        {
            lock (looking)
            {
                if (Clock.Current.RealTime - looked >= SecondsBetweenLooks)
                {
                    looked = Clock.Current.RealTime;
                    LookAgain();
                }

                return current;
            }
        }
    }

    private void LookAgain()
    {
        var now = FileStamp.Of(path);
        if (now != stamp)
        {
            stamp = now;
            if (TryRead(path, out var changed))
            {
                current = changed;
                Version++;
            }
        }
    }

    private bool TryRead(string from, out T content)
    {
        try
        {
            var text = File.ReadAllText(from);
            content = read(text);
            if (from == path)
            {
                Keep(text);
            }

            return true;
        }
        catch (BadContentException bad)
        {
            Log.Error($"[Service] {from}({bad.Line}): {bad.Message}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Service] {from}: {error.Message}");
        }

        content = default!;
        return false;
    }

    private void Keep(string text)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(lastGoodPath)!);
            File.WriteAllText(lastGoodPath + ".new", text);
            BusyFile.Insist(() => File.Move(lastGoodPath + ".new", lastGoodPath, overwrite: true));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Service] No copy of {path} can be kept: {error.Message}");
        }
    }
}
