/*
 * Turns the text of a stored link into an action that opens its place in the game. Of splits the
 * text and chooses by its first part; the target is checked at once, so null tells the caller that
 * the link leads nowhere before anything opens. What depends on the moment, such as which event is
 * running, is looked up only when the action is run.
 */
namespace Game.Social;

/// <summary>The places in the game that a link can lead to.</summary>
internal static class AppLinkTargets
{
    /// <summary>What opens the place of a stored link, as "Slide/settings"; null while the link is not valid.</summary>
    public static Action? Of(string link)
    {
        // Splits into three pieces at most, so further slashes stay in the last: "Event/a/b/c"
        // gives "Event", "a" and "b/c". The modifier may be missing, but a text without any slash
        // is not valid.
        if (link.Split('/', 3) is not [var name, var target, .. var modifier])
        {
            return null;
        }

        return IncomingLinks.Named<DynamicLinkTypes>(name, StringComparison.Ordinal) switch
        {
            DynamicLinkTypes.Event => Event(target, modifier.FirstOrDefault() ?? ""),
            DynamicLinkTypes.Slide when IncomingLinks.Named<SlideType>(target) is { } page =>
                () => SlidesScript.getInstance().DisplaySlideFromType(page),
            DynamicLinkTypes.Tile => Tile(target),
            DynamicLinkTypes.TileFamily => TileFamily(target),
            _ => null,
        };
    }

    /// <summary>The theme has to be named, but takes no part in the choice.</summary>
    private static Action? Event(string target, string theme)
    {
        if (IncomingLinks.Named<QVEventType>(target) is not { } type || IncomingLinks.Named<JourneysTheme>(theme) == null)
        {
            Log.Info($"Couldn't parse event type or theme, target: {target}/{theme}");
            return null;
        }

        return () =>
        {
            var journeys = JourneysMatchEventMethods.Get();
            // With None, or while no event of this type is active, the action does nothing, though
            // the link counted as valid.
            if (type != QVEventType.None && journeys.GetActiveEventByEventType(type) is { } happening)
            {
                SlidesScript.getInstance().CloseSlidesAndOpenEvent(
                    happening, journeys.GetEventContent<MapEventConfiguration>(happening), "AppLink");
            }
        };
    }

    private static Action? Tile(string target)
    {
        var id = RewardTerms.GetFullRewardID(RewardTerms.TILEBACK_PREFIX, target);
        if (GameData.Instance.RewardTable.FindUnlockable(id) is not { } tile)
        {
            return null;
        }

        return () =>
        {
            Log.Info($"Try load tile popup: {target}");
            // A tile may belong to no themed set, and then the popup gets null for the happening.
            var set = TileRewardUtil.GetThemedSetFromUnlockable(id);
            PopupManager.Instance?.ShowTileAlbumPopup(tile, set == null ? null : RewardUtil.GetActiveHappeningAssociatedWithThemedSet(set));
        };
    }

    private static Action? TileFamily(string target)
    {
        // The set is found now and kept by the action; only its active happening is looked up on
        // opening.
        if (RewardUtil.GetThemedSet(RewardTerms.THEMED_SET_PREFIX + target) is not { } set)
        {
            return null;
        }

        return () =>
        {
            Log.Info($"Try load tile family: {target}");
            PopupManager.Instance?.ShowTileThemedSetPopup(set, RewardUtil.GetActiveHappeningAssociatedWithThemedSet(set));
        };
    }
}
