using System.Globalization;

namespace Base;

/// <summary>
/// Everything that would otherwise be a mutable static: one world is one running game.
/// The loop makes its world current, so that several games fit into one process.
/// </summary>
public sealed class World : IDisposable
{
    private static readonly AsyncLocal<World?> Running = new();

    private readonly Dictionary<Type, object> parts = [];
    private readonly List<IDisposable> disposables = [];

    /// <summary>The world of the game that runs on this thread, or of the one that started this work.</summary>
    public static World Current =>
        Running.Value ?? throw new InvalidOperationException("No world is current here.");

    public static bool HasCurrent => Running.Value != null;

    /// <summary>Makes this world current until another one is.</summary>
    public World Enter()
    {
        if (Running.Value != this)
        {
            Running.Value = this;

            // Players read what their language writes. All else is for machines, and the same on each, whatever its calendar.
            CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        }

        return this;
    }

    /// <summary>The one T of this world, made when first asked for.</summary>
    public T Get<T>() where T : class, new()
    {
        lock (parts)
        {
            if (!parts.TryGetValue(typeof(T), out var part))
            {
                parts[typeof(T)] = part = Keep(new T());
            }

            return (T)part;
        }
    }

    /// <summary>The one T of this world, or null when nobody has made or set it.</summary>
    public T? Find<T>() where T : class
    {
        lock (parts)
        {
            return (T?)parts.GetValueOrDefault(typeof(T));
        }
    }

    public void Set<T>(T part) where T : class
    {
        lock (parts)
        {
            parts[typeof(T)] = Keep(part);
        }
    }

    public void Remove<T>() where T : class
    {
        lock (parts)
        {
            parts.Remove(typeof(T));
        }
    }

    public void Dispose()
    {
        for (var i = disposables.Count - 1; i >= 0; i--)
        {
            disposables[i].Dispose();
        }

        disposables.Clear();
        parts.Clear();
        if (Running.Value == this)
        {
            Running.Value = null;
        }
    }

    private T Keep<T>(T part) where T : class
    {
        if (part is IDisposable disposable)
        {
            disposables.Add(disposable);
        }

        return part;
    }
}
