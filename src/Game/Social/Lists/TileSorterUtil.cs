/*
 * Orders the cards in a container by writing a place on each card's object, and ties a tutorial
 * hint to the result. SortItems gathers the cards, sorts them by several keys, numbers them and
 * looks at the one that came first. A challenge from another player there may start the hint
 * through PointAt; a player's card of another kind, or an empty container, ends it through
 * EndProfileHint.
 */
using System.Globalization;
using Backend;
using MorlenMultiplayer.RoundBased;
using static SortableItem;

namespace Global;

/// <summary>Puts the cards of a list in order: by kind, then those online, the most urgent, and by name.</summary>
public static class TileSorterUtil
{
    private const string ProfileHint = TutorialTerms.HINT_RIVALRIES_PROFILE;
    private const string ProfileHintContinued = TutorialTerms.HINT_RIVALRIES_PROFILE_CONTINUED;

    /// <summary>
    /// So far ahead that a card without a room sorts behind dated ones that are otherwise its
    /// equals.
    /// </summary>
    private static readonly DateTime AfterAllMatches = new(5000, 1, 1);

    /// <summary>When a match has ended or will time out, in local time.</summary>
    public static DateTime SortingTimeOf(QvRoom? room) => room?.GetStatus() switch
    {
        null => AfterAllMatches,
        RoundStatus.Finished or RoundStatus.Declined => room.GetFinishedTime(),
        _ => room.GetTimeoutTime(),
    };

    public static List<SortableItem> GetTileItemsAsList(SceneObject container) =>
        [.. container.Children.Select(child => child.Get<SortableItem>()).OfType<SortableItem>()];

    /// <summary>
    /// The lower number comes first. With a home order of [yourMove, challenge], yourMove gets 0 at
    /// home but 2 elsewhere. IndexOf gives -1 for a kind that the home order lacks; int.MaxValue
    /// puts it last instead of first.
    /// </summary>
    public static int GetIndexForSortType(SortType type, StartLocation location) =>
        location != StartLocation.HomeScreen ? (int)type
        : GameModel.getInstance().HomeViewLayout.MatchListSortOrder.IndexOf(type) is >= 0 and var place ? place
        : int.MaxValue;

    public static void SortItems(SceneObject? container, ScrollView? scrollArea, StartLocation location)
    {
        if (!container.Alive())
        {
            return;
        }

        if (container.Children.Count == 0)
        {
            EndProfileHint();
            return;
        }

        // Read once, so that all cards without a match time compare as equal.
        var now = Clock.Current.LocalNow;
        var culture = CultureInfo.GetCultureInfo(LocaleUtil.GetCultureCode(UserStateUtil.Data.Preferences.PlayerLocale));
        // False sorts before true, so vacant and offline cards go back, and a card that is no
        // IPlayerTile doesn't count as offline. Full ties keep the container's order, as this sort
        // is stable.
        var ordered = GetTileItemsAsList(container)
            .OrderBy(item => GetIndexForSortType(item.TileSortType, location))
            .ThenBy(item => item.IsVacant)
            .ThenBy(item => item is IPlayerTile { WasOnline: false })
            .ThenBy(item => (item as IPlayerTile)?.SortingDateTime ?? now)
            .ThenBy(item => (item as IPlayerTile)?.DisplayName ?? "", StringComparer.Create(culture, ignoreCase: false))
            .ToList();
        for (var place = 0; place < ordered.Count; place++)
        {
            ordered[place].Object.Place = place;
        }

        if (ordered is [IPlayerTile first, ..])
        {
            if (ordered[0].TileSortType != SortType.challenge)
            {
                EndProfileHint();
            }
            else if (MayPointAt(first))
            {
                PointAt(first, ordered, scrollArea);
            }
        }
    }

    private static void EndProfileHint()
    {
        if (TutorialManager.Instance.CurrentHandyHintRunning is ProfileHint or ProfileHintContinued)
        {
            TutorialManager.Instance.SetFastForwardCurrentHint();
        }
    }

    /// <summary>A challenge from somebody known, with nothing else going on at home.</summary>
    private static bool MayPointAt(IPlayerTile tile) =>
        !TutorialManager.Instance.IsHandyHintRunning
        && tile.StartLocation == StartLocation.HomeScreen
        && SaveDataManager.Instance.UserVersusInfos.ContainsKey(tile.UserId)
        && !SlidesScript.IsSlideOpen
        && HomeScreen.getInstance() is { IsReadyForPopups: true };

    private static void PointAt(IPlayerTile first, List<SortableItem> all, ScrollView? scrollArea)
    {
        // The first card stands at the start of the list, so that end is scrolled into view and
        // laid out anew before the hint is asked for.
        scrollArea?.NormalisedPosition = scrollArea.NormalisedPosition with { X = 0 };
        scrollArea?.Content.Get<Layout>()?.Apply();
        // An earlier sort may have tagged another card; clearing those leaves the tag on one
        // avatar of this list.
        foreach (var tile in all.OfType<IPlayerTile>().Where(tile => tile.AvatarObject.Tag == TutorialTerms.TAG_AREA_OPPONENT_PROFILE))
        {
            tile.AvatarObject.Tag = "";
        }

        first.AvatarObject.Tag = TutorialTerms.TAG_AREA_OPPONENT_PROFILE;
        TutorialManager.Instance.UpdateHandyHint(ProfileHint, 1, modifierSetsValueDirectly: false, checkShow: true, UserStateUtil.Data);
        TutorialManager.Instance.CheckShowHandyHint(ProfileHintContinued, UserStateUtil.Data);
    }
}
