using Kov.Core.Tracking;

namespace MatchMain;

/// <summary>A tile that stands for any letter that makes the rack a word.</summary>
public sealed partial class Controller
{
    private const string NoLetter = "*";
    private const string WildcardTileBack = "TileBack_Wildcard";
    private const string DarkWildcardTileBack = "TileBack_WildcardDark";

    public void WildcardButtonClick() => topBar.ShowWilecardSelector();

    public void WildcardOverlayClick() => topBar.HideWilecardConfirmation();

    /// <summary>Spends a wildcard, if the player has one.</summary>
    public void WildcardConfirmClick()
    {
        topBar.HideWilecardConfirmation();
        if (!IsBuilding || model.IsWildCardActive || InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard) == 0)
        {
            return;
        }

        report.CurrentWildCard = TileData.WildType.choice;
        report.TotalWildcardsUsed++;
        Save();
        WildcardController.Instance.ActivateWildcard();
        TrackingApi.Trackeconomy_engagement(
            "", "wildcard_played", "1", "wildcard", "1", "Wildcard", AnalyticsInterface.GetNewLinkID());
        RunAlone(AddWildCard());
    }

    /// <summary>Steps through the letters that the wildcard may stand for.</summary>
    public void WildcardTileClick(TileData tile, bool isUp)
    {
        var count = tile.PossibleWildcardLetters.Count;
        if (!IsBuilding || count == 0)
        {
            return;
        }

        tile.CurrentWildcardLetterPos = (tile.CurrentWildcardLetterPos + (isUp ? -1 : 1) + count) % count;
        UpdateChoiceWildcardLetter(tile);
        UpdateActiveScoreCard(recalculateWildcard: false);
        canvas.UpdateButtons();
    }

    private IEnumerable<Wait?> AddWildCard()
    {
        if (model.GetRackTiles().Count >= TraySize)
        {
            yield return Run(ClearRack(), InputRoutine);
        }

        PutWildcardOnRack(TileData.WildType.choice);
        UpdateActiveScoreCard(recalculateWildcard: true);
        canvas.UpdateButtons();
        model.lockState = Model.LockState.unlocked;
    }

    private void PutWildcardOnRack(TileData.WildType type)
    {
        var wildcard = new TileData(-1, NoLetter, 0, Model.ClassicTileBack) { WildCardType = type };
        model.tiles.Add(wildcard);
        tileCanvas.AddWildCardSprite(wildcard);
        model.ChangeTileLoc(wildcard, TileData.Location.rack);
    }

    private void ReCalculateChoiceWildCard()
    {
        var wildcard = model.GetCurrentWildcard()!;
        wildcard.SetNewLetter(NoLetter, 0);
        wildcard.PossibleWildcardLetters = [];
        wildcard.CurrentWildcardLetterPos = -1;
        wildcard.SetNewTileUnlockable(DarkWildcardTileBack);
        if (model.GetRackTiles().Count > 1)
        {
            TileUtil.GetPossibleChoiceWildcardLetters(model.GetCurrentBuildWord(), out var letters, out var best);
            if (letters.Count > 0)
            {
                wildcard.PossibleWildcardLetters = letters;
                wildcard.CurrentWildcardLetterPos = best;
                wildcard.SetNewTileUnlockable(WildcardTileBack);
                UpdateChoiceWildcardLetter(wildcard);
            }
        }

        tileCanvas.UpdateWildCardSprite(wildcard);
    }

    private void UpdateChoiceWildcardLetter(TileData wildcard)
    {
        var letter = wildcard.PossibleWildcardLetters[wildcard.CurrentWildcardLetterPos].ToString();
        wildcard.SetNewLetter(letter, PointsOf(letter, model.GetCurrentRoundMultiplier()));
        tileCanvas.UpdateWildCardSprite(wildcard);
    }
}
