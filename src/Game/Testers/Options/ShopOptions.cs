/*
 * Puts campaign and shop buttons on the testers' Options page. Option.Of makes a button or a value
 * of each public member, so the private helpers stay off the panel. The giftbox buttons all end in
 * Renew, which moves the time of one box and then leaves and reopens the shop through a coroutine.
 */
using Default;
using Kov.Core.Utils;

namespace Game.Testers;

[Page(PageAttribute.Options)]
internal sealed class ShopOptions : OptionGroup
{
    private static readonly TimeSpan Soon = TimeSpan.FromSeconds(10);

    private static CampaignsController Campaigns => CampaignsController.Instance;

    private static RewardedVideoGiftboxesUserState Boxes => Data.RewardedVideoGiftboxes;

    [Category("Campaigns")]
    public void LogAvailableCampaignStateChecks() => Campaigns.GetAvailableCampaigns(log: true);

    public void LogActiveCampaignStateChecks() => Campaigns.GetActiveCampaigns(log: true);

    public void LogActiveMiniShopCampaignStateChecks() =>
        Campaigns.GetActiveShopCampaigns(CampaignConfig.CampaignShopLocation.MiniShop, log: true);

    public void LogActiveHomePopupCampaignStateChecks() =>
        Campaigns.GetActivePopupCampaigns(CampaignConfig.CampaignPopupLocation.Home, log: true);

    /// <summary>
    /// A category holds until the next one in written order, so the giftbox buttons below stand
    /// under Shop too.
    /// </summary>
    [Category("Shop")]
    public bool ShowShopLoadingScreen
    {
        get => ShopContainer.DebugTool_AvailabilityBannerActive;
        set => ShopContainer.DebugTool_AvailabilityBannerActive = value;
    }

    public void SpeedupGiftboxLeftCooldown() => Write(_ => Renew(Boxes.Giftbox1, Soon));

    public void SpeedupGiftboxRightCooldown() => Write(_ => Renew(Boxes.Giftbox2, Soon));

    public void ResetGiftboxLeftCooldown() => Renew(Boxes.Giftbox1, TimeSpan.Zero);

    public void ResetGiftboxRightCooldown() => Renew(Boxes.Giftbox2, TimeSpan.Zero);

    /// <summary>
    /// Counts from server time: Soon puts NewAt 10 seconds ahead, zero puts it at the present
    /// moment.
    /// </summary>
    private static void Renew(RewardedVideoGiftboxesUserState.GiftboxUserState box, TimeSpan after)
    {
        box.NewAt = new() { Date = ServerTimeUtil.GetServerTime() + after };
        CoroutineRunner.Run(OpenShopAgain());
    }

    private static IEnumerable<Wait?> OpenShopAgain()
    {
        TabsScript.getInstance()?.HomeTabClick();
        yield return Wait.Seconds(0.5f);
        // Looked up afresh, since the tabs may have gone during the half-second wait; without them
        // the click is skipped.
        TabsScript.getInstance()?.ShopClicked();
    }
}
