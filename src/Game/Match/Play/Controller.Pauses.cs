/*
 * Leads on from the player's word to the next step, and keeps buttons and gem count up to date.
 * ShowChest updates the chest meter, pays out a full chest and asks for an interstitial, whose
 * callback ContinueMatch goes on through MoveAnimsComplete. The other methods answer events such
 * as a purchase or a change in the wallet.
 */
namespace MatchMain;

/// <summary>What may come between the player's word and the opponent's: a full chest, an advertisement.</summary>
public sealed partial class Controller
{
    public void AddGemsClick()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            PopupManager.Instance?.ShowShopPopup();
        }
    }

    public void PopupPurchaseComplete() => canvas.UpdateButtons();

    private IEnumerable<Wait?> ShowChest()
    {
        var meter = PvPChestMeter.getInstance();
        meter.UpdatePvPChest();
        yield return Wait.Seconds(ChestPoints);
        var chest = RewardUtil.PvPChestController;
        // Asks without cashing out, so that the win can be shown first; the payout follows below,
        // and the meter is reset once no popup is open.
        if (chest.CheckPayout(cashOutAndReset: false) >= 1)
        {
            meter.WinPvPChest();
            yield return Wait.Seconds(ChestWon);
            chest.CheckPayout(cashOutAndReset: true);
            yield return Wait.While(() => PopupManager.Instance is { HasPopup: true });
            meter.ResetPvPChest();
        }

        AdManager.Instance.TryPlayInterstitial(
            new InterstitialSettings
            {
                InterstitialGameType = report.InterstitialType,
                InterstitialPlacements = [InterstitialPlacement.AfterRound],
            },
            _ => ContinueMatch());
    }

    private void ContinueMatch()
    {
        // The match may have ended while the chest or the advertisement was shown; going on would
        // start a step in a finished match.
        if (model.matchState != MatchModel.MatchState.complete)
        {
            // First this: what comes next may want to keep input out.
            input.Open();
            MoveAnimsComplete();
        }
    }

    private void OnServerOffsetUpdated()
    {
        PlayerCounts.ValidateNeverpayerSettings();
        canvas.UpdateButtons();
    }

    private void DiamondWalletUpdated()
    {
        scoreCard.UpdateDiamondsText(Purse.Gems.Amount);
        if (IsActive)
        {
            canvas.UpdateButtons();
        }
    }

    private void AppReconnected()
    {
        if (IsActive && report.TimeLimitType != TimeLimitTypes.None && !ConnectionManager.getInstance().Connected)
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("connection_returned"));
        }
    }
}
