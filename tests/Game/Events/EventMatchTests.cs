/*
 * Plays matches that belong to an event on a real match table and checks what the event books,
 * also when the game is killed or the event ends in between. Choose sets the event for the next
 * match, and Begin chooses, starts it and waits for the player's turn. After a kill the tests
 * await the events, choose again and continue the saved match by the event's id. One table with
 * its game is made for each test and disposed of afterwards.
 */
using BrastelApi.Happenings;
using Engine;
using Game.Tests.Match;
using Global;
using MatchMain;
using static Game.Tests.Events.EventGame;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Events;

public sealed class EventMatchTests : IDisposable
{
    private readonly MatchTable table = new(game: StartWithEvents());

    private static LeaderboardMatchEventMethods Rankings => LeaderboardMatchEventMethods.Get();

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_match_that_ends_twice_because_of_a_kill_counts_once_and_shows_the_events_total()
    {
        var week = Rankings.Active(QVEventType.Totaliser);
        // The week starts with 1000 points, so the total shown at the end can be told apart from
        // the match's own score.
        Rankings.SubmitScoreToLeaderboardEvent(week, 1000, null);
        Begin(Rankings, week);
        table.Play();
        table.UntilMyTurn();
        var points = Report.TotalScore1;
        // Books the result without going through the end of the match, so the kill below finds it
        // counted while the match itself is still there to be continued.
        new MatchBooking(Board, Report, room: null).Book();

        table.KillAndRestart();
        table.Game.Player.AwaitEvents();
        // The restarted game gets its event set again before the match is continued, just as Begin
        // does before a new one.
        Choose(Rankings, week);
        Matches.ContinueEvent(week.Id!, StartLocation.HomeScreen, StartState.Continue);
        table.Until(() => IsOver);
        table.Wait(3);

        // One round and 1000 + points: had the second ending been booked too, there would be two
        // rounds and 1000 + 2 * points.
        Assert.Equal(1, Rankings.GetCreateLeaderboardEventUserState(week, false).RoundsCompleted);
        Assert.Equal(1000 + points, HappeningRoomMethods.GetMyScore(Rankings.GetHappeningRoom(week)));
        Assert.Equal($"{1000 + points}", Find.All<NewOutroScreenLeaderboards>().Single().Standing.Content);
    }

    [Fact]
    public void A_round_is_won_when_its_target_is_reached_though_the_game_is_killed_before_that_shows()
    {
        var journeys = JourneysMatchEventMethods.Get();
        var journey = journeys.Active(QVEventType.Journey);
        Begin(journeys, journey);
        while (Board.GetDisplayScore(1, includeBonus: true) < Board.scoreTarget)
        {
            table.UntilMyTurn();
            table.Play();
        }

        // Proves that lines are still unplayed, so the match can be over only because the target
        // was reached.
        Assert.InRange(Report.RoundData1.Count, 1, Board.scoreLines1.Count - 1);
        table.KillAndRestart();
        table.Game.Player.AwaitEvents();
        Choose(journeys, journey);
        Matches.ContinueEvent(journey.Id!, StartLocation.HomeScreen, StartState.Continue);
        // Also stops at the player's turn, so a match that wrongly goes on fails at the assertion
        // below and not by running out of time.
        table.Until(() => IsOver || IsMyTurn);

        Assert.True(IsOver);
        Assert.Equal(1, journeys.GetCreateJourneysProgressUserState(journey, false).RoundsCompleted);
    }

    [Fact]
    public void A_match_that_outlasts_its_event_still_counts()
    {
        var cup = Rankings.Active(QVEventType.Highscore);
        table.Game.Table.Join("Kim", Veteran).AwaitEvents();
        // Kim was entered by AwaitEvents, so these 900 points are hers. They are why the player
        // ends in second place.
        Rankings.SubmitScoreToLeaderboardEvent(cup, 900, null);
        table.Game.Steps(3);
        // Moves the clock to one minute before the cup's end. The match begins in time, and the
        // three minutes below carry it two minutes past the end.
        table.Game.Table.Skip(cup.EndTimeUtc - table.Game.Clock.UtcNow - TimeSpan.FromMinutes(1));
        Begin(Rankings, cup);
        table.Play();
        table.UntilMyTurn();
        table.Game.ComeBack(TimeSpan.FromMinutes(3));
        MatchTable.Screen.GameOver();
        table.Wait(3);

        Assert.Equal(Report.TotalScore1, HappeningRoomMethods.GetMyScore(Rankings.GetHappeningRoom(cup)));
        Assert.Equal(2, HappeningRoomMethods.GetMyPosition(Rankings.GetHappeningRoom(cup)));
        Assert.Empty(table.Errors);
    }

    [Theory]
    [InlineData(0, "Ranking")]
    [InlineData(100_000, "Home")]
    public void The_way_home_says_that_it_leads_to_the_events_page_unless_a_new_level_comes_first(int experience, string label)
    {
        Begin(Rankings, Rankings.Active(QVEventType.Highscore));
        table.Play();
        table.UntilMyTurn();
        // The experience has to wait among the rewards before the match ends, as the label depends
        // on it: 0 brings no new level and leads to the ranking, 100,000 brings one and leads
        // home.
        Data.UnclaimedMatchRewards.Add(new EventReward(EventCurrencies.XP, experience));
        MatchTable.Screen.GameOver();
        table.Wait(3);

        Assert.Equal(label, Find.All<NewOutroScreenLeaderboards>().Single().HomeButton.Text.Content);
    }

    [Fact]
    public void Things_to_collect_are_laid_out_once_and_a_bought_swap_adds_more_while_there_is_room()
    {
        table.StartBotMatch();
        // A bot match gets nothing to collect; the match type is changed below on the same report
        // so that LayOut has something to do.
        Assert.All(Report.BoardRows!, row => Assert.Equal(0, row.Collectibles!.Sum()));

        Report.MatchType = MatchType.standAloneOnline;
        Collectibles.LayOut(Report);
        Report.BoardRows![0].Collectibles![0] = 1;
        Collectibles.LayOut(Report);
        // The second LayOut must leave the rows as they are. If it laid out again, the sums would
        // grow beyond 1, 1, 1, 1 and 2.
        Assert.Equal([1, 1, 1, 1, 2], Report.BoardRows.Select(row => row.Collectibles!.Sum()));

        for (var swap = 0; swap < 30; swap++)
        {
            Collectibles.AddNewCollectible(Board);
        }

        // After 30 swaps each place holds at least one and none more than 2, so swaps fill empty
        // places and stop adding when there is no room.
        Assert.All(Board.scoreLines1.SelectMany(line => line.collectibles), amount => Assert.InRange(amount, 1, 2));
    }

    private static void Choose(MatchEventMethods kind, HappeningData happening) =>
        Matches.SetEvent(kind.GetEventContent<EventConfigurationBase>(happening), happening);

    /// <summary>
    /// Waits until the player may move, because tests play or end the match right after this.
    /// </summary>
    private void Begin(MatchEventMethods kind, HappeningData happening)
    {
        Choose(kind, happening);
        Matches.EventClicked(StartLocation.HomeScreen, StartState.Regular);
        table.UntilMyTurn();
    }
}
