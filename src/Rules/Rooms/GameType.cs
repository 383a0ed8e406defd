/*
 * Wraps the name of a room's rules; as a record, two with the same Identifier are equal.
 */
namespace MorlenMultiplayer;

/// <summary>Which rules a room follows.</summary>
public sealed record GameType(string Identifier)
{
    public const string RoundBased = "round_based";
    public const string Recorded = "recorded_round_based";
    public const string Event = "event_multiplayer";
    public const string Happening = "happenings";
    public const string League = "leagues";
}
