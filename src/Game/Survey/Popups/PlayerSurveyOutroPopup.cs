/*
 * Shows the prize of a finished survey and pays it out. PlayerSurveySlide has already put a clone
 * of it among the unclaimed rewards, and PayOut turns that entry into a payment. The claim button
 * and Escape both go through ClaimSurveyReward, which settles before it dismisses.
 */
using Kov.Core.Tracking;

namespace Global.PlayerSurvey;

/// <summary>Thanks for the answers, and pays the prize however it is closed.</summary>
public sealed class PlayerSurveyOutroPopup : PopUp
{
    private EventReward? prize;

    public required Button ClaimButton { get; init; }

    public required SurveyRewardStrip RewardStrip { get; init; }

    /// <param name="reward">It waits among the player's unclaimed rewards.</param>
    public void Initialize(EventReward? reward)
    {
        prize = reward;
        RewardStrip.Initialize(reward, "survey_outro_popup_reward_label");
    }

    public void ClaimSurveyReward()
    {
        Settle();
        DismissPopup();
    }

    public override void EscapeClicked() => ClaimSurveyReward();

    protected override void Wake() => ClaimButton.Clicked += ClaimSurveyReward;

    protected override void PayOut()
    {
        var link = AnalyticsInterface.GetNewLinkID();
        // Saving and tracking depend on PayUnclaimed reporting a payment, and a survey without a
        // prize skips all three. The payment and the tracking event share one link id.
        if (prize != null && RewardManager.Instance.PayUnclaimed(prize, "SurveyReward", link))
        {
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
            TrackingApi.Trackeconomy_engagement(null, "survey_reward", $"{prize.Amount}", $"{prize.Currency}", "1", "dau", link);
        }
    }
}
