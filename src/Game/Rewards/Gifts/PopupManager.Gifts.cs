/*
 * Opens the popups for seasonal gifts and the anniversary. The seasonal methods differ only in the
 * look they pass to ShowGift, which shows them all as PopupTypes.SeasonalRewards and uses the look
 * as the template. The intro and the page have types of their own.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowSeasonalRewardGenericPopup(SeasonalRewardBundle bundle) => ShowGift(PopupTypes.SeasonalRewardsGeneric, bundle);

    public void ShowKovBirthdaySeasonalRewardPopup(SeasonalRewardBundle bundle) => ShowGift(PopupTypes.SeasonalRewardsKOVBirthday, bundle);

    public void ShowHalloweenSeasonalBundlePopup(SeasonalRewardBundle bundle) => ShowGift(PopupTypes.SeasonalRewardsHalloween, bundle);

    public void ShowXmasSeasonalBundlePopup(SeasonalRewardBundle bundle) => ShowGift(PopupTypes.SeasonalRewardsXMas, bundle);

    public void ShowPrideSeasonalBundlePopup(SeasonalRewardBundle bundle) => ShowGift(PopupTypes.SeasonalRewardsPride, bundle);

    public void ShowKovBirthdayIntroPopup(SeasonalRewardBundle bundle) =>
        Show<KovBirthdayIntroPopup>(PopupTypes.KovBirthdayIntro, popup => popup.Initialize(bundle));

    public void ShowKovBirthdaySocialMediaPopup() => Show<KovBirthdaySocialMediaPopup>(PopupTypes.KovBirthdaySocialMedia);

    /// <summary>
    /// A Halloween bundle with only gems turns into the wrapped look with the general description,
    /// but keeps its title. The change is made on a copy, so the caller's bundle stays as it was.
    /// </summary>
    private SeasonalRewardPopup? ShowGift(PopupTypes look, SeasonalRewardBundle bundle)
    {
        // Whoever has the tile style already gets something else, which is wrapped.
        if (look != PopupTypes.SeasonalRewardsGeneric && !bundle.Rewards.Exists(reward => reward.Currency == EventCurrencies.TileBack))
        {
            (look, bundle) = (PopupTypes.SeasonalRewardsGeneric, bundle with { BundleDescKey = "seasonal_reward_desc" });
        }

        // An empty bundle shows nothing and gives null.
        return bundle.Rewards.Count > 0
            ? Show<SeasonalRewardPopup>(PopupTypes.SeasonalRewards, popup => popup.Initialize(bundle), template: GetAndCachePrefab(look))
            : null;
    }
}
