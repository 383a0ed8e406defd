/*
 * Takes the calls by which the match's buttons, tiles and animations report to the controller. The
 * methods have empty bodies, so calling them changes neither the model nor the screen, and callers
 * must not expect a result or a follow-up call. They share the class with the state kept in the
 * controller's other half, and are reached through Controller.getInstance().
 */
using Global;

namespace MatchMain;

public sealed partial class Controller
{
    public void RoundIntroAnimComplete() { }

    public void TrayTileClick(TileData tile) { }

    public void RackTileClick(TileData tile) { }

    public void DragBegin() { }

    public void DragEnterRack(TileData tile) { }

    public void DragExitRack(TileData tile) { }

    public void DragComplete(IReadOnlyList<TileData> newOrder) { }

    public void Shuffle() { }

    public void Clear() { }

    public void TrayTilesAnimationComplete() { }

    public void ScoreLineClick(ScoreLineData line) { }

    public void ScoreCardDrag() { }

    public void SkipThisRound() { }

    public void SkipThisRoundClicked() { }

    public void PointBlockLandCallback() { }

    /// <summary>
    /// Reached from CheerScript.BonusAnimFinished, which its animation calls at the end.
    /// </summary>
    public void PlayerBonusAnimCallback() { }

    public void OpponentBonusAnimCallback() { }

    public void SwapClick() { }

    public void BonusSwapClick(int cost) { }

    public void BonusHintClick(int cost) { }

    public void WildcardButtonClick() { }

    public void WildcardConfirmClick() { }

    public void WildcardOverlayClick() { }

    public void WildcardTileClick(TileData tile, bool isUp) { }

    public void AddGemsClick() { }

    public void PopupPurchaseComplete() { }

    public void GameOver() { }

    public void MenuClick() { }

    public void MenuOverlayClick() { }

    public void ResignClicked(bool alsoReport) { }

    public void ResultsButtonClick() { }

    public void HomeButtonClick() { }

    public void PlayerStatsClicked() { }

    public void OpponentStatsClicked() { }

    /// <summary>
    /// A constant answer that does not depend on the state of the match.
    /// </summary>
    public bool BackButtonAllowed => true;

    public void BackButtonClick() { }
}
