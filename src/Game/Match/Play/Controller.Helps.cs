namespace MatchMain;

/// <summary>Swaps and hints: what the player may ask for during a round, free, for gems or for a video.</summary>
public sealed partial class Controller
{
    private const float BackToTray = 0.33f;

    /// <summary>The round for which a hint word was last looked for, and the word.</summary>
    private (int Round, string? Word) hintWord;

    /// <summary>Whether there is a word or one more letter to reveal. Ask before a hint is offered for a price.</summary>
    public bool IsHintAvailable => model.GetFirstUnusedScoreLine() is { } line
        && (line.hintRevealCount > 0 ? line.hintRevealCount < line.maxLetterCount : FindHintWord(line) != null);

    private bool IsSwapMatch => report.SwapType != SwapTypes.Hint;

    /// <summary>A free swap.</summary>
    public void SwapClick()
    {
        if (IsBuilding && IsSwapMatch)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_SWAP_CLICKED);
            RunAlone(CompleteSwap(isBought: false, isVideo: false));
        }
    }

    /// <param name="cost">In gems; 0 when a video was watched for it.</param>
    public void BonusSwapClick(int cost)
    {
        if (!IsBuilding || !IsSwapMatch || model.lockState != Model.LockState.unlocked)
        {
            return;
        }

        RunAlone(CompleteSwap(isBought: true, isVideo: cost == 0));
        if (cost > 0)
        {
            RememberFirstPaidSwap();
            Purse.Gems.Spend(cost, "BonusSwap");
        }

        RewardManager.Instance.TriggerRewardUiUpdate();
    }

    /// <summary>Reveals a letter of a word for the first free line, and lays the letters known so far on the rack.</summary>
    /// <param name="cost">In gems; 0 when a video was watched for it.</param>
    public void BonusHintClick(int cost)
    {
        if (!IsBuilding || IsSwapMatch || !IsHintAvailable)
        {
            return;
        }

        var line = model.GetFirstUnusedScoreLine()!;
        line.SetHint(line.hintRevealCount > 0 ? line.hintWord : FindHintWord(line), line.hintRevealCount + 1);
        report.CurrentHint = new HintData
        {
            Word = line.hintWord,
            Row = model.scoreLines1.IndexOf(line),
            RevealCount = line.hintRevealCount,
        };
        report.TotalHintsRewardedVideo += cost == 0 ? 1 : 0;
        report.TotalHintsBought += cost > 0 ? 1 : 0;
        Save();
        AnalyticsInterface.Instance.OnUseHint(model.currentRound, line.hintRevealCount, line.hintWord!.Length);
        if (cost > 0)
        {
            Purse.Gems.Spend(cost, "BonusHint");
        }

        RunAlone(CompleteHint(line));
        RewardManager.Instance.TriggerRewardUiUpdate();
    }

    /// <summary>
    /// The letters are drawn and saved before the old tiles have gone: a match killed meanwhile has them, and the price
    /// that was paid for them.
    /// </summary>
    private IEnumerable<Wait?> CompleteSwap(bool isBought, bool isVideo)
    {
        var dust = tileCanvas.AnimateTilesOff();
        PlaySound("SwapTiles");
        model.SwapsUsedThisRound++;
        model.SwapsRewardedVideoThisRound += isVideo ? 1 : 0;
        model.SwapsBoughtThisRound += isBought && !isVideo ? 1 : 0;
        var dealt = DrawTiles();
        CountSwap();
        yield return Wait.Seconds(dust);
        ShowDealtTiles(dealt);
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

    /// <summary>A word of everyday use that fills the line, else any that does.</summary>
    private string? FindHintWord(ScoreLineData line)
    {
        if (hintWord.Round != model.currentRound)
        {
            var dictionary = DictionaryManager.getInstance();
            var letters = dictionary.DailyChallengeLetters ?? "";
            var daily = dictionary.FindDisplayAllMatchingWords(letters, WordListType.dailyChallenge);
            var everyday = dictionary.FindDisplayAllMatchingWords(letters, WordListType.bot).Where(daily.ToHashSet().Contains);
            var played = model.GetPlayedWords(1);
            var found = everyday.Concat(daily)
                .FirstOrDefault(word => word.Length == line.maxLetterCount && !played.Contains(word));
            hintWord = (model.currentRound, found);
            Log.Info($"[{nameof(Controller)}]: hint for line {model.scoreLines1.IndexOf(line)}: '{found}'");
        }

        return hintWord.Word;
    }

    private IEnumerable<Wait?> CompleteHint(ScoreLineData line)
    {
        var revealed = line.hintWord![..line.hintRevealCount];
        var rack = model.GetRackTiles();
        var kept = rack.Zip(revealed).TakeWhile(pair => pair.First.letter == pair.Second.ToString()).Count();
        foreach (var tile in rack.Skip(kept))
        {
            PlaySound("RemoveFromRack");
            model.ChangeTileLoc(tile, TileData.Location.tray);
            tileCanvas.AnimateFromRack(tile, nudgeRemaining: true);
        }

        if (kept < rack.Count)
        {
            yield return Wait.Seconds(BackToTray);
        }

        scoreCard.UpdateScoreLines();
        PlaySound("AddToRack");
        if (kept == revealed.Length)
        {
            tileCanvas.AnimatHintEffect(rack[kept - 1]);
        }

        for (var i = kept; i < revealed.Length; i++)
        {
            var letter = revealed[i].ToString();
            if (model.GetTrayTiles().Find(tile => tile.letter == letter) is not { } next)
            {
                continue;
            }

            var flight = tileCanvas.AnimateToRack(next);
            if (i == revealed.Length - 1)
            {
                tileCanvas.AnimatHintEffect(next);
            }

            model.ChangeTileLoc(next, TileData.Location.rack);
            yield return Wait.Seconds(flight + Landing);
        }

        scoreCard.ShowHintEffect(line);
        PlaySound("DailyChallengeHint");
        UpdateActiveScoreCard(recalculateWildcard: true);
        canvas.UpdateButtons();
        model.lockState = Model.LockState.unlocked;
    }

    private static void RememberFirstPaidSwap()
    {
        var data = UserStateUtil.Data;
        if (ServerTimeUtil.IsDayZero() && !data.MadePaidSwapOnDayZero)
        {
            data.MadePaidSwapOnDayZero = true;
            UserStateUtil.WriteDataToDiskAndServer(data);
        }
    }

    private static void CountSwap()
    {
        var data = UserStateUtil.Data;
        StatsManager.Instance.UpdateTrackedStat("achievement_madeswaps", 1, data);
        StatsManager.Instance.UpdateTrackedStat("gameplay_madeswaps", 1, data);
        UserStateUtil.WriteDataToDisk(data);
    }
}
