using System.Text.Json.Serialization;

namespace Game.Rewards;

/// <summary>Stored by number.</summary>
public enum PrizeKind
{
    Chest = 0,
    CardPack = 1,

    /// <summary>Cards of one tile back, without a pack.</summary>
    Cards = 2,

    /// <summary>Coins for cards that no tile back could take.</summary>
    SpareCards = 3,
    DailyReward = 4,

    /// <summary>On its way to a balance.</summary>
    Flying = 5,

    /// <summary>The player has it, but was not yet told.</summary>
    TileBack = 6,
}

/// <summary>
/// Something that is the player's already, but that a popup hands over. It lies in the player's document until
/// <see cref="Pay"/>, so it comes again when its popup is thrown away or the game is ended.
/// </summary>
public sealed class WaitingPrize(PrizeKind kind, string fromLocation, string linkID)
{
    /// <summary>Names what it was won with, where another of the player's machines might give the same.</summary>
    public string Id { get; init; } = NewId();

    public PrizeKind Kind => kind;

    public string FromLocation => fromLocation;

    public string LinkID => linkID;

    /// <summary>For packs and cards see <see cref="Reveal"/>.</summary>
    public List<EventReward> Rewards { get; set; } = [];

    public string LootboxID { get; init; } = "";

    public string ThemedSetID { get; init; } = "";

    /// <summary>Of spare cards.</summary>
    public Rarity Rarity { get; init; }

    public bool AutoOpen { get; init; }

    public bool TransparentBackground { get; init; }

    public string TitleKey { get; init; } = "";

    public string SubtitleKey { get; init; } = "";

    /// <summary>Where a flight begins.</summary>
    [JsonIgnore]
    public Vector2 Source { get; init; }

    /// <summary>A pack always has one; a chest has none when it only wraps a list of rewards.</summary>
    [JsonIgnore]
    public LootboxAndThemedSet? LootboxAndSet => LootboxID != "" ? RewardUtil.GetLootboxAndSetFromID(LootboxID, ThemedSetID)
        : Kind == PrizeKind.CardPack ? RewardUtil.GetLootboxAndSetFromID(RewardTerms.CARD_PACK_COMMON_ID)
        : null;

    [JsonIgnore]
    public ThemedUnlockableSet? ThemedSet => ThemedSetID == "" ? null : RewardUtil.GetThemedSet(ThemedSetID);

    /// <summary>False once it is paid, here or on another machine.</summary>
    [JsonIgnore]
    public bool IsWaiting => UserStateUtil.Data.WaitingPrizes.Exists(prize => prize.Id == Id);

    public static string NewId() => Guid.NewGuid().ToString("N");

    /// <summary>
    /// Copies of exactly what <see cref="Pay"/> gives now: a pack is rolled, its cards get their tile back, and coins
    /// are reckoned by what the player has at this moment.
    /// </summary>
    public List<EventReward> Reveal()
    {
        if (Kind == PrizeKind.CardPack && IsWaiting)
        {
            var drawn = Rewards.Count == 0 && LootboxAndSet is { } pack ? pack.LootBox.Roll(pack.ThemedSet) : Rewards;
            Rewards = RewardUtil.ValidateMergeRewardsList(drawn, UserStateUtil.Data);
        }
        else if (Kind == PrizeKind.Cards && IsWaiting)
        {
            // Other cards may have come while these waited.
            Rewards = RewardUtil.MergeDuplicateRewards(Rewards.FindAll(RewardUtil.IsRewardShardType));
            if (Rewards.Sum(card => TileRewardUtil.GetCoinRewardForShard(card).Amount) is > 0 and var coins)
            {
                Rewards.Add(new(EventCurrencies.CraftingDust, coins));
            }
        }

        return MoneyGift.Name(Rewards, "prize " + Id);
    }

    /// <summary>Gives it to the player; false when that has happened already.</summary>
    public bool Pay()
    {
        if (!IsWaiting)
        {
            return false;
        }

        UserStateUtil.InOneWrite(() =>
        {
            var (data, rewards) = (UserStateUtil.Data, Reveal());
            data.WaitingPrizes.RemoveAll(prize => prize.Id == Id);
            data.ClaimedFirstCardPack |= Kind == PrizeKind.CardPack;
            UserStateUtil.WriteDataToDiskAndServer(data);
            RewardManager.Instance.AwardVarious(
                rewards,
                LootboxAndSet?.LootBox.LootboxID ?? FromLocation,
                LinkID,
                data,
                triggerUiUpdate: Kind is PrizeKind.DailyReward or PrizeKind.Flying,
                transparentBackgrounds: Kind == PrizeKind.Chest && TransparentBackground,
                awardShardsWithPopup: Kind == PrizeKind.Chest);
        });
        return true;
    }

    /// <summary>For a video that was watched.</summary>
    public void Double()
    {
        if (UserStateUtil.Data.WaitingPrizes.Find(prize => prize.Id == Id) is { } stored)
        {
            stored.Rewards = Rewards = Rewards.ConvertAll(reward => new EventReward(reward.Currency, reward.Amount * 2, reward.ItemId));
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }
}
