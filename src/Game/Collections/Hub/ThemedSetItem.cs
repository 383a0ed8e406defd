/*
 * Shows a themed set as a banner with sample tiles and opens the set's popup when clicked.
 * Initialise must run first, since OnClick passes on the set and happening stored there.
 */
using BrastelApi.Happenings;

/// <summary>The banner of a set, which opens its popup.</summary>
public sealed class ThemedSetItem : BaseBanner
{
    private ThemedUnlockableSet set = null!;
    private HappeningData? associatedHappening;

    public required Game.Collections.WideBanner Banner { get; init; }

    public required IReadOnlyList<RewardTileItem> Tiles { get; init; }

    /// <summary>Sets that can be won now come first.</summary>
    public int SortingIndex { get; private set; }

    public void Initialise(ThemedUnlockableSet themedSet, HappeningData? happening)
    {
        (set, associatedHappening) = (themedSet, happening);
        // A missing happening counts as not running. One second less turns an end at 00:00:00 on
        // the 5th into 23:59:59 on the 4th, the last full day.
        var end = happening?.IsRunning() == true ? happening.EndTimeUtc.AddSeconds(-1) : (DateTime?)null;
        SortingIndex = end == null ? 1 : 0;
        Banner.Show(set.CollectionBanner, set.NameTranslationPrefixKey, end);
        // Zip stops at the shorter list, so surplus tiles on either side are passed over.
        foreach (var (item, tile) in Tiles.Zip(set.AssociatedTiles))
        {
            item.Initialize(tile.GetContainer());
        }
    }

    public override void OnClick() => PopupManager.Instance?.ShowTileThemedSetPopup(set, associatedHappening);
}
