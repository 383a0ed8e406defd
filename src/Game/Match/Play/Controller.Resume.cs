namespace MatchMain;

/// <summary>Rebuilds the match from its report, be it new or played for a while.</summary>
public sealed partial class Controller
{
    private bool opponentPlaysFirst;

    /// <summary>Tiles of the coming round were dealt in an earlier visit.</summary>
    private bool isJustResumed;

    [Awaits(Feature.Events, "collectables are never active")]
    public void BeginNewMatch()
    {
        opponentPlaysFirst = report.EventGameType == EventGameType.Journey
            && report.Opponent == OpponentType.Bot
            && globalModel.PlayerOrderSetting.OpponentPlaysFirstJourneysTobiro;
        isJustResumed = report.TilesDrawnThisRound > 0;

        model.CreateScoreLines(report, collectiblesActive: false);
        model.Setup(
            report.RoundMultipliers ?? [],
            report.RoldoBonus,
            report.TimeRemaining,
            report.TimeLimit,
            matches.GetScoreTarget());
        ChooseTileBacks();
        scoreCard.BeginNewMatch();
        scoreCard.UpdateDiamondsText(Purse.Gems.Amount);

        if (!PopulatePreviousScores(OpponentRoundsToStart()))
        {
            return;
        }

        PopulatePreviousHints();
        GeneratePots();
        PlayBotRounds();
        ShowStanding();
        canvas.BeginNewMatch(isMenuAvailable: true);
        TestInitialState();
        StartTips();
    }

    private void ChooseTileBacks()
    {
        if (UserStateUtil.PublicData.CurrentTileback is { Length: > 0 } mine)
        {
            model.playerTileBack = mine;
        }

        if (LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().PublicWriteData?.CurrentTileback is { Length: > 0 } theirs)
        {
            model.opponentTileback = theirs;
        }
    }

    /// <summary>Called by the intro when it has played.</summary>
    public void IntroAnimComplete()
    {
        if (!IsIntroFinished)
        {
            IsIntroFinished = true;
            TestReady();
        }
    }

    /// <summary>
    /// Puts the words of both players on the card as they lay there. A word that can't lie there ends the match, and
    /// gives false.
    /// </summary>
    private bool PopulatePreviousScores(int opponentRounds)
    {
        model.currentRound = report.RoundData1.Count;
        model.roundsPresented2 = opponentRounds;
        return AddPreviousScores(1, report.RoundData1)
            && AddPreviousScores(2, report.RoundData2.Take(opponentRounds).ToList());
    }

    /// <summary>The opponent's answer to the player's last word is shown once more, so nobody misses it.</summary>
    private int OpponentRoundsToStart()
    {
        var (mine, theirs) = (report.RoundData1.Count, report.RoundData2.Count);
        var isOver = report.CompletionType != CompletionType.incomplete;
        return isOver || opponentPlaysFirst || theirs < mine ? Math.Min(mine, theirs) : Math.Max(0, mine - 1);
    }

    private bool AddPreviousScores(int playerNum, IReadOnlyList<RoundData> rounds)
    {
        var lines = playerNum == 1 ? model.scoreLines1 : model.scoreLines2;
        var lengths = lines.Select(line => line.maxLetterCount).ToList();
        for (var i = 0; i < rounds.Count; i++)
        {
            var round = rounds[i];
            if (!round.FitsBoard(lengths, rounds.Take(i)))
            {
                matches.CorruptGameAbort();
                return false;
            }

            if (round.Row >= 0)
            {
                Place(playerNum, lines[round.Row], round.Word, i + 1);
            }
        }

        return true;
    }

    private void Place(int playerNum, ScoreLineData line, string? word, int roundNum)
    {
        var multiplier = model.GetRoundMultiplier(roundNum);
        var score = string.IsNullOrEmpty(word)
            ? 0
            : TileUtil.GetPointsValueWithBonuses(word, line.bonuses, multiplier);
        line.SetNewWord(word, score, roundNum);
        line.lineState = ScoreLineData.LineState.used;
        var sprites = tileCanvas.QuickCreateTileSprites(TilesOf(word, multiplier), playerNum);
        scoreCard.PlaceTilesOnScoreCard(playerNum, sprites, line);
    }

    /// <summary>The tiles of a word that lies on the card.</summary>
    private List<TileData> TilesOf(string? word, int multiplier) =>
    [
        .. (word ?? "").Select((letter, position) =>
            new TileData(position, letter.ToString(), PointsOf(letter.ToString(), multiplier), Model.ClassicTileBack)
            {
                rackPos = position,
                location = TileData.Location.scoreCard,
            }),
    ];

    /// <summary>No letter has points in a daily challenge.</summary>
    private int PointsOf(string letter, int multiplier) =>
        IsDailyChallenge ? 0 : DictionaryManager.getInstance().GetLetterValue(letter, multiplier);

    private void PopulatePreviousHints()
    {
        if (report.CurrentHint is { Word: { } word } hint
            && model.scoreLines1.ElementAtOrDefault(hint.Row) is { } line
            && word.Length == line.maxLetterCount)
        {
            line.SetHint(word, Math.Clamp(hint.RevealCount, 0, word.Length));
        }
    }

    private void GeneratePots()
    {
        var hasOwnLettersEachRound = report.LetterSequences is { Count: > 1 };
        var drawnBefore = hasOwnLettersEachRound ? 0 : report.RoundData1.Sum(round => Math.Max(0, round.DrawnTileCount));
        var drawnByBot = report.BotLetterSequences is { Count: > 1 }
            ? 0
            : report.RoundData2.Sum(round => Math.Max(0, round.DrawnTileCount));
        var round = model.currentRound + 1;
        Log.Info($"[{nameof(Controller)}]: letterSequenceToUse: {round}");
        model.GeneratePots(
            report.GetLetterSequence(round),
            report.GetBotLetterSequence(round),
            drawnBefore + report.TilesDrawnThisRound,
            drawnByBot,
            report.CurrentLetters);
    }

    /// <summary>How far the player is, for a match that goes on.</summary>
    private void ShowStanding()
    {
        scoreCard.UpdateRoundNumText();
        if (IsTutorialCompleted && !IsDailyChallenge && model.CanAchieveBonus(1))
        {
            QuintleMeterScript.getInstance().ShowQuintleMeter();
        }

        if (model.currentRound > 0)
        {
            PvPChestMeter.getInstance().TestShowPvPChest();
            scoreCard.DisplayCollectibles(shouldAnimate: false);
            IsIntroFinished = true;
        }
    }

    private void TestInitialState()
    {
        var theirs = report.RoundData2.Count;
        var isMissingTheirWord = model.roundsPresented2 + 1 < theirs
            || (model.roundsPresented2 < theirs && theirs == report.RoundData1.Count);
        if (report.CompletionType != CompletionType.incomplete)
        {
            GameOver();
        }
        else if (!opponentPlaysFirst && report.RoundData1.Count > 0 && isMissingTheirWord)
        {
            StartOpponentsMove();
        }
        else if (AreAllRoundsPlayed())
        {
            GameOver();
        }
        else if (IsOpponentAwaited())
        {
            WaitForOpponent();
        }
        else
        {
            BeginRound();
        }
    }
}
