/*
 * Fills one row of the announced events and counts down to the start; when the time is up, the
 * handler set in Wake refreshes all happenings caches, and EventsView rebuilds its list in answer.
 */
using BrastelApi.Happenings;

/// <summary>An event that is announced, with the time until it starts.</summary>
public sealed class UpcomingEventBanner : SceneComponent
{
    public required Panel Ground { get; init; }

    public required Picture Icon { get; init; }

    public required Text Title { get; init; }

    public required Countdown Countdown { get; init; }

    public void Initialise(HappeningData happening, EventConfigurationBase eventConfig)
    {
        // An event without a known kind keeps the template's icon and ground, yet still shows its
        // name and time.
        if (EventKinds.Of(eventConfig) is { } kind)
        {
            (Icon.Name, Ground.Fill) = (kind.PictureOf(eventConfig), kind.SkyOf(eventConfig));
        }

        EventUtil.ShowName(Title, eventConfig);
        Countdown.End = happening.StartTimeUtc;
    }

    protected override void Wake() => Countdown.Ended += () => QuintleHappeningsMethods.Get()?.RefreshAllHappeningsCaches();
}
