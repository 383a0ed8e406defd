/*
 * Takes nine kinds of match through Begin, End and Book and checks what booking leaves in the
 * user's data: counters, streaks, rewards, records and recent scores. Begin makes the match
 * current, End writes a finished result straight into its report and board, and Book then works on
 * that same report, so the order is fixed. Counted and Given turn the data into short texts for
 * comparison. The data is kept between the matches of a test, which lets streaks and records build
 * up but means that a test must reset what it relies on.
 */
using BrastelApi.Happenings;
using Game.Tests.Events;
using Global;
using Journeys;
using MatchMain;
using MorlenMultiplayer;
using static Game.Tests.Events.EventGame;

namespace Game.Tests.Match;

/// <summary>Matches as the shipped events and settings make them, ended and booked without a screen.</summary>
public sealed class MatchBookingTests : IDisposable
{
    private readonly TestGame game = StartWithEvents();

    private static MatchController Matches => MatchController.getInstance();

    private static MatchReport Report => GameModel.getInstance().currentMatchReport!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("bot", "instant 1", "70 XP, 10 CraftingDust, 2 MiniGameTicket, 5 Collectable")]
    [InlineData("duel", "classic 1, streak 1", "80 XP, 15 CraftingDust, 2 Gem, 2 MiniGameTicket, 7 Collectable, 200 GlobalLeaderboardPoint")]
    [InlineData("recording", "instant 1, streak 1", "80 XP, 15 CraftingDust, 2 Gem, 2 MiniGameTicket, 7 Collectable, 200 GlobalLeaderboardPoint")]
    [InlineData("daily challenge", "days 1", "50 XP, 20 CraftingDust")]
    [InlineData("journey round", "alone 1, rounds 1", "50 XP, 10 CraftingDust")]
    [InlineData("cup", "alone 1, points 200", "30 XP, 10 CraftingDust")]
    [InlineData("week", "alone 1, points 200", "30 XP, 10 CraftingDust")]
    [InlineData("first match", "alone 1", "50 XP")]
    [InlineData("guide's challenge", "instant 1, streak 1", "50 XP, 5 Collectable, 200 GlobalLeaderboardPoint")]
    public void Each_kind_of_match_is_booked_once(string kind, string counts, string gives)
    {
        // Set to 0 so that the expected "games 1" counts this match alone.
        Data.TotalGamesPlayed = 0;
        Begin(kind);
        End(won: true);

        Assert.True(Book());
        Assert.Equal(("games 1, " + counts, gives), (Counted, Given));
        // Book makes a new MatchBooking each time, so the knowledge that this match is already
        // booked must lie outside that object. The second call returns false and leaves counters
        // and rewards as they were.
        Assert.False(Book());
        Assert.Equal(("games 1, " + counts, gives), (Counted, Given));
    }

    [Fact]
    public void A_defeat_ends_a_streak_and_leaves_its_reward_and_a_journeys_bot_does_neither()
    {
        foreach (var won in new[] { true, true, false })
        {
            Begin("duel");
            End(won);
            Book();
        }

        Assert.Equal(0, Data.CurrentWinStreak);
        // The defeat sets the streak to 0, but the reward earned by the two wins before it can
        // still be claimed.
        Assert.True(StatsManager.Instance.IsStatClaimable("achievement_winstreak", Data));

        Data.CurrentWinStreak = 3;
        // The round is begun as usual, then type and opponent are overwritten in its report, so
        // that both the offline and the online form are lost against a bot. Neither may touch the
        // streak of 3 set by hand.
        foreach (var kind in new[] { MatchType.eventOffline, MatchType.eventOnline })
        {
            Begin("journey round");
            (Report.MatchType, Report.Opponent) = (kind, OpponentType.Bot);
            End(won: false);
            Book();
            Assert.Equal(3, Data.CurrentWinStreak);
        }
    }

    [Fact]
    public void A_record_beats_all_matches_before_it_of_whatever_kind()
    {
        // Without earlier scores the first match is no record, as it beats nothing.
        Data.BestScores.Clear();
        // The matches are played one after another while the results are compared, each measured
        // against the highest before it. The bot's 250 beats 200, an equal 250 does not count, the
        // cup's 647 beats 250, and after that only 650 is higher, although 300 would be the best
        // duel so far.
        Assert.Equal(
            [false, true, false, false, true, false, false, true],
            new[] { ("duel", 200), ("bot", 250), ("duel", 250), ("journey round", 129), ("cup", 647), ("cup", 400), ("duel", 300), ("duel", 650) }.Select(match =>
            {
                Begin(match.Item1);
                End(won: true, match.Item2);
                Book();
                return Report.UnseenResult!.IsRecord;
            }));
    }

    [Fact]
    public void Only_the_easy_first_opponent_is_no_part_of_the_recent_scores()
    {
        // Makes the first of the three matches one against the easy opponent. Its score is left
        // out, so two entries of 200 remain.
        ForgetMatches();
        foreach (var kind in new[] { "bot", "bot", "duel" })
        {
            Begin(kind);
            End(won: true);
            Book();
        }

        Assert.Equal([200, 200], Data.RecentPvPScores);
    }

    [Fact]
    public void Whoever_fills_the_first_card_is_never_told_what_a_full_card_brings()
    {
        Data.HandyHints[TutorialTerms.HINT_QUINTLE_METER] = new() { ["currentLevel"] = 0, ["currentValue"] = 5 };
        Begin("first match");
        End(won: true);
        // The full card has to be marked before booking, because it is the booking that completes
        // the hint, whose counter stood at 5.
        Report.HasRoldo1 = true;
        Book();
        Assert.True(TutorialManager.Instance.HandyHintCompleted(TutorialTerms.HINT_QUINTLE_METER, Data));
    }

    /// <summary>Leaves first-bots.txt beside the test's program: what newcomers and their first ten bots make on average.</summary>
    [Fact]
    public void The_first_bot_is_beaten_easily_and_from_the_second_on_they_play_about_as_well_as_the_player()
    {
        const int newcomers = 20;
        const int matches = 10;
        game.Player.Until("the words are there", () => DictionaryManager.getInstance().IsLoadingOver);
        using var page = new StreamWriter(Path.Combine(AppContext.BaseDirectory, "first-bots.txt"));

        // The last one swaps well and fills the card.
        foreach (var (skill, extra) in new[] { (Skill.Casual, 0), (Skill.Good, 0), (Skill.Good, 200) })
        {
            // Twenty newcomers with ten matches each make 200 meetings for a skill.
            var odds = new Odds(skill, newcomers * matches);
            var (mine, theirs, won) = (new double[matches], new double[matches], new double[matches]);
            for (var match = 0; match < newcomers * matches; match++)
            {
                // The place within a newcomer's ten matches: match 37 is the eighth match, place
                // 7, of the fourth newcomer.
                var place = match % matches;
                if (place == 0)
                {
                    // Each newcomer starts without a history, so the first bot is the easy one
                    // again and later ones follow from the matches booked since.
                    ForgetMatches();
                }

                Begin("bot");
                var (player, bot) = odds.Meet(match, Report.AIDifficulty, Report.BotAim);
                // The extra points are added after the meeting is drawn, so they raise the
                // player's booked score but leave this bot's points as they are.
                player += extra;
                End(player > bot, player);
                Book();
                // Adding a twentieth of each score gives the average over all newcomers without a
                // second pass. The cast keeps the division from dropping fractions.
                mine[place] += player / (double)newcomers;
                theirs[place] += bot / (double)newcomers;
                won[place] += (player > bot ? 1.0 : 0) / newcomers;
            }

            // The row is written before the checks below, so a skill that fails them still leaves
            // its figures behind.
            page.WriteLine($"{skill.Name,-6} +{extra,-3} {string.Join("  ", mine.Zip(theirs, (a, b) => $"{a:F0}:{b:F0}"))}   won {string.Join(' ', won.Select(share => $"{share:P0}"))}");
            page.Flush();
            Assert.True(won[0] > 0.75);
            // Place 0 is skipped here and below because the easy first bot has its own, higher
            // bound above.
            Assert.InRange(won.Skip(1).Average(), 0.55, 0.8);
            Assert.InRange(theirs.Skip(1).Sum() / mine.Skip(1).Sum(), 0.7, 1.1);
            // A single place rests on only twenty matches and scatters more, so its range is wider
            // than the one for the sum of the nine.
            Assert.All(theirs.Zip(mine).Skip(1), pair => Assert.InRange(pair.First / pair.Second, 0.6, 1.3));
        }
    }

    private static void ForgetMatches()
    {
        // Level, number of instant games, score against the easy opponent and recent scores are
        // all reset together; one left over would carry the last newcomer's history into the next
        // one's matches.
        Data.CurrentLevel = 1;
        Data.TotalInstantGamesPlayed = Data.ScoreAgainstEasyOpponent = 0;
        Data.RecentPvPScores = [];
    }

    private static string Given => string.Join(", ", Data.UnclaimedMatchRewards.Select(one => $"{one.Amount} {one.Currency}"));

    /// <summary>
    /// Counts that are null or 0 are left out, so an expected text such as "games 1, alone 1" also
    /// states that no other counter in this list has moved.
    /// </summary>
    private static string Counted => string.Join(", ", new (string What, int? Count)[]
    {
        ("games", Data.TotalGamesPlayed),
        ("instant", Data.TotalInstantGamesPlayed),
        ("classic", Data.TotalClassicGamesPlayed),
        ("alone", Data.EventMatchesWon),
        ("streak", Data.CurrentWinStreak),
        ("days", Data.DailyChallengeStreak),
        ("rounds", Data.JourneysProgressUserStates.Values.Sum(one => one.RoundsCompleted)),
        ("points", Data.LeaderboardEventUserStates.Values.Sum(one => one.Score)),
    }.Where(one => one.Count is not (null or 0)).Select(one => $"{one.What} {one.Count}"));

    private static bool Book() => new MatchBooking(MatchModel.getInstance(), Report, Matches.GetCurrentRoom()).Book();

    /// <summary>All rounds are played; the only word lies over all that is to be collected in its line.</summary>
    private static void End(bool won, int points = 200)
    {
        // The order matters: the rows must be in the report before collectibles are laid out on
        // them, and the score lines are made from the finished report. The same rows later tell
        // how many rounds to fill.
        Report.AddBoardRowsToReport(GameModel.getInstance().CurrentEventConfig!, useMultipleLetterSequences: false, "ABCDEFG");
        Collectibles.LayOut(Report);
        var board = MatchModel.getInstance();
        board.CreateScoreLines(Report, Collectibles.AreActive(Report));
        // Only the last line gets a word. It is always worth 200, while the total is set from the
        // points passed in, so the two may differ.
        board.scoreLines1[^1].SetNewWord("RAINBOW", 200, 1);
        board.scoreLines1[^1].lineState = ScoreLineData.LineState.used;
        // One empty RoundData for each row makes every round count as played.
        Report.RoundData1.AddRange(Report.BoardRows!.Select(_ => new RoundData()));
        // The completion type is the same for a defeat; only the winner's id differs, -1 standing
        // in place of the player's own.
        Report.CompletionType = CompletionType.pointsVictory;
        (Report.TotalScore1, Report.WinnerId) = (points, won ? Matches.MyUserId : -1);
    }

    private void Begin(string kind)
    {
        switch (kind)
        {
            case "bot":
                Matches.StartBotMatch();
                break;
            case "duel":
                // The opponent has to be registered and the player entered before the challenge is
                // sent. The room comes later, so the case ends by waiting for it.
                var kim = game.Table.Register("Kim");
                game.Player.Enter();
                Matches.SendChallenge(new UserIdParticipant(kim), StartLocation.HomeScreen, StartState.Regular);
                AwaitRoom();
                break;
            case "recording":
                Matches.StartRandomInstantMatch(StartLocation.HomeScreen, StartState.Random);
                AwaitRoom();
                break;
            case "daily challenge":
                Matches.StartDailyChallenge(StartLocation.HomeScreen);
                break;
            case "journey round":
                Begin(JourneysMatchEventMethods.Get(), QVEventType.Journey);
                break;
            case "cup":
                Begin(LeaderboardMatchEventMethods.Get(), QVEventType.Highscore);
                break;
            case "week":
                Begin(LeaderboardMatchEventMethods.Get(), QVEventType.Totaliser);
                break;
            case "first match":
                // The flag is cleared before the match starts, so that it runs as the tutorial's
                // own match and not as one already completed.
                Data.CompletedGameTutorial = false;
                Begin(EventController.getInstance().TutorialEventConfiguration);
                break;
            case "guide's challenge":
                Data.CompletedTobiroChallengeTutorial = false;
                Begin(EventController.getInstance().StandardBotEventConfiguration);
                break;
        }
    }

    private static void Begin(MatchEventMethods kind, QVEventType type)
    {
        // Looks up the active happening of this type and takes its rules from it, then hands both
        // to the overload below.
        var happening = kind.Active(type);
        Begin(kind.GetEventContent<EventConfigurationBase>(happening), happening);
    }

    private static void Begin(EventConfigurationBase? rules, HappeningData? happening = null)
    {
        // The event must be set first, as EventClicked is given no rules and starts what was set.
        // Matches outside a happening, such as the tutorial's, pass none.
        Matches.SetEvent(rules, happening);
        Matches.EventClicked(StartLocation.Tutorial, StartState.Regular);
    }

    /// <summary>
    /// Waits through the player because the room is not there yet when the starting call returns,
    /// and Book needs it.
    /// </summary>
    private void AwaitRoom() => game.Player.Until("the room is there", () => Matches.GetCurrentRoom() != null);
}
