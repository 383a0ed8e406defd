using System.Text.Json.Serialization;

/// <summary>A chest or a card pack. Its look ships with the game; what is in it comes with the settings.</summary>
public sealed class LootBox
{
    public string Name { get; set; } = "";

    [JsonIgnore]
    public string NameTranslationKey { get; init; } = "";

    /// <summary>Its picture while it is closed.</summary>
    [JsonIgnore]
    public string LootBoxImage { get; init; } = "";

    /// <summary>A chest's picture once it is open.</summary>
    [JsonIgnore]
    public string OpenImage { get; init; } = "";

    /// <summary>Gives a pack its foil, ribbon and colours.</summary>
    [JsonIgnore]
    public Rarity PackRarity { get; init; }

    /// <summary>A pack as it is shown while it is opened.</summary>
    public string CardPackFoilMaterial => $"own/card-pack-large-{PackRarity.ToString().ToLowerInvariant()}";

    public string CardPackShopPopupBanner => RewardUtil.GetRarityUiData(PackRarity).Ribbon;

    [JsonIgnore]
    public SKColor CardPackShopPopupBannerTextColor => PackRarity == Rarity.Epic ? Colours.DarkBlue : SKColors.White;

    public List<LootBoxReward> Rewards { get; set; } = [];

    /// <summary>Of its cards.</summary>
    public ChanceSettings ChanceSettings { get; set; } = new();

    /// <summary>Further cards, for a video or for gems.</summary>
    public int BonusCardAmount { get; set; }

    public ChanceSettings BonusCardChanceSettings { get; set; } = new();

    public int BonusCardGemCost { get; set; } = 10;

    /// <summary>Only then does a record of the settings say anything about the further cards.</summary>
    public bool ServerDefinedBonusCardSettings { get; set; }

    /// <summary>The set that the last roll drew its cards for, if any.</summary>
    public string CurrentThemedUnlockableSetId { get; set; } = "";

    public string LootboxID => RewardTerms.LOOTBOX_PREFIX + Name;

    public bool IsCardPackType => RewardUtil.IsRewardListSuitableForCardPack(Rewards.ConvertAll(entry => entry.Reward));

    /// <summary>It holds something, and not itself.</summary>
    internal bool IsSound =>
        Rewards is [_, ..]
        && Rewards.TrueForAll(entry => entry?.Reward != null && RewardUtil.LootboxIdOf(entry.Reward) != LootboxID)
        && ChanceSettings is { IsSound: true }
        && BonusCardChanceSettings is { IsSound: true };

    public string GetTranslatedName() => Texts.Get(NameTranslationKey);

    /// <summary>The same: names are wrapped where they need to be.</summary>
    public string GetTranslatedNameSpaced() => GetTranslatedName();

    /// <summary>What one opening gives. Its cards have a rarity, but no tile back yet.</summary>
    public List<EventReward> Roll(ThemedUnlockableSet? themedSet = null) => Roll(Rewards, ChanceSettings, themedSet);

    public List<EventReward> BonusRoll(ThemedUnlockableSet? themedSet = null) =>
        Roll([new() { Reward = new(EventCurrencies.Shard, BonusCardAmount) }], BonusCardChanceSettings, themedSet);

    public void ImportLootbox(LootBox received)
    {
        Name = received.Name;
        Rewards = received.Rewards;
        ChanceSettings = new(received.ChanceSettings);
        CurrentThemedUnlockableSetId = received.CurrentThemedUnlockableSetId;
        if (received.ServerDefinedBonusCardSettings)
        {
            BonusCardAmount = received.BonusCardAmount;
            BonusCardChanceSettings = new(received.BonusCardChanceSettings);
            BonusCardGemCost = received.BonusCardGemCost;
        }
    }

    private List<EventReward> Roll(List<LootBoxReward> guaranteed, ChanceSettings chances, ThemedUnlockableSet? themedSet)
    {
        CurrentThemedUnlockableSetId = themedSet?.ID ?? "";
        var random = Luck.Current.Random;
        if (chances.TotalChance != 100)
        {
            var (sign, cure) = chances.TotalChance > 100 ? ('>', "Decrease") : ('<', "Increase");
            Log.Warning($"<color=yellow>{Name} rolled with chance of {sign}100%! (Not critical, but can affect accuracy of"
                + $" intended chance. {cure} chance numbers to match exactly 100%.</color>");
        }

        var rewards = guaranteed.ConvertAll(entry => entry.Draw(random));
        foreach (var cards in rewards.Where(reward => reward.Currency == EventCurrencies.Shard))
        {
            cards.ItemId = CurrentThemedUnlockableSetId;
        }

        RewardUtil.GenerateShardsWithRarity(ref rewards, chances, random);
        return rewards;
    }
}

/// <summary>A loot box, and the set that its cards are for.</summary>
public sealed record LootboxAndThemedSet(LootBox LootBox, ThemedUnlockableSet? ThemedSet);
