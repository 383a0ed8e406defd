/*
 * Shows the daily reward popup for a chosen streak. MakeDue first rewrites the claim dates and
 * streak in the user's data, then the DailyRewardController is asked to offer the reward.
 */
namespace Game.Testers;

[Page(PageAttribute.PopupTest)]
internal sealed class DailyRewardOptions : OptionGroup
{
    /// <summary>
    /// The streak is the number of days already claimed, so day one is 0 and day five is 4.
    /// </summary>
    [Category("Daily Reward")]
    public void ShowDailyRewardPopupAsDayOne() => Show(streak: 0);

    public void ShowDailyRewardPopupAsDayTwo() => Show(streak: 1);

    public void ShowDailyRewardPopupAsDayThree() => Show(streak: 2);

    public void ShowDailyRewardPopupAsDayFour() => Show(streak: 3);

    public void ShowDailyRewardPopupAsDayFive() => Show(streak: 4);

    public void ShowDailyRewardPopupAsDayFivePlus() => Show(streak: 25);

    public void ShowDailyRewardPopupWithoutRV()
    {
        HidePanel();
        AdvertOptions.PlayTestVideo(RewardedAdType.CampaignOffer, _ =>
        {
            // Set inside the callback, so the reward becomes due only when the test video reports
            // back.
            MakeDue(streak: 3);
            DailyRewardController.Instance.TryShowDailyRewardPopup();
        });
    }

    private static void Show(int streak)
    {
        MakeDue(streak);
        Watch(() => DailyRewardController.Instance.OfferRewardOfStreak());
    }

    /// <summary>
    /// Last claim yesterday and next claim today make the reward due now with the streak unbroken.
    /// It does not call Write.
    /// </summary>
    private static void MakeDue(int streak)
    {
        var today = Clock.Current.LocalNow.Date;
        Data.DailyRewardLastClaimDate = new() { Date = today.AddDays(-1) };
        Data.DailyRewardNextClaimDate = new() { Date = today };
        Data.DailyRewardStreak = streak;
    }
}
