/*
 * Collects variables through chained Add calls until Request.TrackVars copies them into a
 * request's tracks.
 */
using System.Globalization;

namespace MorlenConnector;

/// <summary>Tracking variables with unique keys, in the order in which they were added.</summary>
public sealed class TrackVars
{
    private readonly OrderedDictionary<string, string?> map = [];

    /// <summary>
    /// A live view of the map, not a copy.
    /// </summary>
    public IReadOnlyDictionary<string, string?> BackingMap => map;

    public static TrackVars Create() => new();

    public TrackVars Add(string key, string? value)
    {
        // A key added twice throws ArgumentException, unlike a request's own TrackVar, where the
        // later value wins.
        map.Add(key, value);
        return this;
    }

    /// <summary>
    /// Gives "True" or "False", with a capital letter.
    /// </summary>
    public TrackVars Add(string key, bool value) => Add(key, value.ToString());

    public TrackVars Add(string key, decimal value) => Add(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// The invariant culture keeps 1.5 as "1.5" on devices that would write a decimal comma.
    /// </summary>
    public TrackVars Add(string key, double value) => Add(key, value.ToString(CultureInfo.InvariantCulture));

    public TrackVars Add(string key, int value) => Add(key, value.ToString(CultureInfo.InvariantCulture));

    public TrackVars Add(string key, long value) => Add(key, value.ToString(CultureInfo.InvariantCulture));
}
