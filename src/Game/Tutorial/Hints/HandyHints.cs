/*
 * Turns a hint's name into the steps that show it, and answers whether the hint can or should come
 * now. SequenceOf looks first among the hints that open a popup of their own, then among those
 * where the guide points at something. HasItsTarget, IsSettled and IsOutOfPlace show nothing;
 * their answers let a caller hold a hint back or drop it. The steps wait on TutorialManager's
 * current requirement and its fast-forward flag, which decide when a hint ends.
 */
using MatchMain;
using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>What each hint shows, and where it doesn't belong.</summary>
internal static class HandyHints
{
    /// <summary>
    /// Each hint is built once and reused whenever its name comes up, so it must not carry anything
    /// over from one showing to the next. A plain PointingHint without a trigger waits for a click
    /// anywhere, one with a trigger for that press. The derived types serve hints whose text,
    /// preparation or later steps differ.
    /// </summary>
    public static IReadOnlyDictionary<string, PointingHint> Pointing { get; } = new Dictionary<string, PointingHint>
    {
        [HINT_CLAIM_REWARDS] = new("hint_unclaimed_rewards", TAG_AREA_REWARDS_TAB, TRIGGER_TAB_CLICKED),
        [HINT_CLAIM_EVENT_REWARDS] = new("hint_event_rewards", TAG_AREA_EVENTS_TAB, TRIGGER_TAB_CLICKED),
        [HINT_SHOP_GEMS] = new("hint_shop", TAG_AREA_SHOP_TAB, TRIGGER_TAB_CLICKED),
        [HINT_EDIT_PROFILE] = new("hint_edit_profile", TAG_AREA_HOME_PROFILE, TRIGGER_PROFILE_CLICKED),
        [HINT_UNLOCKED_TILES] = new ProfileMenuHint("hint_unlocked_tiles", TAG_AREA_COLLECTIONS_BUTTON, TRIGGER_COLLECTIONS_CLICKED),
        [HINT_NEW_RESULT] = new("hint_view_result", TAG_AREA_VIEW_RESULTS_BUTTON, TRIGGER_VIEW_RESULT_CLICKED),
        [HINT_QUINTLE_METER] = new("hint_quintle_meter", TAG_AREA_QUINTLE_GUIDE, TRIGGER_QUINTLE_GUIDE_CLICKED),
        [HINT_WILDCARD_BUTTON] = new("hint_wildcard_button", TAG_AREA_WILDCARD_BUTTON, TRIGGER_WILDCARD_BUTTON_CLICKED)
        {
            Bubble = NpcPosition.MiddleBottom,
            TargetComesLater = true,
        },
        [HINT_RIVALRIES_PROFILE_CONTINUED] = new("hint_rivalries", TAG_AREA_OPPONENT_PROFILE, TRIGGER_OPPONENT_STATS_CLICKED)
        {
            TargetComesLater = true,
        },
        [HINT_FIRST_CARD_PACK] = new("hint_card_pack", TAG_AREA_CARD_PACK, TRIGGER_CARD_PACK_OPENED) { TargetComesLater = true },
        [HINT_FIRST_TILE_UNLOCK] = new FirstTileHint(),
        [HINT_FULL_SWAPS] = new("hint_swaps_full", null) { Bubble = NpcPosition.Middle },
        [HINT_MORE_GAMES] = new("hint_more_games", TAG_AREA_MORE_GAMES) { Bubble = NpcPosition.Middle },
        [HINT_LEADERBOARD_TICKETS] = new TicketsHint { Bubble = NpcPosition.Middle },
        [HINT_RIVALRIES_PROFILE] = new RivalsHint { TargetComesLater = true },
        [HINT_VIEW_STATS] = new StatisticsHint(),
        [HINT_SHOP_DUST] = new CoinsHint(),
    };

    /// <summary>
    /// These names have no entry in Pointing, so HasItsTarget finds no target to miss and lets them
    /// begin.
    /// </summary>
    private static readonly Dictionary<string, Action<PopupManager>> InPopups = new()
    {
        [HINT_MAKE_WORDS] = popups => popups.ShowHintMakeWordsPopup(),
        [HINT_SUBMIT_WORDS] = popups => popups.ShowHintSubmitWordsPopup(),
        [HINT_MAKE_SWAPS] = popups => popups.ShowHintMakeSwapsPopup(),
        [HINT_QUINTLE] = popups => popups.ShowHintQuintlePopup(),
        [HINT_FIND_FRIEND] = popups => popups.ShowHintFindFriendPopup(),
        [HINT_TILES_HUB_ARRIVAL] = popups => popups.ShowAboutTilesPopup(),
    };

    /// <summary>Null when there is nothing to show.</summary>
    public static IEnumerable<Wait?>? SequenceOf(string hintName)
    {
        // The pattern takes in both shop hints before the gift box is asked about: either one is
        // dropped while the box's items are enabled, and other names don't reach that call.
        if (hintName is HINT_SHOP_GEMS or HINT_SHOP_DUST && ShopGiftboxController.GetShopItems() is { Enabled: true })
        {
            return null;
        }

        if (InPopups.TryGetValue(hintName, out var show))
        {
            return InPopup(show);
        }

        // An unknown name is logged and leaves hint null, so the caller gets null just as for a
        // hint that was dropped.
        if (!Pointing.TryGetValue(hintName, out var hint))
        {
            Log.Info("[TutorialManager]:<color=red> DisplayHint() switch returned default!</color>");
        }

        return hint?.Sequence();
    }

    /// <summary>A hint that has nothing to point at, or leads to a page that can't open now, keeps its turn for later.</summary>
    public static bool HasItsTarget(string hintName) =>
        Pointing.GetValueOrDefault(hintName)?.CanBegin != false && (ConnectionManager.HasConnection || !LeadsToStatistics(hintName));

    /// <summary>What it points at was claimed while the hint waited.</summary>
    public static bool IsSettled(string hintName) => hintName switch
    {
        HINT_CLAIM_REWARDS => RewardManager.Instance.TotalRewardsClaimable == 0,
        HINT_CLAIM_EVENT_REWARDS => !LeaderboardMatchEventMethods.Get().HasRewardHappening(out _),
        _ => false,
    };

    /// <summary>
    /// The first two checks hold for any name; the switch adds conditions for single hints. Without
    /// the road, the hint about unlocked tiles is out of place just at a level where a ranking
    /// event unlocks: if one unlocks at level 5, the hint is kept away at 5 and no longer at 6.
    /// </summary>
    public static bool IsOutOfPlace(string hintName, QvPrivateUserStateData data)
    {
        var usesRoad = GameData.Instance.UseProgressionRoad();
        return !MatchHints.IsWelcome(hintName) || GameShell.getInstance().LoadingMatchIntroScene || hintName switch
        {
            HINT_FIND_FRIEND or HINT_RIVALRIES_PROFILE or HINT_MORE_GAMES => !MatchController.IsUnlocked(),
            HINT_EDIT_PROFILE => usesRoad,
            HINT_UNLOCKED_TILES => !usesRoad && EventKinds.Rankings.Any(kind => data.CurrentLevel == EventController.GetUnlockLevel(kind.Type)),
            _ => false,
        };
    }

    /// <summary>
    /// HasItsTarget holds these back while there is no connection.
    /// </summary>
    private static bool LeadsToStatistics(string hintName) =>
        hintName is HINT_VIEW_STATS or HINT_RIVALRIES_PROFILE or HINT_RIVALRIES_PROFILE_CONTINUED;

    /// <summary>Unless the hint is allowed on popups, its own one ends it at once, and is a popup like any other.</summary>
    private static IEnumerable<Wait?> InPopup(Action<PopupManager> show)
    {
        // As an iterator, this runs nothing until its first step is asked for, so SequenceOf by
        // itself opens no popup.
        var (tutorial, popups) = (TutorialManager.Instance, PopupManager.Instance!);
        // The requirement is set before the popup opens, so that its dismissal counts for this
        // hint and conditions of an earlier step don't.
        tutorial.ClearAllConditionsAndSetRequirements(TRIGGER_POPUP_DISMISSED);
        show(popups);
        yield return Wait.Until(() => tutorial.Step.IsMet || tutorial.FastForwardsCurrentHint);
        // After a fast-forward without a dismissal the popup is still up and has to be closed
        // here.
        if (!tutorial.Step.IsMet)
        {
            popups.DismissPopup();
        }
    }
}
