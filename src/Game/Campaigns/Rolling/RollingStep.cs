/*
 * Carries out the taking of one tier: Take notes the tier in the chain's saved state, awards the
 * token reward by the route that its currency needs, and then writes the player's data.
 */
using System.Text.Json.Serialization;

/// <summary>A tier's place in its chain. It travels with the tier's goods, so that both are written together.</summary>
/// <param name="ChainId">The id of the rolling campaign.</param>
public sealed record RollingStep(string ChainId, int Index, bool IsLast, EventReward? TokenReward)
{
    /// <summary>
    /// Indices start at 0, so after two tokens the step with Index 2 is next. It is worked out from
    /// the saved state and so isn't written.
    /// </summary>
    [JsonIgnore]
    public bool IsNext => Chain.GetRollingOfferUserStateItem().TokensObtained == Index;

    /// <summary>
    /// Only the id is filled in, which is enough for calls such as FromLocationID.
    /// </summary>
    private CampaignConfig Chain => new() { Id = ChainId };

    public void Take()
    {
        var (chain, data) = (Chain, UserStateUtil.Data);
        chain.GetRollingOfferUserStateItem().LastTierPurchasedIndex = Index;
        if (TokenReward != null && RewardUtil.IsRewardTopBarCurrency(TokenReward.Currency))
        {
            RewardManager.Instance.AwardCurrencyBarRewards(data, [TokenReward]);
        }
        else if (TokenReward?.Currency == EventCurrencies.TileBack)
        {
            RewardManager.Instance.AwardSingleTileback(
                TokenReward, chain.FromLocationID(), AnalyticsInterface.GetNewLinkID(), showPopup: true);
        }
        else if (TokenReward != null)
        {
            RewardManager.Instance.AwardVarious(
                [TokenReward],
                chain.FromLocationID(),
                AnalyticsInterface.GetNewLinkID(),
                data,
                triggerUiUpdate: false,
                awardShardsWithPopup: true);
        }

        // The write follows both the index and the award, so that neither is left for a later
        // save.
        UserStateUtil.WriteDataToDiskAndServer(data);
        if (IsLast)
        {
            chain.LogPurchase();
        }
    }
}
