/*
 * Shows the openings and endings of matches over match data that is written by hand. An ending
 * sample gets its report from Report or JourneyRound, sets scores and winner, may put words on the
 * lines with Lay and calls Outro, which books the match and spawns the overlay; Daily builds its
 * own report and ends in Outro too. They work on shared state in GameModel, MatchModel and
 * UserStateUtil.Data, which Begin fills, so a sample's own changes to it must come after Begin.
 */
using MatchMain;

namespace Game.Match.Overlays;

/// <summary>The beginning and the end of matches for the viewer.</summary>
internal static class OverlaySamples
{
    private static readonly EventReward[] Prizes =
    [
        new(EventCurrencies.XP, 60), new(EventCurrencies.CraftingDust, 120), new(EventCurrencies.Gem, 5), new(EventCurrencies.Ticket, 1),
    ];

    /// <summary>
    /// Read from the controller at each use. Samples that the player wins put it in WinnerId, and
    /// the lost ones put -1 there.
    /// </summary>
    private static long Me => MatchController.getInstance().MyUserId;

    [Sample("MatchOpens", Ready = 1.2f)]
    public static void Intro()
    {
        Report(OpponentType.Bot, Prizes);
        LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().PublicWriteData!.PublicLevel = 14;
        MatchOverlayController.Instance!.SpawnMultiplayerIntro();
        var intro = Find.First<IntroScreen>()!;
        // Names and wins are written 0.1 seconds after the spawn, over what the intro shows by
        // then.
        intro.After(0.1f, () =>
        {
            Robin(intro.Player!.Name, intro.Player.Face);
            intro.Player.ShowWins(4);
            intro.Opponent!.ShowWins(3);
        });
    }

    /// <summary>From the loading screen over the opening to the first letters, with all words at hand.</summary>
    [Sample("MatchBegins")]
    public static void Begins()
    {
        MatchController.getInstance().StartBotMatch();
    }

    [Sample("DailyChallengeBegins")]
    public static SceneObject DailyBegins()
    {
        MatchOverlayController.Instance!.SpawnDailyChallengeIntro();
        return Header.HeadSamples.Daily();
    }

    [Sample("DailyChallengeIntro")]
    public static void DailyIntro()
    {
        Report(OpponentType.None, Prizes).EventGameType = EventGameType.DailyChallenge;
        UserStateUtil.Data.DailyChallengeStreak = 4;
        MatchOverlayController.Instance!.SpawnDailyChallengeIntro();
    }

    [Sample("JourneyIntro")]
    public static void JourneyIntro()
    {
        JourneyRound(OpponentType.None);
        MatchOverlayController.Instance!.SpawnJourneysIntro();
    }

    [Sample("StageLost", Ready = 4)]
    public static void StageLost()
    {
        // A bot as opponent makes this a bot stage, lost by 104 to 131.
        var report = JourneyRound(OpponentType.Bot);
        (report.TotalScore1, report.TotalScore2, report.WinnerId) = (104, 131, -1);
        Lay(1, 1, "SUNS", 42, 3);
        Outro();
    }

    [Sample("StageTargetMissed", Ready = 4)]
    public static void StageTargetMissed()
    {
        // Without an opponent JourneyRound makes a score target stage, and 104 stays below its
        // target of 120.
        var report = JourneyRound(OpponentType.None);
        (report.TotalScore1, report.WinnerId) = (104, -1);
        Outro();
    }

    [Sample("MatchWon", Ready = 4)]
    public static void Won()
    {
        var report = Report(OpponentType.Bot, Prizes);
        (report.TotalScore1, report.TotalScore2, report.HasRoldo1, report.WinnerId) = (507, 398, true, Me);
        // The totals are set by hand and not summed from the lines: RAINBOW brings 225 of the 507
        // points.
        Lay(1, 4, "RAINBOW", 225, 5);
        Lay(2, 4, "MORNING", 165, 5);
        Outro();
    }

    [Sample("MatchLost", Ready = 4)]
    public static void Lost()
    {
        // The rewards for winning are empty; the last two go in as consolation, which Report
        // stores as the defeat rewards.
        var report = Report(OpponentType.Bot, [], new EventReward(EventCurrencies.XP, 20), new EventReward(EventCurrencies.CraftingDust, 40));
        (report.TotalScore1, report.TotalScore2, report.WinnerId) = (246, 312, -1);
        Lay(1, 1, "SUNS", 42, 3);
        Lay(2, 4, "MORNING", 165, 5);
        Outro();
    }

    /// <summary>The player's best match ever, and yet the other's was better.</summary>
    [Sample("MatchRecord", Ready = 4)]
    public static void Record()
    {
        // 647 beats the best score of 480 that Begin stores, while the opponent's 688 still wins.
        var report = Report(OpponentType.Bot, [], new EventReward(EventCurrencies.XP, 20), new EventReward(EventCurrencies.CraftingDust, 40));
        (report.TotalScore1, report.TotalScore2, report.HasRoldo1, report.HasRoldo2, report.WinnerId) = (647, 688, true, true, -1);
        Lay(1, 4, "RAINBOW", 225, 5);
        Outro();
    }

    [Sample("MatchGivenUp", Ready = 4)]
    public static void GivenUp()
    {
        // Resignation replaces the points victory that Report writes into each report.
        var report = Report(OpponentType.Bot, Prizes);
        (report.TotalScore1, report.TotalScore2, report.WinnerId, report.CompletionType) = (18, 1312, -1, CompletionType.resignation);
        Lay(1, 1, "SUN", 18, 1);
        Outro();
    }

    [Sample("DailyChallengeDone", Ready = 4)]
    public static void DailyDone() => Daily(streak: 5);

    [Sample("DailyChallengeFirstDay", Ready = 4)]
    public static void DailyFirst() => Daily(streak: 1);

    [Sample("DailyChallengeFarReward", Ready = 6)]
    public static void DailyFar() => Daily(streak: 15);

    [Sample("SoloMatchDone", Ready = 4)]
    public static void SoloDone()
    {
        var report = Report(OpponentType.None, Prizes);
        (report.TotalScore1, report.HasRoldo1, report.WinnerId) = (507, true, Me);
        Outro();
    }

    [Sample("LeaderboardMatchDone", Ready = 4)]
    public static void LeaderboardDone()
    {
        var report = Report(OpponentType.None, Prizes);
        (report.EventGameType, report.LeaderBoardType) = (EventGameType.Leaderboard, LeaderBoardTypes.AdditiveScore);
        (report.TotalScore1, report.WinnerId, report.MatchType) = (507, Me, MatchType.eventOnline);
        // Replaces the standard configuration that Report has stored, so the prizes have to be
        // given again here.
        GameModel.getInstance().InPlay = new(report, new LeaderboardEventConfiguration
        {
            EventRewards = [.. Prizes],
            LeaderboardType = LeaderBoardTypes.AdditiveScore,
        });
        // Has to follow Report, whose Begin sets the experience to 200.
        UserStateUtil.Data.CurrentExp = 20;
        Outro();
    }

    [Sample("GoalReached")]
    public static void Goal() => MatchOverlayController.Instance!.ShowTrackedStatNotification("achievement_matchesplayed", 4, 5);

    [Sample("RewardsComeHome")]
    public static SceneObject ComeHome()
    {
        // Only the read counts: the getter runs before the rewards are handed out, and its value
        // isn't needed.
        _ = MatchOverlayController.Instance;
        UserStateUtil.Data.UnclaimedMatchRewards.AddRange(Prizes);
        var home = new SceneObject("Balances")
        {
            new SceneObject("Tickets", Box.At(164, 25, 158, 50)) { new Widgets.Balance { Icon = "own/ticket", Amount = 12 } },
            new SceneObject("Gems", Box.At(333, 25, 158, 50)) { new Widgets.Balance { Icon = "own/gem", Amount = 85 } },
            new SceneObject("Coins", Box.At(502, 25, 158, 50)) { new Widgets.Balance { Icon = "own/coin", Amount = 1850 } },
        };
        RewardManager.Instance.AwardCurrencyBarRewards(UserStateUtil.Data);
        return home;
    }

    private static MatchReport JourneyRound(OpponentType opponent)
    {
        var stage = new JourneysConfig
        {
            GamePlayType = opponent == OpponentType.Bot ? GamePlayType.Bot : GamePlayType.ScoreTarget,
            ScoreTarget = 120,
        };
        var map = new MapEventConfiguration { EventGameType = EventGameType.Journey, RoundConfigurations = [stage] };
        // Report has to come before InPlay is assigned below, because its Begin stores a standard
        // configuration there that the map must replace. The report itself stays the same object.
        var report = Report(opponent, Prizes);
        (report.MatchType, report.EventGameType, report.JourneyRound) = (Global.MatchType.eventOffline, EventGameType.Journey, 0);
        report.EventName = "journey_theme_skygarden";
        GameModel.getInstance().InPlay = new(report, map, new() { Id = "7", Name = "Journey" });
        return report;
    }

    private static void Daily(int streak)
    {
        var configuration = new DailyChallengeEventConfiguration
        {
            EventGameType = EventGameType.DailyChallenge,
            EventRewards = [new EventReward(EventCurrencies.XP, 30), new EventReward(EventCurrencies.CraftingDust, 50)],
        };
        var report = new MatchReport { EventGameType = EventGameType.DailyChallenge, CompletionType = CompletionType.pointsVictory, WinnerId = Me };
        Begin(report, configuration);
        UserStateUtil.Data.Unlockables["TileBack_DailyChallengeEarlyBird"] = true;
        // Of the streaks used here only 15 passes 10; 1 and 5 skip this.
        if (streak > 10)
        {
            UserStateUtil.Data.Unlockables["TileBack_DailyChallengeHotStreak"] = true;
        }

        DailyChallengeController.GetInstance().ResetDate();
        // The streak is stored one short, and ChallengeAchieved is left to count the day: when 5
        // is asked for, 4 is stored.
        UserStateUtil.Data.DailyChallengeStreak = streak - 1;
        DailyChallengeController.GetInstance().ChallengeAchieved();
        Outro();
    }

    private static MatchReport Report(OpponentType opponent, EventReward[] rewards, params EventReward[] consolation)
    {
        var configuration = new StandardEventConfiguration { EventRewards = [.. rewards], EventDefeatRewards = [.. consolation], EventGameType = EventGameType.Standard };
        configuration.SetUpForUseInGame();
        // The five rows get 3 to 7 tiles, all of the default type, so row 1 holds four letters and
        // row 4 seven.
        var report = new MatchReport(DictionaryCode.en, Global.MatchType.standAloneOffline, 24, 0, opponent, configuration, default)
        {
            CompletionType = CompletionType.pointsVictory,
            BoardRows = [.. Enumerable.Range(3, 5).Select(length => new BoardRow { TileTypes = [.. new TileType[length]] })],
        };
        Begin(report, configuration);
        return report;
    }

    /// <summary>
    /// Sets level, experience, best score, dictionary and board anew, so that these don't carry
    /// over from a sample shown earlier. The lines are created from the report and must exist
    /// before Lay picks one by its index.
    /// </summary>
    private static void Begin(MatchReport report, EventConfigurationBase configuration)
    {
        GameModel.getInstance().InPlay = new(report, configuration);
        (UserStateUtil.Data.CurrentLevel, UserStateUtil.Data.CurrentExp) = (12, 200);
        UserStateUtil.Data.BestScores[EventGameType.Standard] = 480;
        DictionaryManager.getInstance().InitializeDictionary(DictionaryCode.en);
        var board = MatchModel.getInstance();
        board.CreateScoreLines(report, collectiblesActive: false);
        board.Setup([1, 2, 3, 4, 5], 100, 0, 0, 0);
    }

    /// <summary>
    /// Player 1 means scoreLines1 and any other number scoreLines2; the row counts from 0 and must
    /// be one of the board's lines. The line is marked as used once the word is set.
    /// </summary>
    private static void Lay(int player, int row, string word, int score, int round)
    {
        var board = MatchModel.getInstance();
        var line = (player == 1 ? board.scoreLines1 : board.scoreLines2)[row];
        line.SetNewWord(word, score, round);
        line.lineState = ScoreLineData.LineState.used;
    }

    private static void Outro()
    {
        var overlays = MatchOverlayController.Instance!;
        // Booking comes before the overlay is spawned, and it needs the report that Begin has put
        // in GameModel.
        new MatchBooking(MatchModel.getInstance(), GameModel.getInstance().currentMatchReport!, room: null).Book();
        overlays.SpawnOutro();
        // An outro without a PlayerResult, or no outro at all, is left as it is.
        if (overlays.Outro?.Find<PlayerResult>() is { } player)
        {
            Robin(player.Name, player.Face);
        }
    }

    private static void Robin(Text name, Widgets.Portrait face) => (name.Content, face.Name) = ("Robin", "fox");
}
