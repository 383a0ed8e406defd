namespace MatchMain;

/// <summary>Moves letters between tray and rack, and shows on the card where the rack's word fits.</summary>
public sealed partial class Controller
{
    private const string InputRoutine = "Input";

    // A moment longer than a flight, so that the tile has landed.
    private const float Landing = 0.01f;

    public void TrayTileClick(TileData tile)
    {
        if (IsBuilding && tile.location == TileData.Location.tray && model.GetRackTiles().Count < TraySize)
        {
            Run(MoveTileFromTrayToRack(tile), InputRoutine);
        }
    }

    public void RackTileClick(TileData tile)
    {
        if (IsBuilding && tile.location == TileData.Location.rack && !tile.IsWildcard)
        {
            Run(MoveTileFromRackToTray(tile), InputRoutine);
        }
    }

    /// <summary>Keeps all other input out until the tile has settled, even when one that was tapped before lands meanwhile.</summary>
    public void DragBegin()
    {
        EndInput();
        model.lockState = Model.LockState.locked;
    }

    public void DragEnterRack(TileData tile) => DragTo(TileData.Location.rack, tile);

    public void DragExitRack(TileData tile) => DragTo(TileData.Location.tray, tile);

    /// <summary>The dragged tile has settled, and the rack reads like this now.</summary>
    public void DragComplete(IReadOnlyList<TileData> newOrder)
    {
        if (IsBuilding)
        {
            CurrentRackOrderChange(newOrder);
            model.lockState = Model.LockState.unlocked;
        }
    }

    public void Shuffle()
    {
        if (IsBuilding)
        {
            AnalyticsInterface.Instance.OnShuffleButtonClick();
            RunAlone(ShuffleTrayTiles());
        }
    }

    public void Clear()
    {
        if (IsBuilding)
        {
            RunAlone(ClearRack());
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
            ReCalculateChoiceWildCard();
        }

        OurWordIsValid = TileUtil.ReCalculateScoreLines(
            model.GetCurrentBuildWord(),
            model.scoreLines1,
            model.GetCurrentRoundMultiplier(),
            model.currentRound,
            IsDailyChallenge,
            model.GetPlayedWords(1));
        HintSubmitWordsCountdown = 0;
        ShowScoreLines();
    }

    /// <summary>No hand may go on moving tiles, nor let input in again.</summary>
    private void EndInput() => Stop(InputRoutine);

    /// <summary>Starts what keeps all other input out.</summary>
    private void RunAlone(IEnumerable<Wait?> steps)
    {
        EndInput();
        model.lockState = Model.LockState.locked;
        Run(steps, InputRoutine);
    }

    private IEnumerable<Wait?> MoveTileFromTrayToRack(TileData tile)
    {
        model.lockState = Model.LockState.tileTapsOnly;
        PlaySound("AddToRack");
        var flight = tileCanvas.AnimateToRack(tile);
        model.ChangeTileLoc(tile, TileData.Location.rack);
        AfterRackChange();
        yield return Wait.Seconds(flight + Landing);
        model.lockState = Model.LockState.unlocked;
    }

    private IEnumerable<Wait?> MoveTileFromRackToTray(TileData tile)
    {
        model.lockState = Model.LockState.tileTapsOnly;
        PlaySound("RemoveFromRack");
        model.ChangeTileLoc(tile, TileData.Location.tray);
        var flight = tileCanvas.AnimateFromRack(tile, nudgeRemaining: true);
        AfterRackChange();
        yield return Wait.Seconds(flight);
        model.lockState = Model.LockState.unlocked;
    }

    private IEnumerable<Wait?> ShuffleTrayTiles()
    {
        tileCanvas.ResetTiles();
        PlaySound("Shuffle");
        TileUtil.ShuffleTiles(model.GetTrayTiles());
        yield return Wait.Seconds(tileCanvas.ShuffleTiles() + Landing);
        tileCanvas.ResetTiles();
        model.lockState = Model.LockState.unlocked;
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
        model.lockState = Model.LockState.unlocked;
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
