/*
 * Plays matches between simulated people who share one QuickTable, and checks the cases where a
 * room and a player's stored report could come to disagree. The constructor seats Robin, others
 * sit down through Duellist.Join, and Challenge, Accept, AwaitTurn and PlayRound move a match
 * along. Outcomes are read from the room list, from a player's Report or from the screen. Several
 * tests write into a report or a room directly, to bring about a state that ordinary play would
 * not leave behind.
 */
using BrastelApi;
using Game.Tests.Social;
using Global;
using Journeys;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Game.Tests.Match.Online;

/// <summary>The corners of matches between people; their main roads are journeys.</summary>
public sealed class RoomMatchTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so table and Robin start afresh
    /// and rooms do not leak from one test into the next.
    /// </summary>
    private readonly QuickTable table = new();
    private readonly Duellist robin;

    public RoomMatchTests() => robin = Duellist.Join(table, "Robin");

    public void Dispose() => table.Dispose();

    [Fact]
    public void Who_cannot_play_people_yet_declines_by_themselves()
    {
        table.OpenMatchesAtLevel2();
        var beginner = Duellist.Join(table, "Kim", new Prepared());
        robin.Challenge(beginner.Id);
        // Nothing is done on Kim's behalf after the challenge. The status can therefore only
        // change through Kim's own program answering, and Single also demands that no second room
        // came of it.
        robin.Player.Until("it is declined", () => robin.Rooms.GetAllCurrentRooms().Single().GetStatus() == RoundStatus.Declined);
    }

    [Fact]
    public void A_sixth_random_match_is_not_asked_for()
    {
        for (var i = 1; i <= 6; i++)
        {
            // Six requests meet a limit of five: the sixth must leave the count of unmatched rooms
            // at 5 and raise a message instead.
            robin.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
            robin.Player.Wait(0.3f);
        }

        Assert.Equal(5, robin.Rooms.GetAllCurrentUnmatchedRooms().Count);
        Assert.Equal(PopupTypes.GenericMessage, PopupManager.Instance!.CurrentPopupType);
    }

    [Fact]
    public void The_refusal_of_one_match_leaves_the_next_alone()
    {
        // The challenge goes to an id nobody at this table joined under, and the bot match starts
        // before the refusal is in. The late refusal must drop its own report only, so the bot's
        // report has to be the same object and the single active one afterwards.
        robin.Matches.SendChallenge(new UserIdParticipant(987654), StartLocation.SocialScreen, StartState.Regular);
        robin.Matches.StartBotMatch();
        var next = robin.Report;
        robin.AwaitTurn();
        Assert.Same(next, Assert.Single(GameModel.getInstance().activeMatchReports.Values));
        Assert.Equal(PopupTypes.GenericMessage, PopupManager.Instance!.CurrentPopupType);
    }

    [Fact]
    public void The_room_decides_the_board_and_a_full_tie_has_one_winner()
    {
        var kim = Duellist.Join(table, "Kim");
        EventController.getInstance().StandardPvpEventConfiguration.AmountOfTL = 0;
        robin.Challenge(kim.Id);
        kim.Accept();
        for (var round = 1; round <= 5; round++)
        {
            foreach (var player in new[] { robin, kim })
            {
                // The singleton on the next line is asked for right after this player's turn is
                // awaited, because both players go through the same call and it has to reach the
                // screen of the one whose turn it is.
                player.AwaitTurn();
                MatchScreen.getInstance().SkipThisRoundClicked();
            }
        }

        robin.AwaitResult();
        kim.AwaitResult();
        // Each side holds its own copy of the rows, so they are compared tile by tile. Equal rows
        // mean that both took the board from the room.
        Assert.Equal(robin.Report.BoardRows!.Select(row => row.TileTypes), kim.Report.BoardRows!.Select(row => row.TileTypes));
        // All rounds were skipped, so points cannot separate the two. Both reports must still name
        // the same winner, here Kim, who was invited.
        Assert.Equal((kim.Id, kim.Id), (robin.Report.WinnerId, kim.Report.WinnerId));
    }

    [Fact]
    public void A_round_that_was_saved_and_never_sent_is_sent_when_the_match_is_opened()
    {
        var kim = Duellist.Join(table, "Kim");
        robin.Challenge(kim.Id);
        robin.AwaitTurn();
        // Writing into the report directly stores the round without telling the room, as if the
        // program had ended between saving and sending. Rejoin then has to notice that the room
        // lacks it.
        robin.Report.RoundData1.Add(new RoundData { Word = "SUN", Row = 0, Score = 3, DrawnTileCount = 7 });
        robin.Rejoin();
        // The list patterns ask for exactly one invite holding exactly one round, so a round sent
        // twice would never satisfy the wait.
        kim.Player.Until("it arrives", () => kim.Rooms.GetAllReceivedInvites() is [var room] && room.TheirRounds() is [{ Word: "SUN" }]);
    }

    [Fact]
    public void News_that_come_while_another_match_opens_leave_the_waiting_one_as_it_was()
    {
        var (kim, eve) = (Duellist.Join(table, "Kim"), Duellist.Join(table, "Eve"));
        robin.Challenge(eve.Id);
        var other = robin.Report;
        eve.Accept();
        eve.PlayRound();
        // Eve's round must have reached Robin's room before he leaves, since it is the word that
        // could later land in the wrong report.
        robin.Player.Until("Eve's word is there", () => robin.Matches.GetCurrentRoom()!.TheirRounds().Count == 1);
        robin.GoHome();

        // Before the match, which therefore hears of the same refresh after this.
        var room = other.RoomId;
        // The handler switches to Eve's match in the middle of a refresh, while Robin waits for
        // Kim. The test on Report stops it from joining again once the switch has been made.
        robin.Rooms.OnRefresh += () =>
        {
            if (robin.IsWaiting && robin.Report != other)
            {
                robin.Matches.RejoinRoom(robin.Rooms.GetRoom(room)!, StartLocation.SocialScreen, StartState.Continue);
            }
        };
        robin.Challenge(kim.Id);
        // This reference is kept because Robin's Report points to Eve's match after the switch,
        // while the check at the end concerns Kim's.
        var waiting = robin.Report;
        robin.PlayRound();
        robin.Player.Until("Kim is awaited", () => robin.IsWaiting);
        robin.Rooms.Refresh();
        robin.Player.Until("the other match opens", () => robin.Report == other);
        robin.AwaitTurn();
        // Kim has played nothing. An entry here would be Eve's word, booked by the waiting match
        // because it read whichever room was current when the refresh reached it.
        Assert.Empty(waiting.RoundData2);
    }

    [Fact]
    public void A_stored_match_that_knows_a_word_which_nobody_has_played_is_rebuilt()
    {
        var kim = Duellist.Join(table, "Kim");
        robin.Challenge(kim.Id);
        kim.Accept();
        robin.PlayRound();
        robin.Player.Until("Kim is awaited", () => robin.IsWaiting);
        // The planted round claims that Kim has already played, which the room does not confirm.
        // On Rejoin the room has to win, or Robin would go on with a word that was never laid.
        robin.Report.RoundData2.Add(new RoundData { Word = "HOLSTER", Row = 4, Score = 33, DrawnTileCount = 7 });
        robin.Rejoin();
        kim.PlayRound();
        robin.AwaitTurn();
        // Each player is number 1 in their own report, so Kim's card 1 and Robin's card 2 describe
        // the same rounds. HOLSTER left in place would make them differ.
        Assert.Equal(kim.Card(1), robin.Card(2));
    }

    [Fact]
    public void Two_who_ask_each_other_for_a_rematch_at_the_same_moment_play_one()
    {
        var kim = Duellist.Join(table, "Kim");
        robin.Challenge(kim.Id);
        kim.Accept();
        robin.AwaitTurn();
        robin.GiveUp();
        robin.AwaitResult();
        kim.AwaitResult();
        Duellist[] both = [robin, kim];
        foreach (var one in both)
        {
            // Both buttons are pressed in one pass of the loop with no wait between the players,
            // so neither has been given time to hear of the other's request.
            var rematch = one.Player.Sees("OutroNewGame")!.Box.CanvasMiddle;
            one.Player.Stage.Input.Press(rematch);
            one.Player.Stage.Input.Release(rematch);
        }

        Array.ForEach(both, one => one.AwaitTurn());
        Array.ForEach(both, one => one.PlayRound());
        robin.AwaitTurn();
        // Equal room ids show that the two requests ended in one match, and the count of 1 that
        // Kim's round arrived in it.
        Assert.Equal((robin.Report.RoomId, 1), (kim.Report.RoomId, robin.Report.RoundData2.Count));
    }

    [Fact]
    public void The_score_with_an_opponent_counts_each_match_once_whoever_looks_first()
    {
        var kim = Duellist.Join(table, "Kim");
        for (var i = 0; i < 2; i++)
        {
            // Kim opens each match but never lays a word, while Robin plays one round. Both
            // matches are left hanging so that time alone decides them.
            robin.Challenge(kim.Id);
            kim.Accept();
            kim.AwaitTurn();
            kim.GoHome();
            robin.PlayRound();
            robin.Player.Until("Kim is awaited", () => robin.IsWaiting);
            robin.GoHome();
        }

        // Ten days let both matches run out, and the results below show Robin as the winner of
        // each.
        table.Skip(TimeSpan.FromDays(10));
        foreach (var (one, others) in new[] { (robin, kim), (kim, robin) })
        {
            one.Player.Wait(1);
            // Opening the statistics first gives them a chance to count the finished matches
            // before the outro does. A match counted in both places would push the score past the
            // expected number.
            SlidesScript.getInstance().ShowStats(new DisplayUser { ID = others.Id }, "Friends");
            one.Player.Wait(1);
            SlidesScript.getInstance().CloseAllSlides();
            for (var seen = 1; seen <= 2; seen++)
            {
                one.TapCard("RoomMatch", "See result");
                one.AwaitResult();
                // The score must rise by one per opened result, 1 : 0 and then 2 : 0 for Robin, 0
                // : 1 and then 0 : 2 for Kim, although Kim looks after Robin has already seen
                // both.
                one.Player.Until("it is counted", () => one.Player.Reads(one == robin ? $"{seen} : 0" : $"0 : {seen}"));
                one.Player.Tap("OutroHome");
                one.Player.UntilScene(SceneNames.Home);
            }
        }
    }

    [Fact]
    public void A_match_given_up_on_another_machine_is_lost_whatever_the_points()
    {
        var kim = Duellist.Join(table, "Kim");
        robin.Challenge(kim.Id);
        kim.Accept();
        robin.PlayRound();
        // Resigning on the room goes past Robin's own controller, so his program learns of it only
        // from the room, as it would from another device. He has played a round and Kim none, yet
        // Kim must win.
        robin.Matches.GetCurrentRoom()!.Resign();
        robin.AwaitResult();
        Assert.Equal((CompletionType.resignation, kim.Id), (robin.Report.CompletionType, robin.Report.WinnerId));
    }

    [Fact]
    public void An_invitation_to_a_rematch_that_cannot_be_read_closes_no_other_way()
    {
        var kim = Duellist.Join(table, "Kim");
        robin.Challenge(kim.Id);
        kim.Accept();
        robin.AwaitTurn();
        robin.GiveUp();
        robin.AwaitResult();
        kim.Challenge(robin.Id);
        robin.AwaitInvite();
        var invite = Assert.Single(robin.Player.Account.Root.Multiplayer.CurrentRefreshResult.ReceivedInvites);
        var room = new MutableRoom(invite.Room);
        // Emptied client parameters leave the invitation without the details of its match. It is
        // swapped in after AwaitInvite, so the outro already counts on a rematch being there.
        room.MutableGameState.GameMetadata = new CommonGameMetadata { ClientParameters = new DictionaryParameters([]) };
        invite.Room = room;
        robin.Player.Tap("OutroNewGame");
        // The failed attempt must end in a message that can be dismissed, with the way home still
        // working behind it.
        robin.Player.Tap("Continue");
        robin.Player.Tap("OutroHome");
        robin.Player.UntilScene(SceneNames.Home);
    }

    [Fact]
    public void Giving_up_before_anybody_has_come_leads_home_and_counts_for_nothing()
    {
        robin.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        robin.AwaitTurn();
        robin.Player.Tap("MenuButton");
        Assert.True(robin.Player.Reads("The match ends here"));
        robin.Player.Tap("Resign");
        robin.Player.UntilScene(SceneNames.Home);
        Assert.Empty(robin.Rooms.GetAllCurrentRooms());
        Assert.Empty(GameModel.getInstance().activeMatchReports);
        // Nobody had joined, so the resignation must not enter the dates that count towards the
        // daily limit.
        Assert.Empty(UserStateUtil.Data.ResignationDates);
    }

    [Fact]
    public void The_fifth_resignation_of_a_day_covers_the_random_match_for_as_long_as_it_says()
    {
        // The steps of 61 min 5 s spread the resignations out. From the first to the fifth pass 4
        // × 61:05 = 4 h 4 min 20 s, which leaves 19 h 55 min 40 s until the first is a day old:
        // hence 19 and 55 in the text below.
        for (var i = 1; i <= 5; i++)
        {
            Assert.False(PopupManager.Instance!.HasPopup);
            table.Skip(TimeSpan.FromMinutes(61, 5));
            robin.Matches.LogResignationNow();
        }

        robin.Player.Wait(0.5f);
        Assert.True(robin.Player.Reads(Engine.Texts.Get("resignations_over_limit_popup_body", 19, 55)));
        robin.Player.Tap("Continue");
        SlidesScript.getInstance().ShowCreateGame();
        robin.Player.Wait(1);
        Assert.False(robin.Player.IsOpen(robin.Player.Sees("AtYourPace")!));

        // Twenty hours are just more than the 19 h 55 min that were left, so the tap must now find
        // the random match open again.
        table.Skip(TimeSpan.FromHours(20));
        robin.Player.Tap("Suspended");
        Assert.True(robin.Player.IsOpen(robin.Player.Sees("AtYourPace")!));
    }

    [Fact]
    public void A_match_against_the_bot_in_a_room_is_rebuilt_with_the_same_words()
    {
        robin.Matches.StartRandomInstantMatch(StartLocation.CreateGameSlide, StartState.Random);
        robin.PlayRound();
        robin.AwaitTurn();
        var cards = (robin.Card(1), robin.Card(2));
        // With the local report gone, the match can only be put together again from its room, and
        // both cards, the bot's included, must come out as before.
        robin.Matches.DeleteActiveReport();
        robin.Matches.StartOrRejoinInstantMatch(StartLocation.CreateGameSlide, StartState.Random);
        robin.Player.Wait(0.5f);
        robin.AwaitTurn();
        Assert.Equal(cards, (robin.Card(1), robin.Card(2)));
    }

    [Fact]
    public void A_recording_may_open_each_round()
    {
        GameModel.getInstance().PlayerOrderSetting.OpponentPlaysFirstInstants = true;
        robin.Matches.StartRandomInstantMatch(StartLocation.CreateGameSlide, StartState.Random);
        robin.AwaitTurn();
        // Robin has laid nothing yet, so the one presented round of the opponent proves that the
        // recording went first.
        Assert.Equal(1, MatchModel.getInstance().roundsPresented2);
        robin.PlayMatch();
        Assert.True(robin.Matches.GetCurrentRoom()!.IsFinished());
    }
}
