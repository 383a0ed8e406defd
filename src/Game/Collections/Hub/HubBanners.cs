/*
 * Fills the row once from two sources: themed sets still to be completed, then previews of
 * journeys. Both are lazy iterators that make an item only after its checks pass.
 * SpawnThemedSetBanners adds pages without removing earlier ones, so it is meant to be called
 * once.
 */
namespace Game.Collections;

/// <summary>The hub's row of sets that can be won, and of journeys that are near. Without any it takes no room.</summary>
public sealed class HubBanners : SceneComponent
{
    public required Func<ThemedSetItem> MakeSetItem { get; init; }

    public required Func<JourneysPreviewItem> MakePreviewItem { get; init; }

    public required PageView Scroll { get; init; }

    public void SpawnThemedSetBanners()
    {
        // Each set item is initialised before it is yielded, so its SortingIndex is ready for the
        // sorting.
        List<BaseBanner> banners = [.. Sets().OrderBy(item => item.SortingIndex), .. Previews()];
        Scroll.Pages.Add(banners.Select(banner => banner.Object));
        Object.Active = banners.Count > 0;
        // A single banner has no neighbours to scroll to, so the view takes the whole width.
        if (banners.Count == 1)
        {
            Scroll.Box.CopyFrom(Box.Fill);
        }
    }

    private IEnumerable<ThemedSetItem> Sets()
    {
        foreach (var (set, happening) in RewardUtil.GetThemedSetWithAssociatedHappenings(activeEventsOnly: false))
        {
            // An event-driven set needs a happening to be shown; any other set appears without one
            // too.
            if (!TileRewardUtil.IsThemedSetCompleted(set) && (happening != null || !set.IsEventDriven))
            {
                var item = MakeSetItem();
                item.Initialise(set, happening);
                yield return item;
            }
        }
    }

    private IEnumerable<JourneysPreviewItem> Previews()
    {
        var (journeys, now) = (JourneysMatchEventMethods.Get(), Clock.Current.UtcNow);
        foreach (var happening in journeys.GetAvailableHappenings())
        {
            // The days until the start turn negative once a journey runs, so it stays listed until
            // its end. With a lead of 3 days, a start in 2.5 days passes, one in 4 does not, and
            // one begun yesterday counts as -1 and passes.
            if (journeys.GetEventContent<MapEventConfiguration>(happening) is { PreviewBannerEnabled: true } map
                && !journeys.IsCompleted(happening)
                && (happening.StartTimeUtc - now).TotalDays <= map.PreviewBannerLeadTimeInDays
                && now <= happening.EndTimeUtc)
            {
                var item = MakePreviewItem();
                item.Initialise(happening, map);
                yield return item;
            }
        }
    }
}
