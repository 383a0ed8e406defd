using BrastelApi.Happenings;

namespace Global;

/// <summary>
/// The match that is played now, or was played last, and what it belongs to. It is only ever replaced as a whole, so
/// its parts belong together. An event whose page is open has no match yet.
/// </summary>
public sealed record MatchInPlay(MatchReport? Report = null, EventConfigurationBase? Rules = null, HappeningData? Happening = null)
{
    /// <summary>The round of the journey that the match is played in. The player's progress may be past it already.</summary>
    public JourneysConfig? JourneyRound =>
        Rules is MapEventConfiguration map && Report?.JourneyRound is { } round ? map.RoundConfigurations.ElementAtOrDefault(round) : null;
}
