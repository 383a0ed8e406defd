namespace MatchMain;

/// <summary>Plays the player's word, or none, and closes the round.</summary>
public sealed partial class Controller
{
    private const float WordToCard = 2.6f;
    private const float BonusMessage = 3.1f;
    private const float Cheer = 1.2f;
    private const float AfterCheer = 0.2f;
    private const float ChestPoints = 0.5f;
    private const float ChestWon = 1;

    /// <summary>The word animation under way, the player's or the opponent's.</summary>
    private Routine? activeAnim;

    /// <summary>The round's time is up.</summary>
    public void SkipThisRound() => SubmitOurWord(null, null);

    public void SkipThisRoundClicked()
    {
        SubmitOurWord(null, null);
        topBar.HideMenu();
    }

    /// <summary>Called when a score has landed at the end of its line.</summary>
    public void PointBlockLandCallback() =>
        canvas.UpdateScore(model.IsItMyGo ? 1 : 2, includeBonus: false, tickUp: true);

    public void PlayerBonusAnimCallback() => canvas.UpdateScore(1, includeBonus: true, tickUp: true);

    /// <summary>Plays a word on a line; without both the round is skipped.</summary>
    [Awaits(Feature.Rooms, "send the round, fill the chest")]
    public void SubmitOurWord(ScoreLineData? line, string? word)
    {
        if (!IsBuilding)
        {
            return;
        }

        EndInput();
        model.roundStage = Model.RoundStage.submitting;
        var row = line == null ? -1 : model.scoreLines1.IndexOf(line);
        var points = line == null || string.IsNullOrEmpty(word)
            ? 0
            : TileUtil.GetPointsValueWithBonuses(word, line.bonuses, model.GetCurrentRoundMultiplier());
        if (line != null)
        {
            line.SetNewWord(word, points, model.currentRound);
            line.lineState = ScoreLineData.LineState.used;
        }

        model.ClearScoreLines();
        AddRoundToMatchReport(1, word, row, model.tilesDrawnThisRound, points);
        ClearHints(word);
        UpdateMatchTotalScore(1);
        ReportRound(line, word, points);
        CloseRound();
        CountDailyChallenge();
        ShowScoreLines(line);
        canvas.UpdateButtons();
        activeAnim = Run(ShowOurScoreLineAnim(line));
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_WORD_SUBMITTED);
        OurWordIsValid = false;
        if (report.StatUpdateConditions)
        {
            CountWord(line, word, points);
        }
    }

    private bool IsLastRound => model.currentRound >= model.scoreLines1.Count;

    private void AddRoundToMatchReport(int playerNum, string? word, int row, int drawnTileCount, int points)
    {
        var rounds = playerNum == 1 ? report.RoundData1 : report.RoundData2;
        rounds.Add(new RoundData { Word = word, Row = row, DrawnTileCount = drawnTileCount, Score = points });
    }

    private void UpdateMatchTotalScore(int playerNum)
    {
        var score = model.GetDisplayScore(playerNum, includeBonus: true);
        var isFull = model.HasAchievedRoldoBonus(playerNum);
        if (playerNum == 1)
        {
            (report.TotalScore1, report.HasRoldo1) = (score, isFull);
        }
        else
        {
            (report.TotalScore2, report.HasRoldo2) = (score, isFull);
        }
    }

    /// <summary>Neither a line that is taken nor a word that was played needs a hint any more.</summary>
    private void ClearHints(string? word)
    {
        foreach (var line in model.scoreLines1.Where(line => line.IsUsed || line.hintWord == word))
        {
            line.SetHint(null, 0);
        }

        if (model.scoreLines1.TrueForAll(line => line.hintWord == null))
        {
            report.CurrentHint = null;
        }
    }

    /// <summary>
    /// One save ends the round as a whole: a match killed at any moment has either played the word or not.
    /// </summary>
    private void CloseRound()
    {
        report.CurrentLetters = "";
        model.tilesDrawnThisRound = 0;
        report.TotalSwapsUsed += model.SwapsUsedThisRound;
        report.TotalSwapsBought += model.SwapsBoughtThisRound;
        report.TotalSwapsRewardedVideo += model.SwapsRewardedVideoThisRound;
        ResetSwapVars();
    }

    private IEnumerable<Wait?> ShowOurScoreLineAnim(ScoreLineData? line)
    {
        scoreCard.SetView(watchMe: true, isSlow: false);
        model.lockState = Model.LockState.locked;
        tileCanvas.AnimateRackGlint();
        if (!IsDailyChallenge)
        {
            var dust = tileCanvas.AnimateTilesOff();
            model.GetTrayTiles().ForEach(tile => tile.location = TileData.Location.off);
            yield return Wait.Seconds(dust);
        }

        if (line != null)
        {
            FlyWordToCard(line);
        }
        else
        {
            DropWord();
        }

        yield return Wait.Seconds(WordToCard);
        yield return Wait.Seconds(UpdateMeter(line));
        if (line != null && !IsDailyChallenge)
        {
            yield return Wait.Seconds(Celebrate(line) + AfterCheer);
        }

        yield return Run(ShowChest());
    }

    /// <summary>The round ends without a word.</summary>
    private void DropWord()
    {
        if (!IsDailyChallenge)
        {
            tileCanvas.AnimateRackOff();
            model.GetRackTiles().ForEach(tile => tile.location = TileData.Location.off);
        }

        if (model.timeLeft < 0)
        {
            topBar.ShowOutOfTime();
        }
        else
        {
            topBar.ShowSkippedRound();
        }
    }

    private void FlyWordToCard(ScoreLineData line)
    {
        var sprites = tileCanvas.RemoveRackTileSprites();
        foreach (var sprite in sprites.Where(sprite => sprite.tileData.IsWildcard))
        {
            // On the card a wildcard is the letter that it stood for.
            var tile = sprite.tileData;
            tile.SetNewTileUnlockable(model.playerTileBack);
            sprite.SetRenderer();
            tile.WildCardType = TileData.WildType.none;
            sprite.SetTileData(tile);
        }

        scoreCard.AnimateOurTilesToScoreCard(sprites, line);
        model.GetRackTiles().ForEach(tile => tile.location = TileData.Location.scoreCard);
    }

    /// <summary>Takes the player a step nearer to the full card, or ends that hope. Returns the seconds it takes.</summary>
    private float UpdateMeter(ScoreLineData? line)
    {
        if (!IsTutorialCompleted || IsDailyChallenge)
        {
            return 0;
        }

        var meter = QuintleMeterScript.getInstance();
        if (line == null || (line.word?.Length ?? 0) < line.maxLetterCount)
        {
            meter.AbandonQuintleMeter();
            return 0;
        }

        if (!model.CanAchieveBonus(1))
        {
            return 0;
        }

        meter.QuintleMeterUpdate(line, model.scoreLines1.IndexOf(line));
        return QuintleMeterScript.Seconds;
    }

    private float Celebrate(ScoreLineData line)
    {
        var isFull = model.HasAchievedRoldoBonus(1);
        if (isFull && model.roldeeBonus > 0 && IsTutorialCompleted)
        {
            topBar.ShowRoldoBonus(CheerType.Roldo, report.EventGameType);
            return BonusMessage;
        }

        var baseScore = line.score / Math.Max(1, model.GetCurrentRoundMultiplier());
        if (baseScore <= 9)
        {
            return 0;
        }

        if (!isFull)
        {
            topBar.ShowCheer(ScoreUtil.GetCheerType(baseScore), report.EventGameType);
        }

        return Cheer;
    }
}
