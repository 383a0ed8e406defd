using System.Text.Json.Serialization;
using BrastelApi;
using LuneroCommon;

/// <summary>One timed offer, as the service's settings describe it. All times are the service's, in UTC.</summary>
public sealed class CampaignConfig
{
    public enum CampaignPurchaseType
    {
        IAP = 0,
        RewardedVideo = 1,

        /// <summary>Its offers are other campaigns.</summary>
        CampaignParent = 2,
        GameCurrency = 3,
        Free = 4,
        None = 5,
    }

    public enum CampaignFlowType
    {
        /// <summary>A popup, and a toast that keeps it in view.</summary>
        Sticky = 0,

        /// <summary>A popup only.</summary>
        Fleeting = 1,
        Shop = 2,

        /// <summary>Only inside its parent.</summary>
        SubOffer = 3,
    }

    public enum CampaignPopupType
    {
        ProductOffer = 0,
    }

    public enum CampaignPopupLocation
    {
        All = 0,
        Home = 1,
    }

    public enum CampaignShopLocation
    {
        All = 0,
        MiniShop = 1,
        MainShop = 2,
    }

    public enum CampaignResetInterval
    {
        Never = 0,
        Session = 1,
        Daily = 2,
        Weekly = 3,
        Monthly = 4,
    }

    public string Id { get; set; } = "";

    public bool Enabled { get; set; } = true;

    public CampaignPurchaseType Type { get; set; } = CampaignPurchaseType.Free;

    public CampaignFlowType FlowType { get; set; } = CampaignFlowType.SubOffer;

    public string MinimumVersion { get; set; } = "0.0.0";

    public int MinLevel { get; set; }

    /// <summary>-1 is no limit.</summary>
    public int ProductLimitPerPeriod { get; set; } = -1;

    public bool DisableOnIOS { get; set; }

    public bool DisableOnAndroid { get; set; }

    public bool SuperUsersOnly { get; set; }

    public CampaignResetInterval ResetInterval { get; set; }

    public bool ResetPurchases { get; set; }

    public bool ResetTimesShown { get; set; } = true;

    /// <summary>1 is Monday, 7 Sunday. None or all seven is every day.</summary>
    public List<int> ActiveDaysOfWeek { get; set; } = [];

    /// <summary>Types or names of happenings with ";" between them. It then runs exactly while one of them does.</summary>
    public string ActiveWithEvent { get; set; } = "";

    public string InactiveWithEvent { get; set; } = "";

    public SerializableDateTime StartTime { get; set; } = new() { Date = new DateTime(2015, 1, 1) };

    public SerializableDateTime EndTime { get; set; } = new() { Date = new DateTime(2029, 12, 31, 23, 59, 59) };

    public bool IgnoreEndTime { get; set; }

    public bool PopupShow { get; set; }

    public int PopupPriority { get; set; }

    public CampaignPopupType PopupType { get; set; }

    public CampaignPopupLocation PopupTriggerLocation { get; set; } = CampaignPopupLocation.Home;

    /// <summary>How often it may pop up in a period; below 0 is no limit.</summary>
    public int PopupTriggerTimes { get; set; } = -1;

    /// <summary>Arrivals at home from one showing to the next.</summary>
    public int PopupTriggerIntervalMin { get; set; } = 4;

    public int PopupTriggerIntervalMax { get; set; } = 7;

    public bool PopupTriggerOnAppStart { get; set; }

    /// <summary>Below 0 it never goes stale.</summary>
    public float DismissesUntilStale { get; set; } = 3;

    public int StalePopupTriggerInterval { get; set; } = 10;

    public bool ToasterShow { get; set; }

    public int ToasterPriority { get; set; }

    /// <summary>Toasts of one track take turns.</summary>
    public int ToastTrack { get; set; }

    /// <summary>The length of such a turn; 0 or less is until the campaign ends.</summary>
    public float ToastTimeLimitInHours { get; set; } = 24;

    public string ToasterPrefabResource { get; set; } = "";

    public bool ShopShow { get; set; }

    public int ShopPriority { get; set; }

    public CampaignShopLocation ShopLocation { get; set; } = CampaignShopLocation.MiniShop;

    public string SubCampaignPrefabResource { get; set; } = "";

    public List<string> SubCampaignIds { get; set; } = [];

    public List<EventReward> CustomRewards { get; set; } = [];

    public List<CampaignVariant> CampaignVariants { get; set; } = [];

    /// <summary>The key of a further setting that its popup reads.</summary>
    public string CustomSetting { get; set; } = "";

    public List<CampaignCustomData> CustomData { get; set; } = [];

    /// <summary>Set for the steps of a rolling offer, which are made in code.</summary>
    [JsonIgnore]
    public RollingStep? Step { get; set; }

    /// <summary>A look, texts and a price; one is drawn each time the campaign is shown.</summary>
    public sealed class CampaignVariant
    {
        public float ActivationWeight { get; set; } = 1;

        public string Product { get; set; } = "";

        public string AdPlacementSuffix { get; set; } = "";

        public BrastelConfig.CurrencyId GameCurrency { get; set; } = BrastelConfig.CurrencyId.Coin;

        public int GameCurrencyAmount { get; set; }

        public string PopupPrefabResource { get; set; } = "";

        public string ShopPrefabResource { get; set; } = "";

        public int PercentageOff { get; set; }

        public int PercentageMore { get; set; }

        public string PreDiscountProduct { get; set; } = "";

        public string TitleKey { get; set; } = "";

        public string SubtitleKey { get; set; } = "";

        public string DescriptionKey { get; set; } = "";

        public string AcceptButtonKey { get; set; } = "";

        public string RejectButtonKey { get; set; } = "";
    }
}

/// <summary>Settings for one kind of popup. A document can name these kinds and no others.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "Kind")]
[JsonDerivedType(typeof(GenericShopOfferSettings), nameof(GenericShopOfferSettings))]
[JsonDerivedType(typeof(GiftBoxRewardSettings), nameof(GiftBoxRewardSettings))]
public abstract class CampaignCustomData;
