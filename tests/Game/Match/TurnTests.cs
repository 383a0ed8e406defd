/*
 * Follows the turns of both players through bot matches and journeys, including leaving, resuming,
 * giving up, damage and ties. The tests drive the match through MatchTable and compare the board,
 * which shows the rounds, with the Report, which stores them. The two can differ for a while,
 * because an opponent's round is in the report before the board has presented it.
 */
using BrastelApi.Happenings;
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

/// <summary>Whose word comes when, with every kind of opponent.</summary>
public sealed class TurnTests : IDisposable
{
    /// <summary>
    /// An empty round stands for one in which the opponent laid no word.
    /// </summary>
    private static readonly RoundData Skipped = new();

    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_left_after_three_rounds_shows_the_last_answer_again(bool hasSkippedThird)
    {
        table.StartBotMatch();
        if (hasSkippedThird)
        {
            // The bot's rounds are in the report from the start, so its third one can be emptied
            // before it is reached.
            Report.RoundData2[2] = Skipped;
        }

        for (var round = 1; round <= 3; round++)
        {
            table.UntilMyTurn();
            table.Play(length: 2);
        }

        table.KillAndResume();
        table.Until(() => Board.currentRound == 3);
        // The resumed board goes back to round 3 with two answers shown, so that the third can be
        // presented once more.
        Assert.Equal((2, 2), (Board.roundsPresented2, UsedBy(Board.scoreLines2)));

        table.Until(() => Board.currentRound == 4);
        // A skipped round counts as presented but fills no line, hence 3 presented and only 2
        // lines used.
        Assert.Equal((3, hasSkippedThird ? 2 : 3), (Board.roundsPresented2, UsedBy(Board.scoreLines2)));
        // Round 4 has begun, but input stays locked until the turn is really handed over.
        Assert.Equal(MatchModel.LockState.locked, Board.lockState);

        table.UntilMyTurn();
        Assert.Equal(4, Board.currentRound);
    }

    [Fact]
    public void In_a_journey_the_opponent_may_open_each_round()
    {
        GameModel.getInstance().PlayerOrderSetting.OpponentPlaysFirstJourneysTobiro = true;
        var journey = new MapEventConfiguration
        {
            EventName = "Journey",
            EventGameType = EventGameType.Journey,
            RoundConfigurations =
            [
                new JourneysConfig { GamePlayType = GamePlayType.Bot, Rewards = [new EventReward(EventCurrencies.TileBack, "Mint")] },
            ],
        };
        journey.SetUpForUseInGame();
        Matches.SetEvent(journey, new HappeningData { Id = "7", Name = "Journey" });
        Matches.EventClicked(StartLocation.EventScreen, StartState.Regular);
        for (var round = 1; round <= 5; round++)
        {
            if (round == 3)
            {
                // Leaving and continuing in the middle must not upset the order of play.
                Matches.ContinueEvent("7", StartLocation.EventScreen, StartState.Continue);
                table.Game.Steps(5);
            }

            table.UntilMyTurn();
            // The opponent opens, so in round 3, for example, three of its answers are on the
            // board before the player's third word.
            Assert.Equal((round, round), (Board.currentRound, Board.roundsPresented2));
            table.Play();
        }

        var bot = LocalProfileManager.Instance.GetDisplayUserForCurrentMatch();
        Assert.Equal("TileBack_Mint", Board.opponentTileback);
        table.Until(() => IsOver);
        Assert.Same(bot, LocalProfileManager.Instance.GetDisplayUserForCurrentMatch());
        var progress = JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(Matches.GetCurrentHappeningData()!, false);
        Assert.Equal([0], progress.EventRoundsPlayed);
        // Only a win moves the journey on; equal totals leave it at 0.
        Assert.Equal(Report.TotalScore1 > Report.TotalScore2 ? 1 : 0, progress.RoundsCompleted);
    }

    /// <summary>
    /// The delays hit different moments of the word being presented, from just after the play until
    /// well into what follows.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(3f)]
    [InlineData(6f)]
    [InlineData(8.5f)]
    public void Giving_up_in_the_middle_of_a_word_ends_the_match_for_good(float afterSeconds)
    {
        table.StartBotMatch();
        table.Play();
        table.Wait(afterSeconds);
        Screen.ResignClicked(alsoReport: false);
        // The totals are noted at once and compared after a long wait, so that steps still under
        // way at the resignation cannot change the score or add a round.
        var (mine, theirs) = (Report.TotalScore1, Report.TotalScore2);
        table.Wait(20);

        Assert.True(IsOver);
        Assert.Equal((CompletionType.resignation, -1), (Report.CompletionType, Report.WinnerId));
        Assert.Equal((mine, theirs, 1), (Board.GetDisplayScore(1, true), Board.GetDisplayScore(2, true), Report.RoundData1.Count));
        Assert.True(MatchOverlayController.Instance!.IsOutroActive);
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void A_damaged_match_ends_alone()
    {
        Matches.AddMatchReport("other", new MatchReport { RoomId = "other", Version = MatchReport.MinimumVersion, MatchType = MatchType.standAloneOffline });
        table.StartBotMatch();
        table.Play();
        table.UntilMyTurn();
        // The spoiled row is saved too. Resuming then has to remove this match alone, show a popup
        // and return to the Default scene.
        Report.RoundData2[0].Row = 9;
        SaveDataManager.Instance.SaveActiveMatches(GameModel.getInstance().activeMatchReports);

        Matches.Resume(Report);
        table.Until(() => PopupManager.Instance!.HasPopup);
        Assert.Equal("Default", table.Game.Stage.Scenes.Active);
        Assert.Equal(["other"], GameModel.getInstance().activeMatchReports.Keys);
    }

    /// <summary>
    /// All totals are 100, so the lines decide, from best to worst and wherever they stand. In the
    /// first case 50 meets 50 and then 30 loses to 40; in the second 40 beats 30. In the third the
    /// lines are the same in another order, so there is neither a win nor a note.
    /// </summary>
    [Theory]
    [InlineData(new[] { 50, 30, 20 }, new[] { 50, 40, 10 }, false, "outro_tiebreak")]
    [InlineData(new[] { 50, 10, 40 }, new[] { 30, 50, 20 }, true, "outro_tiebreak")]
    [InlineData(new[] { 50, 30, 20 }, new[] { 20, 30, 50 }, false, null)]
    public void On_equal_points_the_best_line_decides(int[] mine, int[] theirs, bool wins, string? note)
    {
        table.StartBotMatch();
        Fill(Board.scoreLines1, mine);
        Fill(Board.scoreLines2, theirs);
        Screen.GameOver();
        Assert.Equal((CompletionType.tiebreakerVictory, wins), (Report.CompletionType, Report.WinnerId == Matches.MyUserId));
        table.Until(() => Engine.Find.First<NewOutroScreenMultiplayer>() != null);
        Assert.Equal(note, Engine.Find.First<NewOutroScreenMultiplayer>()!.Note.Key);

        static void Fill(List<ScoreLineData> lines, int[] scores)
        {
            // Zip stops at the shorter list, so three scores fill the first three lines and leave
            // the others alone.
            foreach (var (line, score) in lines.Zip(scores))
            {
                line.SetNewWord("A", score, 1);
                line.lineState = ScoreLineData.LineState.used;
            }
        }
    }

    private static int UsedBy(List<ScoreLineData> lines) =>
        lines.Count(line => line.lineState == ScoreLineData.LineState.used);
}
