using Kov.Core.Utils;

namespace MorlenConnector;

/// <summary>A value that every request carries, read when the request is queued.</summary>
public sealed class GlobalTrackVar(string key, Func<object?> getter)
{
    public GlobalTrackVar(string key, object? value) : this(key, () => value)
    {
    }

    public string Key => key;

    public object? Value
    {
        get
        {
            try
            {
                return getter();
            }
            catch (Exception error)
            {
                CoreLogger.LogError(error.ToString());
                return null;
            }
        }
    }
}
