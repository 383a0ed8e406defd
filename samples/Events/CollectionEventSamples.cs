/*
 * Shows the collection event from its intro to its end, with as many items collected as the sample
 * needs. Nearly everything rests on Collect, which moves the calendar to the wanted theme, enters
 * the event, writes the count into the shared user state and joins the ranking when the count
 * allows it. The happening it returns goes to the popup, so Collect has to run before the popup
 * opens.
 */
using BrastelApi.Happenings;
using static Journeys.Rankings;

namespace Game.Events;

internal static class CollectionEventSamples
{
    private static PopupManager Popups => PopupManager.Instance!;

    [Sample("CollectionIntro", Scene = SceneNames.Home, Level = 6)]
    public static void Intro(Player robin) => Popups.ShowCollectionIntroPopup(Collect(robin, 0));

    [Sample("CollectionExplained", Scene = SceneNames.Home, Level = 6)]
    public static void Explained(Player robin) => CollectionInfoController.Open(Collect(robin, 0));

    [Sample("CollectionPrize", Scene = SceneNames.Home, Level = 6)]
    public static void Prize(Player robin)
    {
        // Tiers up to 27 count as paid, so the four items awarded next can bring a prize only for
        // what lies beyond.
        Collect(robin, 27);
        Collection.AwardCollectables(4);
    }

    [Sample("CollectionProgress", Scene = SceneNames.Home, Level = 6, Ready = 1.5f)]
    public static void Progress(Player robin) => Popups.ShowCollectionProgressPopup(Collect(robin, 62, CollectionTheme.Forest));

    [Sample("CollectionCompleted", Scene = SceneNames.Home, Level = 6)]
    public static void Completed(Player robin) => Popups.ShowCollectionCompletedPopup(Collect(robin, 180, CollectionTheme.Forest));

    [Sample("CollectionEnded", Scene = SceneNames.Home, Level = 6)]
    public static void Ended(Player robin) => Popups.ShowCollectionEndedPopup(Collect(robin, 9));

    /// <summary>
    /// Nine is below the 15 that Collect asks for, so no ranking has been joined.
    /// </summary>
    [Sample("CollectionBeforeRanking", Scene = SceneNames.Home, Level = 6)]
    public static void BeforeRanking(Player robin) => Popups.ShowCollectionProgressPopup(Collect(robin, 9));

    [Sample("CollectionRankingUnlocked", Scene = SceneNames.Home, Level = 6, Ready = 0.6f)]
    public static void Unlocked(Player robin)
    {
        // The lowest count with which Collect joins a ranking.
        Collect(robin, 15);
        Popups.ShowCollectionLeaderboardUnlockedPopup();
    }

    [Sample("CollectionRanking", Scene = SceneNames.Home, Level = 6, Ready = 1.5f)]
    public static void Ranking(Player robin)
    {
        Popups.ShowCollectionProgressPopup(Collect(robin, 62));
        // The popup has to be open already, as its list is looked up and refilled with made-up
        // players. Place 4 with a best of 72 scores 72 * 20 / 23 = 62, the same as the count
        // collected above.
        Find.First<CollectionLeaderboard>()!.Initialise(Collection.GetActiveEventContent<CollectionEventContent>()!, Crowd.Of(50, 4, 72), isOver: false);
    }

    [Sample("CollectionAlone", Scene = SceneNames.Home, Level = 6, Ready = 1.5f)]
    public static void Alone(Player robin) => Popups.ShowCollectionProgressPopup(Collect(robin, 62));

    [Sample("CollectionRankingEnded", Scene = SceneNames.Home, Level = 6, Ready = 1.6f)]
    public static void RankingEnded(Player robin) => Popups.ShowCollectionEndedPopup(Collect(robin, 204));

    [Sample("EventToasts", Scene = SceneNames.Home, Level = 6)]
    public static void Toasts(Player robin)
    {
        Collect(robin, 62);
        League.CommitValueToLeaderboards(312);
        // Gives the committed score a moment to arrive before the toasts read the standings.
        robin.Wait(0.1f);
        EventToasts.Collection();
        EventToasts.GlobalLeaderboard();
    }

    /// <summary>So many are collected, and their prizes paid. Themes take turns by the week.</summary>
    private static HappeningData Collect(Player robin, int count, CollectionTheme theme = CollectionTheme.Music)
    {
        robin.UntilEventsAreKnown();
        // Skips at most three weeks, one for each change of theme, and lets the game notice by
        // regaining focus. If the theme has not come by then, the code goes on with the one that
        // is active.
        for (var week = 0; week < 3 && Collection.GetActiveEventContent<CollectionEventContent>()!.Theme != theme; week++)
        {
            robin.Table.Skip(TimeSpan.FromDays(7));
            robin.Account.Focus(true);
            robin.Wait(0.2f);
        }

        // Fetched after the skipping, because a week later another happening is active.
        var happening = Collection.GetActiveHappening()!;
        Collection.EnterHappening(happening);
        var state = UserStateUtil.Data.CollectionUserState;
        state.ObtainedCollectables = count;
        // Comes after the count: the call is given nothing but the happening, so it must take the
        // progress from the state. Tiers already reached are thereby marked as paid.
        state.LastRewardTierCashedOut = Collection.GetPreviousCollectionTier(happening);
        // Looks at the theme asked for. Music with 9 stays out and with 15 or 62 joins; Forest
        // with 180 stays out too.
        if (theme != CollectionTheme.Forest && count >= 15)
        {
            Collection.JoinOrUpdateHappeningLeaderboard(happening, count);
            robin.Wait(0.1f);
        }

        return happening;
    }
}
