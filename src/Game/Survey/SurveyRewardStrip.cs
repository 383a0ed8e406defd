/*
 * Shows a survey's reward as a label, an icon and an amount. Initialize may be called again with
 * another reward, and it alone decides whether the strip is seen.
 */
namespace Global.PlayerSurvey;

/// <summary>What the survey pays; hidden when it pays nothing.</summary>
public sealed class SurveyRewardStrip : SceneComponent
{
    public required Text Label { get; init; }

    public required IconAmount Prize { get; init; }

    public void Initialize(EventReward? reward, string? labelTerm = null)
    {
        // With no reward the whole object is switched off and its contents stay as they were; a
        // later call with a reward switches it on again.
        Object.Active = reward != null;
        if (reward != null)
        {
            Label.Key = labelTerm;
            // A reward without an image of its own gets the wrapped gift.
            Prize.Icon = RewardUtil.GetConsumableImage(reward.Currency, reward.ItemId) ?? "objects/wrapped-gift";
            Prize.Amount = reward.Amount;
        }
    }
}
