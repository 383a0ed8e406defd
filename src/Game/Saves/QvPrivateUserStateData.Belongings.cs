using System.Text.Json.Serialization;
using LuneroCommon;
using static Tally;

/// <summary>What the player owns and has paid for.</summary>
public sealed partial class QvPrivateUserStateData
{
    /// <summary>Every tile back by its id, true for those that the player owns.</summary>
    [JsonPropertyName("_unlockables")]
    public Dictionary<string, bool> Unlockables { get; set; } = [];

    /// <summary>By id: how many were collected, -1 once there are enough.</summary>
    [JsonPropertyName("_shards")]
    public Dictionary<string, int> Shards { get; set; } = [];

    /// <summary>The tile backs that the player collects at the moment.</summary>
    [JsonPropertyName("_genericTileBuckets")]
    public List<TileBucket> GenericTileBuckets { get; set; } = [];

    [JsonPropertyName("_cardStacks")]
    public List<CardStackData> CardStacks { get; set; } = [];

    [JsonPropertyName("_cardStackResetDate")]
    public SerializableDateTime? CardStackResetDate { get; set; }

    [JsonPropertyName("_cardStacksManualRefreshAmount")]
    public int CardStacksManualRefreshAmount { get; set; }

    /// <summary>Wildcards, boosters and tickets of mini-games; other money lies in wallets.</summary>
    [JsonPropertyName("_currencyInventory")]
    public List<InventoryCurrencyData> CurrencyInventory { get => field ??= []; set; } = [];

    /// <summary>From before the inventory held them.</summary>
    [JsonPropertyName("_wildcards")]
    public int Wildcards { get; set; }

    [JsonPropertyName("_hasReceivedFreeWildcard")]
    public bool HasReceivedFreeWildcard { get; set; }

    [JsonPropertyName("_purchasedStarterPack")]
    public bool PurchasedStarterPack { get; set; }

    /// <summary>In UTC.</summary>
    [JsonPropertyName("_adFreeEndTime")]
    public DateTime AdFreeEndTime { get; set; }

    [JsonPropertyName("_shownRepurchaseAdFree")]
    public bool ShownRepurchaseAdFree { get; set; }

    [JsonPropertyName("_receivedAdFreeViaGemPack")]
    public bool ReceivedAdFreeViaGemPack { get; set; }

    [JsonPropertyName("_purchasedAdFree")]
    public bool PurchasedAdFree { get; set; }

    [JsonPropertyName("_totalGemsSpent"), Apart(Adds)]
    public int TotalGemsSpent { get; set; }

    [JsonPropertyName("_gemsPurchased"), Apart(Adds)]
    public int GemsPurchased { get; set; }

    [JsonPropertyName("_madePaidSwapOnDayZero")]
    public bool MadePaidSwapOnDayZero { get; set; }

    [JsonPropertyName("_pvpVideosWatchedToday")]
    public int PvpVideosWatchedToday { get; set; }

    /// <summary>When the count of videos begins anew.</summary>
    [JsonPropertyName("_swapVideosResetDate")]
    public SerializableDateTime? SwapVideosResetDate { get; set; } = new();

    [JsonPropertyName("_seasonalBundlesRedeemed")]
    public List<string> SeasonalBundlesRedeemed { get; set; } = [];

    [JsonPropertyName("_rewardedVideoGiftboxes")]
    public RewardedVideoGiftboxesUserState RewardedVideoGiftboxes { get => field ??= new(); set; } = new();

    /// <summary>Made by the campaigns when they first need it.</summary>
    [JsonPropertyName("_campaignData")]
    public CampaignsUserState? CampaignData { get; set; }

    /// <summary>Won, but not yet handed over by their popups. Stored only while there are any, like the next.</summary>
    [JsonIgnore]
    public List<WaitingPrize> WaitingPrizes { get; private set; } = [];

    /// <summary>The service has still to answer; see <see cref="OwedBook"/>. Stored by kinds.</summary>
    [JsonIgnore]
    public List<Owed> Owed { get; } = [];

    [JsonPropertyName("_waitingPrizes"), JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    private List<WaitingPrize>? StoredPrizes { get => WaitingPrizes is [] ? null : WaitingPrizes; set => WaitingPrizes = value ?? []; }

    [JsonPropertyName("_unconfirmedMoney"), JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    private List<MoneyGift>? StoredMoney { get => OwedOf<MoneyGift>(); set => Owed.AddRange(value ?? []); }

    [JsonPropertyName("_openPurchases"), JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    private List<OpenPurchase>? StoredPurchases { get => OwedOf<OpenPurchase>(); set => Owed.AddRange(value ?? []); }

    [JsonPropertyName("_openPrizeClaims"), JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    private List<PrizeClaim>? StoredClaims { get => OwedOf<PrizeClaim>(); set => Owed.AddRange(value ?? []); }

    /// <summary>By happening: the time of the claim.</summary>
    [JsonPropertyName("_openEventClaims"), JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    private Dictionary<string, DateTime>? StoredPlaces
    {
        get => OwedOf<PlaceClaim>()?.ToDictionary(claim => claim.Id, claim => claim.Time);
        set => Owed.AddRange((value ?? []).Select(claim => new PlaceClaim(claim.Key, claim.Value)));
    }

    private List<T>? OwedOf<T>() where T : Owed => Owed.OfType<T>().ToList() is [_, ..] some ? some : null;
}
