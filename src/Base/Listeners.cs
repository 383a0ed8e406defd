/*
 * Splits an event into its single listeners and calls them one after another in the order they
 * subscribed. Each overload of Raise only packs its arguments for the one loop in Each.
 */
namespace Base;

/// <summary>Raises events so that a listener that fails is logged and keeps no other from hearing.</summary>
public static class Listeners
{
    public static void Raise(this Action? listeners, string place) =>
        Each(listeners, place, 0, static (listener, _) => listener());

    public static void Raise<T>(this Action<T>? listeners, string place, T value) =>
        Each(listeners, place, value, static (listener, value) => listener(value));

    /// <summary>
    /// Both values travel as one tuple, since Each passes on a single value.
    /// </summary>
    public static void Raise<T1, T2>(this Action<T1, T2>? listeners, string place, T1 one, T2 two) =>
        Each(listeners, place, (one, two), static (listener, both) => listener(both.one, both.two));

    private static void Each<TListener, TValue>(TListener? listeners, string place, TValue value, Action<TListener, TValue> call)
        where TListener : Delegate
    {
        // A null event yields no listeners, so raising it does nothing.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            // The try sits inside the loop: when the second of three listeners throws, the third
            // is still called.
            try
            {
                call(listener, value);
            }
            catch (Exception error)
            {
                Log.Exception(place, error);
            }
        }
    }
}
