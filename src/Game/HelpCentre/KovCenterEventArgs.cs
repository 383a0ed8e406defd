/*
 * Describes one interaction as screen, element and value, worked out once from the raw element and
 * the type. KovCenter makes these and hands them to its listeners.
 */
namespace KovCenterTool;

public enum KovCenterEventType
{
    KovCenterOpen = 0,
    KovCenterClose = 1,
    ToggleOn = 2,
    ToggleOff = 3,
    Interaction = 4,
    Search = 5,
}

public delegate void KovCenterEvent(object? sender, KovCenterEventArgs args);

/// <summary>Something that a player did in the help centre.</summary>
public sealed class KovCenterEventArgs(string element, KovCenterEventType type) : EventArgs
{
    public const string OpenValue = "open";
    public const string CloseValue = "close";

    public string Screen { get; } = KovCenter.Tag.ApplyEventFormatting();

    /// <summary>
    /// For a search the caller passes the query as the element. It moves to Value, and the element
    /// becomes the fixed word "search".
    /// </summary>
    public string Element { get; } = type == KovCenterEventType.Search ? "search" : element.ApplyEventFormatting();

    /// <summary>
    /// A close of "main" gives "close", and an interaction with it gives "open". A number outside
    /// the enum gives an empty value.
    /// </summary>
    public string Value { get; } = type switch
    {
        KovCenterEventType.KovCenterClose or KovCenterEventType.ToggleOff => CloseValue,
        KovCenterEventType.Search => element.ApplyEventFormatting(),
        _ => Enum.IsDefined(type) ? OpenValue : "",
    };

    public KovCenterEventType Type => type;

    public override string ToString() => $"Screen: {Screen} - Element: {Element} - Value: {Value} - Type: {Type}";
}
