namespace MatchMain;

/// <summary>Swaps and hints: what the player may ask for during a round, free, for gems or for a video.</summary>
public sealed partial class Controller
{
    private const float BackToTray = 0.33f;

    /// <summary>Whether there is a word or one more letter to reveal. Ask before a hint is offered for a price.</summary>
    public bool IsHintAvailable => model.GetFirstUnusedScoreLine() is { } line
        && (line.hintRevealCount > 0 ? line.hintRevealCount < line.maxLetterCount : hintWords.For(line) != null);

    private bool IsSwapMatch => report.SwapType != SwapTypes.Hint;

    /// <summary>Until its help comes nothing else can be begun, so that nobody has watched for nothing.</summary>
    public void BeginVideo()
    {
        WatchingVideo = true;
        input.Close();
    }

    public void FreeInputAfterVideo()
    {
        if (IsBuilding)
        {
            input.Open();
        }
    }

    /// <summary>A free swap.</summary>
    public void SwapClick()
    {
        if (IsBuilding && IsSwapMatch)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_SWAP_CLICKED);
            input.CloseAndRun(CompleteSwap(isBought: false, isVideo: false));
        }
    }

    /// <param name="cost">In gems; 0 when a video was watched for it.</param>
    public void BonusSwapClick(int cost)
    {
        if (!IsBuilding || !IsSwapMatch || !input.IsOpen)
        {
            return;
        }

        if (model.CollectiblesActive)
        {
            Collectibles.AddNewCollectible(model);
        }

        input.CloseAndRun(CompleteSwap(isBought: true, isVideo: cost == 0));
        if (cost > 0)
        {
            PlayerCounts.RememberFirstPaidSwap();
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
        line.SetHint(line.hintRevealCount > 0 ? line.hintWord : hintWords.For(line), line.hintRevealCount + 1);
        record.AddHintToMatchReport(line, isBought: cost > 0);
        AnalyticsInterface.Instance.OnUseHint(model.currentRound, line.hintRevealCount, line.hintWord!.Length);
        if (cost > 0)
        {
            Purse.Gems.Spend(cost, "BonusHint");
        }

        input.CloseDuring(CompleteHint(line));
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
        PlayerCounts.CountSwap();
        yield return Wait.Seconds(dust);
        ShowDealtTiles(dealt);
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
    }
}
