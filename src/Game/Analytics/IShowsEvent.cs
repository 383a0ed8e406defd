using BrastelApi.Happenings;

namespace Game.Analytics;

/// <summary>An event's own page, or the popup of its end: what happens there is reported with that event's values.</summary>
public interface IShowsEvent
{
    HappeningData? Happening { get; }

    EventConfigurationBase? EventConfig { get; }
}
