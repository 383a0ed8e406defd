namespace MatchMain;

/// <summary>Moves letters between tray and rack, and shows on the card where the rack's word fits.</summary>
public sealed partial class Controller
{
    // A moment longer than a flight, so that the tile has landed.
    private const float Landing = 0.01f;

    /// <summary>
    /// Who knows the letters needn't wait for the game: a tap that comes too early counts as soon as the tiles are free. In
    /// a daily challenge they are known all the time.
    /// </summary>
    public void Tap(Action tap)
    {
        // Keys may come before the match has begun.
        if (report == null)
        {
            return;
        }

        if (model.lockState != MatchModel.LockState.locked)
        {
            tap();
        }
        else if (IsInView && (IsBuilding || (IsActive && report.IsDailyChallenge)))
        {
            input.KeepEarlyTap(tap);
        }
    }

    public void TrayTileClick(TileData tile)
    {
        if (IsBuilding && tile.location == TileData.Location.tray && model.GetRackTiles().Count < Dealer.TraySize)
        {
            input.OnlyTapsDuring(MoveTileFromTrayToRack(tile));
        }
    }

    public void RackTileClick(TileData tile)
    {
        if (IsBuilding && tile.location == TileData.Location.rack && !tile.IsWildcard)
        {
            input.OnlyTapsDuring(MoveTileFromRackToTray(tile));
        }
    }

    /// <summary>Keeps all other input out until the tile has settled, even when one that was tapped before lands meanwhile.</summary>
    public void DragBegin() => input.Close();

    public void DragEnterRack(TileData tile) => DragTo(TileData.Location.rack, tile);

    public void DragExitRack(TileData tile) => DragTo(TileData.Location.tray, tile);

    /// <summary>The dragged tile has settled, and the rack reads like this now.</summary>
    public void DragComplete(IReadOnlyList<TileData> newOrder)
    {
        if (IsBuilding)
        {
            CurrentRackOrderChange(newOrder);
            input.Open();
        }
    }

    public void Shuffle()
    {
        if (IsBuilding)
        {
            AnalyticsInterface.Instance.OnShuffleButtonClick();
            input.CloseDuring(ShuffleTrayTiles());
        }
    }

    public void Clear()
    {
        if (IsBuilding)
        {
            input.CloseDuring(ClearRack());
        }
    }

    /// <summary>Plays the word that the line shows.</summary>
    public void ScoreLineClick(ScoreLineData line)
    {
        if (IsBuilding && line.lineState == ScoreLineData.LineState.preview)
        {
            SubmitOurWord(line, line.word);
            PlaySound("UIClickForward");
        }
    }

    public void ScoreCardDrag() => topBar.HideMoreGames();

    /// <summary>Looks anew where the rack's word fits.</summary>
    public void UpdateActiveScoreCard(bool recalculateWildcard)
    {
        if (recalculateWildcard && model.IsWildCardActive)
        {
            wildcardLetters.ReCalculateChoiceWildCard();
        }

        OurWordIsValid = TileUtil.ReCalculateScoreLines(
            model.GetCurrentBuildWord(),
            model.scoreLines1,
            model.GetCurrentRoundMultiplier(),
            model.currentRound,
            report.IsDailyChallenge,
            model.GetPlayedWords(1));
        tips.HintSubmitWordsCountdown = 0;
        ShowScoreLines();
    }

    private IEnumerable<Wait?> MoveTileFromTrayToRack(TileData tile)
    {
        PlaySound("AddToRack");
        var flight = tileCanvas.AnimateToRack(tile);
        model.ChangeTileLoc(tile, TileData.Location.rack);
        AfterRackChange();
        yield return Wait.Seconds(flight + Landing);
    }

    private IEnumerable<Wait?> MoveTileFromRackToTray(TileData tile)
    {
        PlaySound("RemoveFromRack");
        model.ChangeTileLoc(tile, TileData.Location.tray);
        var flight = tileCanvas.AnimateFromRack(tile, nudgeRemaining: true);
        AfterRackChange();
        yield return Wait.Seconds(flight);
    }

    private IEnumerable<Wait?> ShuffleTrayTiles()
    {
        tileCanvas.ResetTiles();
        PlaySound("Shuffle");
        TileUtil.ShuffleTiles(model.GetTrayTiles());
        yield return Wait.Seconds(tileCanvas.ShuffleTiles() + Landing);
        tileCanvas.ResetTiles();
    }

    private IEnumerable<Wait?> ClearRack()
    {
        PlaySound("Shuffle");
        var letters = model.tiles
            .Where(tile => tile.location == TileData.Location.rack && !tile.IsWildcard)
            .ToList();
        var flight = 0f;
        foreach (var tile in letters)
        {
            model.ChangeTileLoc(tile, TileData.Location.tray);
            flight = tileCanvas.AnimateFromRack(tile, nudgeRemaining: model.GetRackTiles().Count == 1);
        }

        UpdateActiveScoreCard(recalculateWildcard: true);
        canvas.UpdateButtons();
        yield return Wait.Seconds(flight);
    }

    private void DragTo(TileData.Location location, TileData tile)
    {
        if (IsBuilding && tile.location != location)
        {
            model.ChangeTileLoc(tile, location);
        }
    }

    private void CurrentRackOrderChange(IReadOnlyList<TileData> newOrder)
    {
        for (var i = 0; i < newOrder.Count; i++)
        {
            newOrder[i].rackPos = i;
        }

        tileCanvas.ResetTiles();
        AfterRackChange();
    }

    private void AfterRackChange()
    {
        UpdateActiveScoreCard(recalculateWildcard: true);
        canvas.UpdateButtons();
        var word = model.GetCurrentBuildWord();
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_RACK_WORD, word);
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_RACK_CONTAINS, word);
    }
}
