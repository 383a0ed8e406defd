/*
 * Spends a wildcard for the player and lets them step through its letters, in both cases only
 * while a word is being built. A confirmed click is written to the report and saved first, then
 * AddWildCard runs with input closed, makes room on a full rack and lays the tile there. Both
 * paths end by updating the score card and the buttons.
 */
using Kov.Core.Tracking;

namespace MatchMain;

/// <summary>A tile that stands for any letter that makes the rack a word.</summary>
public sealed partial class Controller
{
    public void WildcardButtonClick() => topBar.ShowWilecardSelector();

    public void WildcardOverlayClick() => topBar.HideWilecardConfirmation();

    /// <summary>Spends a wildcard, if the player has one.</summary>
    public void WildcardConfirmClick()
    {
        topBar.HideWilecardConfirmation();
        // Checked on confirming, since the round can end while the question is open; a wildcard
        // already active also stops a second one.
        if (!IsBuilding || model.IsWildCardActive || WildcardController.Instance.Owned == 0)
        {
            return;
        }

        report.CurrentWildCard = TileData.WildType.choice;
        report.TotalWildcardsUsed++;
        record.Save();
        WildcardController.Instance.ActivateWildcard();
        TrackingApi.Trackeconomy_engagement(
            null, "wildcard_played", "1", "wildcard", "1", "Wildcard", AnalyticsInterface.GetNewLinkID());
        input.CloseDuring(AddWildCard());
    }

    /// <summary>Steps through the letters that the wildcard may stand for.</summary>
    public void WildcardTileClick(TileData tile, bool isUp)
    {
        if (!IsBuilding || tile.PossibleWildcardLetters.Count == 0)
        {
            return;
        }

        wildcardLetters.Step(tile, isUp ? -1 : 1);
        UpdateActiveScoreCard(recalculateWildcard: false);
        canvas.UpdateButtons();
    }

    private IEnumerable<Wait?> AddWildCard()
    {
        // With all 7 places taken the rack is emptied first, and its waits are passed on; with 6
        // tiles the wildcard becomes the seventh.
        if (model.GetRackTiles().Count >= Dealer.TraySize)
        {
            foreach (var wait in ClearRack())
            {
                yield return wait;
            }
        }

        PutWildcardOnRack(TileData.WildType.choice);
        UpdateActiveScoreCard(recalculateWildcard: true);
        canvas.UpdateButtons();
    }

    private void PutWildcardOnRack(TileData.WildType type)
    {
        // Position -1 lies outside the tray's slots, 0 to 6.
        var wildcard = new TileData(-1, WildcardLetters.NoLetter, 0, MatchModel.ClassicTileBack) { WildCardType = type };
        model.tiles.Add(wildcard);
        tileCanvas.AddWildCardSprite(wildcard);
        model.ChangeTileLoc(wildcard, TileData.Location.rack);
    }
}
