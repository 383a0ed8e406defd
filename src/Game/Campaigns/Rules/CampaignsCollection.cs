using System.Text.Json.Serialization;

/// <summary>The setting "Campaigns": all campaigns, and how many may show at once.</summary>
public sealed class CampaignsCollection
{
    public int MaxPopupsPerTrigger { get; set; } = 4;

    public int MaxToastersInList { get; set; } = 1;

    /// <summary>Whoever stays away so long has dismissed nothing.</summary>
    public float ResetStaleStateAfterDays { get; set; } = 7;

    public int MaxShopOffersVisible { get; set; } = 1;

    public bool OverrideShopStarterOffer { get; set; } = true;

    /// <summary>Their order breaks all ties.</summary>
    public List<CampaignConfig> CampaignList { get; set; } = [];

    /// <summary>Every campaign of a document was read, so one that is missing here is really gone.</summary>
    [JsonIgnore]
    public bool IsWhole { get; set; }

    /// <summary>Those that exist for this player.</summary>
    public List<CampaignConfig> AvailableCampaigns(bool logStateChecks = false) => CampaignList.Passing(
        logStateChecks ? $"[{nameof(CampaignsCollection)}]: AvailableBaseCampaigns" : null,
        ("enabled", campaign => campaign.Enabled),
        ("versionRequirementMet", CampaignConfigHelper.VersionRequirementMet),
        ("levelRequirementMet", CampaignConfigHelper.LevelRequirementMet),
        ("checkSuperUserStatus", CampaignConfigHelper.CheckSuperUserStatus),
        ("canShowOnThisPlatform", CampaignConfigHelper.CanShowOnThisPlatform));

    /// <summary>Those of them that run and can be bought now.</summary>
    public List<CampaignConfig> ActiveCampaigns(bool logStateChecks = false) => AvailableCampaigns().Passing(
        logStateChecks ? $"[{nameof(CampaignsCollection)}]: ActiveBaseCampaigns" : null,
        ("isRunning", CampaignCalendar.IsRunning),
        ("arePurchaseSettingsValid", CampaignConfigHelper.ArePurchaseSettingsValid),
        ("productPurchasesRemaining", campaign => campaign.ProductPurchasesRemaining() > 0),
        ("areAllUnlockableRewardsUnacquired", CampaignConfigHelper.AreAllUnlockableRewardsUnacquired));

    public List<string> AvailableCampaignIds() => AvailableCampaigns().ConvertAll(campaign => campaign.Id);

    public CampaignConfig? GetCampaignById(string id) => CampaignList.Find(campaign => campaign.Id == id);
}
