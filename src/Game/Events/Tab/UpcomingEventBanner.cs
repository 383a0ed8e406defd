using BrastelApi.Happenings;
using Game.Maps;

/// <summary>An event that is announced, with the time until it starts.</summary>
public sealed class UpcomingEventBanner : SceneComponent
{
    public required Panel Ground { get; init; }

    public required Picture Icon { get; init; }

    public required Text Title { get; init; }

    public required Countdown Countdown { get; init; }

    public void Initialise(HappeningData happening, EventConfigurationBase eventConfig)
    {
        Icon.Name = EventUtil.GetThumbIcon(eventConfig) ?? "";
        Ground.Fill = eventConfig is MapEventConfiguration map
            ? MapTheme.Of(map).Sky
            : RankingCardArt.Of(EventUtil.GetEventType(eventConfig)).Sky;
        EventUtil.ShowName(Title, eventConfig);
        Countdown.End = happening.StartTimeUtc;
    }

    protected override void Wake() => Countdown.Ended += () => QuintleHappeningsMethods.Get()?.RefreshAllHappeningsCaches();
}
