/*
 * Answers the yes-or-no questions that decide whether a campaign is offered, and turns the names
 * in its settings into products and templates. The answers come from the campaign together with
 * shared state: the player's data, the inventory, the campaigns controller and the money manager.
 * They can therefore change after a purchase or a showing and shouldn't be kept. Names that the
 * game doesn't know give null instead of failing. Passing takes such questions as named checks and
 * keeps the campaigns for which all of them hold.
 */
using BrastelApi;
using static CampaignConfig;

/// <summary>Whether a campaign exists for the player, can be bought, and may show; and what it names.</summary>
public static class CampaignConfigHelper
{
    /// <summary>
    /// As the largest int, it passes any test for purchases left without a special case.
    /// </summary>
    public const int Unlimited = int.MaxValue;

    private static CampaignsController Campaigns => CampaignsController.Instance;

    private static MoneyManager Money => MoneyManager.getInstance();

    /// <summary>
    /// A version that can't be read, on either side, counts as not met. Both go through
    /// ReadVersion, since a bare 2.5 would otherwise rank below 2.5.0.
    /// </summary>
    public static bool VersionRequirementMet(this CampaignConfig campaign) =>
        ReadVersion(campaign.MinimumVersion) is { } least && ReadVersion(App.Current.Version) >= least;

    public static bool LevelRequirementMet(this CampaignConfig campaign) => UserStateUtil.Data.CurrentLevel >= campaign.MinLevel;

    public static bool CheckSuperUserStatus(this CampaignConfig campaign) => !campaign.SuperUsersOnly || SuperUser.IS_SUPER_USER;

    public static bool CanShowOnThisPlatform(this CampaignConfig campaign) =>
        !(OperatingSystem.IsIOS() && campaign.DisableOnIOS) && !(OperatingSystem.IsAndroid() && campaign.DisableOnAndroid);

    /// <summary>
    /// Every variant has to be valid, as any of them may be drawn when the campaign is shown. The
    /// other types need only be defined, which turns away a number in the settings that the enum
    /// doesn't have.
    /// </summary>
    public static bool ArePurchaseSettingsValid(this CampaignConfig campaign) => campaign.Type switch
    {
        CampaignPurchaseType.GameCurrency => campaign.CampaignVariants.TrueForAll(variant =>
            Money.GetSpendProductStringForBrastelCurrency(variant.GameCurrency) != null && variant.GameCurrencyAmount > 0),
        CampaignPurchaseType.IAP => campaign.CampaignVariants.TrueForAll(
            variant => campaign.GetProductDataFromVariant(variant) != null),
        var type => Enum.IsDefined(type),
    };

    /// <summary>
    /// With a limit of 3 and 2 bought this gives 1. The difference can fall below 0, for instance
    /// when the limit is lowered after purchases, so test for more than 0 and not for exactly 0.
    /// </summary>
    public static int ProductPurchasesRemaining(this CampaignConfig campaign)
    {
        if (campaign.Type == CampaignPurchaseType.CampaignParent || campaign.ProductLimitPerPeriod == -1)
        {
            return Unlimited;
        }

        // Parents have already returned above, so of the defined types only IAP and Free are left
        // to need products.
        var needsProducts = campaign.Type
            is not (CampaignPurchaseType.RewardedVideo or CampaignPurchaseType.GameCurrency or CampaignPurchaseType.None);
        // One variant that can't be bought closes the whole campaign, because the draw might pick
        // it.
        return needsProducts
            && !campaign.CampaignVariants.TrueForAll(variant => CanBeBought(campaign.GetProductDataFromVariant(variant)))
            ? 0
            : campaign.ProductLimitPerPeriod - campaign.GetCampaignUserStateItem().PurchasesCurrentPeriod;
    }

    public static bool AreAllUnlockableRewardsUnacquired(this CampaignConfig campaign) =>
        !campaign.CustomRewards.Exists(IsOwnedTileBack);

    /// <summary>
    /// An item id that the player's data doesn't list counts as not owned. Rolling offers also use
    /// this to find the tile back that they replace with gems.
    /// </summary>
    public static bool IsOwnedTileBack(EventReward reward) =>
        reward.Currency == EventCurrencies.TileBack && UserStateUtil.Data.Unlockables.GetValueOrDefault(reward.ItemId);

    /// <summary>
    /// The list pattern turns away a campaign without variants, and only the first variant's prefab
    /// is looked at.
    /// </summary>
    public static bool VerifyPopupSettings(this CampaignConfig campaign) =>
        campaign is { PopupShow: true, FlowType: CampaignFlowType.Sticky or CampaignFlowType.Fleeting, CampaignVariants: [var first, ..] }
        && !string.IsNullOrWhiteSpace(first.PopupPrefabResource);

    /// <summary>
    /// No variant is needed here, as the toast's prefab belongs to the campaign itself.
    /// </summary>
    public static bool VerifyToasterSettings(this CampaignConfig campaign) =>
        campaign is { ToasterShow: true, FlowType: CampaignFlowType.Sticky }
            && !string.IsNullOrWhiteSpace(campaign.ToasterPrefabResource);

    public static bool VerifyShopSettings(this CampaignConfig campaign) =>
        campaign is { ShopShow: true, FlowType: CampaignFlowType.Shop, CampaignVariants: [var first, ..] }
        && !string.IsNullOrWhiteSpace(first.ShopPrefabResource);

    /// <summary>
    /// On a fresh start the location isn't enough: the campaign must also allow showing at app
    /// start.
    /// </summary>
    public static bool CanShowPopupAtLocation(this CampaignConfig campaign, CampaignPopupLocation location) =>
        (!GameModel.getInstance().FreshStart || campaign.PopupTriggerOnAppStart)
        && (campaign.PopupTriggerLocation == CampaignPopupLocation.All || campaign.PopupTriggerLocation == location);

    public static bool CanShowShopOfferAtLocation(this CampaignConfig campaign, CampaignShopLocation location) =>
        campaign.ShopLocation == CampaignShopLocation.All || campaign.ShopLocation == location;

    /// <summary>
    /// The count is of showings already made, so a limit of 2 passes at 0 and 1 and fails at 2. A
    /// limit of 0 never passes.
    /// </summary>
    public static bool WithinTriggerCount(this CampaignConfig campaign) =>
        campaign.PopupTriggerTimes < 0 || campaign.GetCampaignUserStateItem().TimesShownCurrentPeriod < campaign.PopupTriggerTimes;

    /// <summary>
    /// With 3, the campaign is stale from the third dismissal on; with 0, from the beginning. A
    /// fraction such as 2.5 acts like 3, as dismissals are counted whole.
    /// </summary>
    public static bool IsStale(this CampaignConfig campaign) =>
        campaign.DismissesUntilStale >= 0 && campaign.DismissesUntilStale <= campaign.GetCampaignUserStateItem().DismissCounter;

    /// <summary>
    /// The count for the period answers whether it was seen lately, the global one whether it was
    /// ever seen.
    /// </summary>
    public static bool HasPopupBeenSeen(this CampaignConfig campaign, bool allTime)
    {
        var item = campaign.GetCampaignUserStateItem();
        return (allTime ? item.TimesShownGlobally : item.TimesShownCurrentPeriod) > 0;
    }

    /// <summary>True for campaigns that need no toast.</summary>
    public static bool IsToastVisible(this CampaignConfig campaign, List<CampaignConfig>? visibleToastCampaigns) =>
        campaign.FlowType is CampaignFlowType.Fleeting or CampaignFlowType.Shop
        || visibleToastCampaigns?.Contains(campaign) == true;

    public static List<CampaignConfig> GetActiveSubCampaigns(this CampaignConfig campaign) =>
        Campaigns.GetActiveSubCampaigns(campaign);

    public static List<CampaignConfig> GetAvailableSubCampaigns(this CampaignConfig campaign) =>
        Campaigns.GetAvailableSubCampaigns(campaign);

    /// <summary>True for campaigns that need none.</summary>
    public static bool HasActiveSubCampaigns(this CampaignConfig campaign) =>
        campaign.Type != CampaignPurchaseType.CampaignParent || campaign.GetActiveSubCampaigns().Count > 0;

    /// <summary>
    /// Searches the available campaigns only and takes the first that lists this id, so a parent
    /// that isn't available gives null.
    /// </summary>
    public static CampaignConfig? GetParentCampaign(this CampaignConfig campaign) =>
        Campaigns.GetAvailableCampaigns().Find(parent => parent.SubCampaignIds.Contains(campaign.Id));

    /// <summary>A campaign without variants gives a blank one.</summary>
    public static CampaignVariant GetWeightedRandomVariant(this CampaignConfig campaign) =>
        Weights.Draw(campaign.CampaignVariants, campaign.CampaignVariants.Select(variant => variant.ActivationWeight)) ?? new();

    /// <summary>
    /// Depends on the id alone, which lets RollingStep call it on a campaign that has nothing else
    /// set.
    /// </summary>
    public static string FromLocationID(this CampaignConfig campaign) => "CampaignOffer_" + campaign.Id;

    public static SceneTemplate? GetPopupAssetFromVariant(this CampaignConfig campaign, CampaignVariant variant) =>
        Asset(CampaignFolders.Popups, variant.PopupPrefabResource);

    public static SceneTemplate? GetToasterAsset(this CampaignConfig campaign) =>
        Asset(CampaignFolders.Toasts, campaign.ToasterPrefabResource);

    public static SceneTemplate? GetSubCampaignAsset(this CampaignConfig campaign) =>
        Asset(CampaignFolders.Rows, campaign.SubCampaignPrefabResource);

    public static SceneTemplate? GetShopAsset(this CampaignConfig campaign, CampaignVariant variant) =>
        Asset(CampaignFolders.ShopOffers, variant.ShopPrefabResource);

    public static ProductData? GetProductDataFromVariant(this CampaignConfig campaign, CampaignVariant variant) =>
        Product(variant.Product);

    public static ProductData? GetPreDiscountProductDataFromVariant(this CampaignConfig campaign, CampaignVariant variant) =>
        Product(variant.PreDiscountProduct);

    /// <summary>
    /// An empty key gives null without a lookup, and null is also the default passed on for the
    /// key.
    /// </summary>
    public static T? GetCustomSetting<T>(this CampaignConfig campaign) where T : class =>
        campaign.CustomSetting == "" ? null : ClientProperties.Get<T?>(campaign.CustomSetting, null);

    /// <summary>Names from afar find the game's own templates and nothing else: no file is opened by them.</summary>
    internal static SceneTemplate? Asset(string folder, string? name) =>
        Templates.Has(folder + name) ? new SceneTemplate(folder + name) : null;

    /// <summary>With all four numbers, so that 2.5 is 2.5.0.</summary>
    internal static Version? ReadVersion(string text) =>
        Version.TryParse(text.Contains('.') ? text : text + ".0", out var version)
            ? new Version(version.Major, version.Minor, Math.Max(0, version.Build), Math.Max(0, version.Revision))
            : null;

    /// <summary>The campaigns that pass all checks.</summary>
    /// <param name="heading">With one, each campaign's results are logged under it.</param>
    internal static List<CampaignConfig> Passing(
        this List<CampaignConfig> campaigns, string? heading, params (string Name, Func<CampaignConfig, bool> Holds)[] checks)
    {
        // Logging runs every check on every campaign, and the filter below then runs them again.
        // Checks must therefore have no side effects, and none may rely on an earlier one having
        // passed.
        foreach (var campaign in heading == null ? [] : campaigns)
        {
            Log.Info(
                $"{heading}: {campaign.Id}\n" + string.Concat(checks.Select(check => $"{check.Name}: {check.Holds(campaign)}\n")));
        }

        // Gives a new list in the same order and stops at a campaign's first failed check. Without
        // any checks, every campaign passes.
        return campaigns.FindAll(campaign => checks.All(check => check.Holds(campaign)));
    }

    private static ProductData? Product(string name) => string.IsNullOrWhiteSpace(name) ? null : Money.FindProduct(name);

    /// <summary>
    /// A one-time product can be bought until it is owned, and a bundle until any one of its
    /// entries is. A bundle without data has no owned entry and so passes, as do the other types;
    /// an unknown product doesn't.
    /// </summary>
    private static bool CanBeBought(ProductData? product) => product?.Type switch
    {
        null => false,
        ProductType.OneTime => !IsOwned(product.Name),
        ProductType.Bundle => product.BundleData?.Entries.Exists(entry => IsOwned(entry.ProductName)) != true,
        _ => true,
    };

    /// <summary>
    /// An item whose quantity has dropped to 0 stays in the inventory but no longer counts as
    /// owned.
    /// </summary>
    private static bool IsOwned(string? product) =>
        Brastel.Instance!.Get<CommerceMethods>()!.InventoryData.GetItems()
            .Exists(item => item.Name == product && item.Quantity > 0);
}

/// <summary>Where the templates lie that campaigns may name.</summary>
public static class CampaignFolders
{
    /// <summary>
    /// Each folder ends in a slash because names are simply appended. They have to be constants,
    /// since the Template attributes on the look methods are built from them; that way the place
    /// where a template is registered and the place where it is sought change together.
    /// </summary>
    public const string Popups = "Campaigns/CampaignPopups/";
    public const string Toasts = "Campaigns/CampaignToasts/";
    public const string ShopOffers = "Campaigns/CampaignShopOffers/";
    public const string Rows = "Campaigns/CampaignSubCampaigns/";
    public const string Headers = "Campaigns/GenericShopOfferHeaders/";
}
