/*
 * Describes a rolling offer and turns its tiers into ordinary campaigns, so that they can be shown
 * and bought like others. IsUsable is the gate: the other methods read tiers and rewards without
 * testing for null, so they count on settings that it accepts. GetTierAsCampaign makes one
 * campaign from a tier and the player's present state, and GetRewardForTokenCount finds what a
 * count of tokens pays.
 */
using BrastelApi;
using Game.Campaigns;
using static CampaignConfig;

/// <summary>A chain of offers that are taken one after the other. Each earns a token, and some counts of tokens pay.</summary>
public sealed class RollingOfferSettings
{
    public string Id { get; set; } = "";

    public List<TokenReward> TokenRewards { get; set; } = [];

    public List<OfferTier> OfferTiers { get; set; } = [];

    /// <summary>Settings from afar may hold anything.</summary>
    internal bool IsUsable => TokenRewards?.TrueForAll(token => CampaignDocument.IsReward(token?.Reward)) == true
        && OfferTiers is [_, ..]
        && OfferTiers.TrueForAll(tier =>
            tier?.Rewards?.TrueForAll(CampaignDocument.IsReward) == true && Templates.Has(CampaignFolders.Rows + tier.PrefabResourcePath));

    public CampaignConfig GetTierAsCampaign(int index)
    {
        var tier = OfferTiers[index];
        // Clones go into a new list, so that the swap below leaves the settings as they were and
        // the next call judges ownership afresh.
        var rewards = tier.Rewards.ConvertAll(reward => reward.Clone());
        // FindIndex gives the first owned tile back, or -1 when there is none. With coins at 0 and
        // an owned tile back at 1, entry 1 becomes the fallback amount in gems.
        if (rewards.FindIndex(CampaignConfigHelper.IsOwnedTileBack) is >= 0 and var owned)
        {
            rewards[owned] = new EventReward(EventCurrencies.Gem, tier.TileFallbackGemsAmount);
        }

        // The index makes the id unique within the chain. The single variant leaves a weighted
        // draw no choice, so the tier's price is fixed.
        return new CampaignConfig
        {
            Id = $"{Id}_rolling_offer_tier_{index}",
            Type = tier.PurchaseType,
            SubCampaignPrefabResource = tier.PrefabResourcePath,
            CustomRewards = RewardUtil.ValidateMergeRewardsList(rewards, UserStateUtil.Data),
            CampaignVariants =
            [
                new()
                {
                    Product = tier.Product,
                    AdPlacementSuffix = tier.AdPlacementSuffix,
                    GameCurrency = tier.GameCurrency,
                    GameCurrencyAmount = tier.GameCurrencyAmount,
                },
            ],
        };
    }

    public List<CampaignConfig> GetAllTiersAsCampaigns() => [.. Enumerable.Range(0, OfferTiers.Count).Select(GetTierAsCampaign)];

    /// <summary>
    /// Only the exact count pays: with milestones at 3 and 5, a count of 4 gives null.
    /// </summary>
    public EventReward? GetRewardForTokenCount(int tokens) =>
        TokenRewards.Find(token => token.TokensRequirement == tokens)?.Reward;

    public sealed record TokenReward(int TokensRequirement, EventReward Reward);

    public sealed class OfferTier
    {
        public CampaignPurchaseType PurchaseType { get; set; } = CampaignPurchaseType.Free;

        public string Product { get; set; } = "";

        public string AdPlacementSuffix { get; set; } = "";

        public BrastelConfig.CurrencyId GameCurrency { get; set; } = BrastelConfig.CurrencyId.Coin;

        public int GameCurrencyAmount { get; set; }

        public List<EventReward> Rewards { get; set; } = [];

        /// <summary>In place of a tile back that the player owns.</summary>
        public int TileFallbackGemsAmount { get; set; } = 200;

        public string PrefabResourcePath { get; set; } = "";
    }
}
