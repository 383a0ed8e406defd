namespace MatchMain;

/// <summary>Keeps the match's report in step with what happens on the screen, and has it saved.</summary>
internal sealed class MatchRecord(MatchModel model, MatchReport report)
{
    private float timePassed;
    private float timeBooked;

    public void Save()
    {
        // Between rounds the report holds the next one's time already.
        if (report.TimeLimitType != TimeLimitTypes.Round || model.roundStage == MatchModel.RoundStage.swapping)
        {
            report.TimeRemaining = model.timeLeft;
        }

        SaveDataManager.Instance.SaveActiveMatches(GameModel.getInstance().activeMatchReports);
    }

    /// <summary>A round that was begun in an earlier visit goes on with its swaps and its time.</summary>
    public void OpenRound()
    {
        model.SwapsUsedThisRound = report.SwapsUsedThisRound;
        model.SwapsBoughtThisRound = report.SwapsBoughtThisRound;
        model.SwapsRewardedVideoThisRound = report.SwapsRewardedVideoThisRound;
        model.tilesDrawnThisRound = report.TilesDrawnThisRound;
        if (report.TimeLimitType == TimeLimitTypes.Round)
        {
            model.timeLeft = report.TimeRemaining;
        }
    }

    public void RecordDraw(int drawn)
    {
        model.tilesDrawnThisRound += drawn;
        report.SwapsUsedThisRound = model.SwapsUsedThisRound;
        report.SwapsBoughtThisRound = model.SwapsBoughtThisRound;
        report.SwapsRewardedVideoThisRound = model.SwapsRewardedVideoThisRound;
        report.TilesDrawnThisRound = model.tilesDrawnThisRound;
        report.CurrentLetters = string.Concat(model.tiles.Where(tile => !tile.IsWildcard).Select(tile => tile.letter));
        foreach (var (row, line) in (report.BoardRows ?? []).Zip(model.scoreLines1))
        {
            row.Collectibles = [.. line.collectibles];
        }

        Save();
    }

    public void AddHintToMatchReport(ScoreLineData line, bool isBought)
    {
        report.CurrentHint = new HintData
        {
            Word = line.hintWord,
            Row = model.scoreLines1.IndexOf(line),
            RevealCount = line.hintRevealCount,
        };
        report.TotalHintsBought += isBought ? 1 : 0;
        report.TotalHintsRewardedVideo += isBought ? 0 : 1;
        Save();
    }

    public void AddRoundToMatchReport(int playerNum, string? word, int row, int drawnTileCount, int points)
    {
        var rounds = playerNum == 1 ? report.RoundData1 : report.RoundData2;
        rounds.Add(new RoundData { Word = word, Row = row, DrawnTileCount = drawnTileCount, Score = points });
    }

    public void UpdateMatchTotalScore(int playerNum)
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
    public void ClearDuplicateHints(string? word)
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
    public void CloseRound()
    {
        report.CurrentLetters = "";
        model.tilesDrawnThisRound = 0;
        report.TotalSwapsUsed += model.SwapsUsedThisRound;
        report.TotalSwapsBought += model.SwapsBoughtThisRound;
        report.TotalSwapsRewardedVideo += model.SwapsRewardedVideoThisRound;
        ResetSwapVars();
    }

    public void CountTime(float seconds) => timePassed += seconds;

    /// <summary>Adds what has passed since the last time, so it may be called as often as one likes.</summary>
    public void UpdateMatchTimes()
    {
        report.CumulativeMatchTime += timePassed - timeBooked;
        report.MatchTime = timeBooked = timePassed;
        Save();
    }

    public void EndVisit()
    {
        UpdateMatchTimes();
        timePassed = timeBooked = 0;
    }

    private void ResetSwapVars()
    {
        report.SwapsBoughtThisRound = report.SwapsUsedThisRound = report.SwapsRewardedVideoThisRound = 0;
        model.SwapsBoughtThisRound = model.SwapsUsedThisRound = model.SwapsRewardedVideoThisRound = 0;
        report.TilesDrawnThisRound = 0;
        report.CurrentWildCard = TileData.WildType.none;
        if (report.TimeLimitType == TimeLimitTypes.Round)
        {
            report.TimeRemaining = model.totalTime;
        }

        Save();
    }
}
