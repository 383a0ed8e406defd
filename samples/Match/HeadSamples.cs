/*
 * Puts the match screen into chosen moments by writing a match report by hand. Each match sample
 * takes a report from ThirdRound or Report, changes what its moment needs and hands it to Resume,
 * which stores it in GameModel, builds the screen and adds a Player. That component waits until
 * the letters can be moved and then runs the sample's action once, often Lay or Submit, which
 * schedule their clicks on the screen. Tips stands apart and only arranges panels.
 */
using Game.Match.Messages;
using MatchMain;

namespace Game.Match.Header;

/// <summary>Moments of real matches for the viewer.</summary>
internal static class HeadSamples
{
    [Sample("MatchRound3", Ready = 8)]
    public static SceneObject Round3() => Resume(ThirdRound(), LayPlay);

    [Sample("MatchCheer", Ready = 14)]
    public static SceneObject Cheer() => Resume(ThirdRound(), () => Submit("PLAYERS"));

    [Sample("MatchPaidSwap", Ready = 8)]
    public static SceneObject PaidSwap()
    {
        var report = ThirdRound();
        report.SwapsUsedThisRound = 2;
        return Resume(report, LayPlay);
    }

    [Sample("MatchMenu", Ready = 8)]
    public static SceneObject Menu()
    {
        var report = ThirdRound();
        (report.TimeLimitType, report.TimeLimit, report.TimeRemaining) = (TimeLimitTypes.Round, 60, 50);
        return Resume(report, () => TopCanvasScript.getInstance().ShowMenu());
    }

    [Sample("MatchOutOfTime", Ready = 8)]
    public static SceneObject OutOfTime()
    {
        // With 2 of 60 seconds left the clock is nearly out while PLAY is laid, whose last tile is
        // clicked after 1.3 seconds.
        var report = ThirdRound();
        (report.TimeLimitType, report.TimeLimit, report.TimeRemaining) = (TimeLimitTypes.Round, 60, 2);
        return Resume(report, LayPlay);
    }

    [Sample("MatchWildcard", Ready = 8)]
    public static SceneObject Wildcard() => Resume(ThirdRound(), () => TopCanvasScript.getInstance().ShowWilecardSelector());

    [Sample("MatchRoundStarts", Ready = 4.1f)]
    public static SceneObject RoundStarts()
    {
        var report = ThirdRound();
        (report.CurrentLetters, report.TilesDrawnThisRound) = ("", 0);
        return Resume(report, () => { });
    }

    /// <summary>The last word fills the whole card, and the opponent has done it too.</summary>
    [Sample("MatchFullCard", Ready = 15)]
    public static SceneObject FullCard()
    {
        var report = ThirdRound();
        report.CurrentLetters = "PLANETS";
        // Together with SUN in row 0 and PEACH in row 2 from ThirdRound, rows 0 to 3 are now
        // taken, so only row 4, the seven-tile line that Submit clicks, is left for PLANETS.
        report.RoundData1.AddRange([new() { Word = "PLAY", Row = 1, DrawnTileCount = 7 }, new() { Word = "ISLAND", Row = 3, DrawnTileCount = 7 }]);
        report.RoundData2.AddRange([new() { Word = "PLAY", Row = 1, DrawnTileCount = 7 }, new() { Word = "PEACH", Row = 2, DrawnTileCount = 7 }, new() { Word = "PLANETS", Row = 4, DrawnTileCount = 7 }]);
        return Resume(report, () => Submit("PLANETS"));
    }

    [Sample("MatchIdleTip", Ready = 8)]
    public static SceneObject IdleTip() => Resume(ThirdRound(), () => PopupManager.Instance!.ShowHintMakeWordsPopup());

    [Sample("MatchWordWaits", Ready = 8)]
    public static SceneObject WordWaits() => Resume(ThirdRound(), () =>
    {
        // Lay only schedules its clicks, the first after 0.1 seconds, so the popup is asked for
        // before any tile has moved.
        Lay("PLAY");
        PopupManager.Instance!.ShowHintSubmitWordsPopup();
    });

    [Sample("MatchDarkWildcard", Ready = 8)]
    public static SceneObject DarkWildcard() => Resume(ThirdRound(), () => MatchScreen.getInstance().WildcardConfirmClick());

    [Sample("MatchDaily", Ready = 3)]
    public static SceneObject Daily()
    {
        var configuration = EventController.getInstance().DailyChallengeEventConfiguration;
        var report = Report(configuration, OpponentType.None, "PLANETS", new TileType[3], new TileType[4], new TileType[5], new TileType[6], new TileType[7]);
        report.RoundData1.AddRange([new() { Word = "ANT", Row = 0, DrawnTileCount = 7 }, new() { Word = "PLANET", Row = 3, DrawnTileCount = 3 }]);
        report.CurrentHint = new() { Word = "NEST", Row = 1, RevealCount = 2 };
        return Resume(report, () => Lay("PLANT"));
    }

    [Sample("MatchLeaderboard", Ready = 8)]
    public static SceneObject Leaderboard() => Alone(new LeaderboardEventConfiguration { EventGameType = EventGameType.Leaderboard });

    [Sample("MatchScoreTarget", Ready = 8)]
    public static SceneObject ScoreTarget() => Alone(new MapEventConfiguration
    {
        EventGameType = EventGameType.Journey,
        RoundConfigurations = [new() { GamePlayType = GamePlayType.ScoreTarget, ScoreTarget = 120 }],
    });

    [Sample("MatchTips")]
    public static SceneObject Tips()
    {
        var tips = new SceneObject("AllTips") { new Panel { Fill = Colours.Sky } };
        var made = TipsLook.Make();
        var panels = made.Children.ToList();
        for (var i = 0; i < panels.Count; i++)
        {
            // Two columns stand 370 apart and the rows 260 apart: panel 3 goes to 10 + 370 = 380
            // and 20 + 260 = 280. At half scale a width of 702 shows as 351 and fits its column.
            panels[i].Box.CopyFrom(Box.At(10 + i % 2 * 370, 20 + i / 2 * 260, 702, panels[i].Box.Height).HeldAt(0, 1));
            panels[i].Box.Scale = new(0.5f);
            tips.Add(panels[i]);
        }

        return tips;
    }

    private static SceneObject Alone(EventConfigurationBase rules)
    {
        rules.SetUpForUseInGame();
        var report = ThirdRound(rules, OpponentType.None);
        // ThirdRound has written two words for an opponent, and here there is none.
        report.RoundData2.Clear();
        report.JourneyRound = 0;
        return Resume(report, LayPlay);
    }

    private static MatchReport ThirdRound() => ThirdRound(EventController.getInstance().StandardBotEventConfiguration, OpponentType.Bot);

    /// <summary>
    /// Two finished rounds on each side make the coming round the third. The rows have 3 to 7
    /// tiles, and each word lies in the row of its own length, such as PEACH in row 2 with 5.
    /// </summary>
    private static MatchReport ThirdRound(EventConfigurationBase rules, OpponentType opponent)
    {
        const TileType None = TileType.NB, Dl = TileType.DL, Tl = TileType.TL, Dw = TileType.DW, Tw = TileType.TW;
        var report = Report(
            rules, opponent, "EPLSARY",
            [None, Tl, None], [None, None, None, Dl], [None, None, Dl, None, None], [None, Tl, None, None, None, Dw], [None, None, None, None, Dl, None, Tw]);
        report.RoundData1.AddRange([new() { Word = "SUN", Row = 0, DrawnTileCount = 7 }, new() { Word = "PEACH", Row = 2, DrawnTileCount = 7 }]);
        report.RoundData2.AddRange([new() { Word = "ISLAND", Row = 3, DrawnTileCount = 7 }, new() { Word = "SEA", Row = 0, DrawnTileCount = 7 }]);
        return report;
    }

    private static MatchReport Report(EventConfigurationBase configuration, OpponentType opponent, string letters, params TileType[][] rows)
    {
        // The configuration goes in first without a report; Resume later replaces this entry with
        // a copy that has the finished report and the same configuration.
        GameModel.getInstance().InPlay = new(null, configuration);
        // Seven letters and the thirteen added ones, four times over, make 80 single-letter
        // strings, and both sides get this one list.
        List<string> sequence = [.. string.Concat(Enumerable.Repeat(letters + "TONEARSHIDLEM", 4)).Select(letter => letter.ToString())];
        return new MatchReport(DictionaryCode.en, Global.MatchType.standAloneOffline, 4, 0, opponent, configuration, default)
        {
            BoardRows = [.. rows.Select(row => new BoardRow { TileTypes = [.. row] })],
            LetterSequences = [sequence],
            BotLetterSequences = [sequence],
            CurrentLetters = letters,
            TilesDrawnThisRound = 7,
        };
    }

    private static SceneObject Resume(MatchReport report, Action then)
    {
        InventoryController.Instance.SetCurrencyAmount(EventCurrencies.Wildcard, 3);
        var shared = GameModel.getInstance();
        // MatchLook.Make takes no arguments, so report and dictionary have to be in place before
        // the screen is built.
        shared.InPlay = shared.InPlay with { Report = report };
        DictionaryManager.getInstance().InitializeDictionary(report.DictionaryCode);
        var screen = MatchLook.Make();
        screen.Add(new Player { Then = then });
        return screen;
    }

    private static void LayPlay() => Lay("PLAY");

    private static void Lay(string word)
    {
        var taken = new HashSet<TileData>();
        for (var i = 0; i < word.Length; i++)
        {
            // The Add is false for a tile already used, so a word with a repeated letter gets a
            // different tile for each. It is tried only after the letter matches, which keeps the
            // other tiles free. Every letter of the word must be among the dealt tiles, or the
            // click gets null.
            var tile = MatchModel.getInstance().tiles.Find(tile => tile.letter[0] == word[i] && taken.Add(tile))!;
            Later(0.1f + 0.4f * i, () => MatchScreen.getInstance().TrayTileClick(tile));
        }
    }

    /// <summary>On the longest line.</summary>
    private static void Submit(string word)
    {
        Lay(word);
        // The last of seven letters is clicked at 0.1 + 0.4 * 6 = 2.5 seconds, so by 4 seconds the
        // whole word is laid.
        Later(4, () => MatchScreen.getInstance().ScoreLineClick(MatchModel.getInstance().scoreLines1[4]));
    }

    private static void Later(float seconds, Action action) => MatchScreen.getInstance().After(seconds, action);

    /// <summary>Does something as soon as the letters are dealt.</summary>
    private sealed class Player : SceneComponent
    {
        public required Action Then { get; init; }

        protected override void Frame()
        {
            if (MatchModel.getInstance() is { lockState: MatchModel.LockState.unlocked, roundStage: MatchModel.RoundStage.swapping })
            {
                // Switched off before the action, so that it runs once and not in every frame in
                // which the match stays unlocked.
                Enabled = false;
                Then();
            }
        }
    }
}
