using Base;

namespace Service.Files;

/// <summary>
/// A file of data that people edit while the service runs. A bad one is refused with its place and reason, and the last
/// good one stays in force, also after a restart.
/// </summary>
public sealed class ContentFile<T>
{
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
        if (!TryRead(out current!))
        {
            current = File.Exists(lastGoodPath) ? read(File.ReadAllText(lastGoodPath))
                : none != null ? none()
                : throw new IOException($"The service can't start without a good '{path}'.");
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
                if (Clock.Current.RealTime - looked >= FileStamp.Patience)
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
            if (TryRead(out var changed))
            {
                current = changed;
                Version++;
            }
        }
    }

    private bool TryRead(out T content)
    {
        try
        {
            var text = File.ReadAllText(path);
            content = read(text);
            Directory.CreateDirectory(Path.GetDirectoryName(lastGoodPath)!);
            File.WriteAllText(lastGoodPath, text);
            return true;
        }
        catch (BadContentException bad)
        {
            Log.Error($"[Service] {path}({bad.Line}): {bad.Message}");
        }
        catch (IOException error)
        {
            Log.Error($"[Service] {path}: {error.Message}");
        }

        content = default!;
        return false;
    }
}
