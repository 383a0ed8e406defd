/*
 * Pairs a key with its value as text, where null stays null, and a dataValid mark that is true
 * until a check says otherwise.
 */
namespace Kov.Core.Tracking;

/// <summary>One value of a tracking event, as text.</summary>
public sealed class TrackedVariable
{
    public TrackedVariable()
    {
    }

    public TrackedVariable(string key, object? value) =>
        (this.key, this.value) = (key, value == null ? null : Game.Analytics.EventData.TextOf(value));

    public string key { get; set; } = "";

    public string? value { get; set; }

    public bool dataValid { get; set; } = true;
}
