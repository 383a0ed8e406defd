/*
 * Shows cups and the monthly league before joining, alone, in a crowd and after the end. Open,
 * Fill and Finish serve the cups, and FillLeague the league. Samples wait until the events are
 * known, since the active happening is read without a null check after that. Made-up standings are
 * put into a view that is already open, so the view has to be shown first and filled last.
 */
using BrastelApi.Happenings;
using static Journeys.Rankings;

namespace Game.Events;

internal static class RankingSamples
{
    [Sample("CupBeforeJoining", Scene = SceneNames.Home, Level = 7, Ready = 1.5f)]
    public static void BeforeJoining(Player robin) => Open(robin, QVEventType.Totaliser);

    /// <summary>
    /// Shows the running Highscore cup under other rules, read from the client properties, instead
    /// of those of the happening. They have to be set up before the slide gets them.
    /// </summary>
    [Sample("CupOnTheClock", Scene = SceneNames.Home, Level = 7, Ready = 1.5f)]
    public static void OnTheClock(Player robin)
    {
        robin.UntilEventsAreKnown();
        var rules = ClientProperties.Get("HourglassCup", new LeaderboardEventConfiguration());
        rules.SetUpForUseInGame();
        var cup = Cups.GetActiveEventByEventType(QVEventType.Highscore);
        HomeScreen.getInstance()!.ShowEvent(cup, rules, "Sample", fromHomeScreen: true, completedEvent: false);
    }

    /// <summary>
    /// The argument is evaluated first, so the cup is already open when the score comes in.
    /// </summary>
    [Sample("CupAlone", Scene = SceneNames.Home, Level = 7, Ready = 1.5f)]
    public static void Alone(Player robin) => robin.Score(Open(robin, QVEventType.Highscore), 312);

    [Sample("CupOfThree", Scene = SceneNames.Home, Level = 7, Ready = 1.5f)]
    public static void OfThree(Player robin) => Fill(robin, 3, myPlace: 2);

    [Sample("CupOfFifty", Scene = SceneNames.Home, Level = 7, Ready = 2.2f)]
    public static void OfFifty(Player robin) => Fill(robin, 50, myPlace: 11);

    [Sample("CupJustOver", Scene = SceneNames.Home, Level = 7, Ready = 1.5f)]
    public static void JustOver(Player robin)
    {
        robin.UntilEventsAreKnown();
        var cup = Cups.GetActiveEventByEventType(QVEventType.Highscore)!;
        // The score must be entered while the cup still runs; after the skip below it is over.
        robin.Score(cup, 312);
        // Five minutes past the end, whatever time is left on the cup. The focus that follows lets
        // the game notice the jump.
        robin.Table.Skip(HappeningsTimeUtil.TimeUntilEnds(cup) + TimeSpan.FromMinutes(5));
        robin.Account.Focus(true);
        robin.Tap("areaEventsTab");
        robin.Tap("Finished");
    }

    [Sample("CupWon", Scene = SceneNames.Home, Level = 7)]
    public static void Won(Player robin) => Finish(robin, QVEventType.Highscore, 2);

    [Sample("CupFinished", Scene = SceneNames.Home, Level = 7)]
    public static void Finished(Player robin) => Finish(robin, QVEventType.Totaliser, 14);

    /// <summary>
    /// Opens the reward popup directly with the first prize of the first leaderboard in the rules,
    /// without a score or a finished cup.
    /// </summary>
    [Sample("CupChest", Level = 7, Ready = 4.5f)]
    public static void Chest(Player robin)
    {
        robin.UntilEventsAreKnown();
        var cup = Cups.GetActiveEventByEventType(QVEventType.Highscore)!;
        PopupManager.Instance!.ShowLeaderboardRewardPopup(cup, Rules(cup).LeaderboardConfigs![0].Rewards);
    }

    [Sample("LeagueIntro", Scene = SceneNames.Home, Level = 4)]
    public static void LeagueIntro(Player robin)
    {
        robin.UntilEventsAreKnown();
        PopupManager.Instance!.ShowGlobalLeaderboardIntroPopup(League.GetActiveHappening()!);
    }

    [Sample("LeagueExplained", Scene = SceneNames.Home, Level = 4)]
    public static void LeagueExplained(Player robin)
    {
        // The explanation is reached from the intro by its own button, so the intro has to be open
        // first.
        LeagueIntro(robin);
        robin.Tap("Continue");
    }

    [Sample("LeagueBeforeJoining", Scene = SceneNames.Home, Level = 4)]
    public static void LeagueBeforeJoining(Player robin)
    {
        robin.UntilEventsAreKnown();
        // Calls the toast's click handler instead of tapping it, so the sample need not wait for
        // the toast to slide in.
        EventToasts.GlobalLeaderboard()!.OnClickHandler();
    }

    [Sample("LeagueAlone", Scene = SceneNames.Home, Level = 4)]
    public static void LeagueAlone(Player robin)
    {
        robin.UntilEventsAreKnown();
        League.CommitValueToLeaderboards(312);
        robin.Wait(0.1f);
        // Opens the league after the score is committed and has had a moment to arrive; otherwise
        // it would show the state before joining.
        LeagueBeforeJoining(robin);
    }

    [Sample("LeagueOfFifty", Scene = SceneNames.Home, Level = 4)]
    public static void LeagueOfFifty(Player robin)
    {
        LeagueBeforeJoining(robin);
        // Place 128 lies outside the 50 listed, so the player's own score comes from the formula:
        // 1,968,000 / 147 = 13,387.
        FillLeague(myPlace: 128);
    }

    [Sample("LeagueEnded", Scene = SceneNames.Home, Level = 4)]
    public static void LeagueEnded(Player robin)
    {
        robin.UntilEventsAreKnown();
        var month = League.GetActiveHappening()!;
        League.EnterHappening(month);
        // Must happen before the month is skipped, as the league owes a prize just for a month
        // that was played.
        League.CommitValueToLeaderboards(312);
        robin.Wait(0.1f);
        robin.Table.Skip(HappeningsTimeUtil.TimeUntilEnds(month) + TimeSpan.FromHours(1));
        robin.Account.Focus(true);
        // The popup is opened once the ended month is known to have a reward, not merely after the
        // clock has moved.
        robin.Until("the month owes its prizes", () => League.HasRewardHappening(out _));
        PopupManager.Instance!.ShowGlobalLeaderboardEndedPopup(month);
        FillLeague(myPlace: 31);
    }

    private static LeaderboardEventConfiguration Rules(HappeningData happening) => Cups.GetEventContent<LeaderboardEventConfiguration>(happening)!;

    /// <summary>
    /// Needs an open league view: Find.First gives null without one, and the call fails. The best
    /// score is 98,400, and the buckets come from the active league even when an ended month is
    /// shown.
    /// </summary>
    private static void FillLeague(int myPlace) => Find.First<GlobalLeaderboardView>()!
        .Populate(Crowd.Of(50, myPlace, 98_400), League.GetActiveEventContent<GlobalLeaderboardEventContent>()!.GlobalLeaderboardBuckets);

    /// <summary>
    /// Returns the happening it has opened, so that callers can score in it or change its state.
    /// </summary>
    private static HappeningData Open(Player robin, QVEventType type)
    {
        robin.UntilEventsAreKnown();
        var happening = Cups.GetActiveEventByEventType(type)!;
        HomeScreen.getInstance()!.ShowEvent(happening, Rules(happening), "Sample", fromHomeScreen: true, completedEvent: false);
        return happening;
    }

    private static void Fill(Player robin, int players, int myPlace)
    {
        var cup = Open(robin, QVEventType.Highscore);
        // Written before RefreshEntry, which is then called to bring the open slide in line with
        // the five rounds.
        Cups.GetCreateLeaderboardEventUserState(cup, false).RoundsCompleted = 5;
        Find.First<LeaderboardEventSlide>()!.RefreshEntry();
        robin.Wait(0.5f);
        // Goes in last, after the refresh has had half a second, so that the made-up list is what
        // stays on screen.
        Find.First<LeaderboardList>()!.DisplayLeaderboard(Crowd.Of(players, myPlace, 612));
    }

    /// <summary>
    /// Scores once so that the cup has a room to show, and then has the open popup display the
    /// given place. The place is therefore independent of the real standing: 2 for the cup won, 14
    /// for the other.
    /// </summary>
    private static void Finish(Player robin, QVEventType type, int place)
    {
        robin.UntilEventsAreKnown();
        var happening = Cups.GetActiveEventByEventType(type)!;
        robin.Score(happening, 312);
        PopupManager.Instance!.ShowLeaderboardFinishedPopup(happening, Cups.GetHappeningRoom(happening), Rules(happening));
        Find.First<LeaderboardFinishedPopup>()!.ShowPlace(place);
    }
}
