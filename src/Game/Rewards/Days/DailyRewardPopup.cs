/*
 * Presents a waiting daily prize on one of five day cards, offers to double it for a video and
 * pays it out. Initialize must come first, as it sets the prize and today's card that the other
 * methods read. A finished video doubles the waiting prize itself; claiming then locks the popup,
 * reports the gift and runs the card's sequence, which receives Settle and DismissPopup. PayOut
 * pays the prize and asks the controller for the next gift.
 */
using Kov.Core.Tracking;

/// <summary>Hands over the day's gift among the five days of the streak. A video doubles it.</summary>
public sealed class DailyRewardPopup : PopUp
{
    private const float CardsApart = 0.05f;
    private const float TimeBeforeDoubledBannerShow = 0.75f;

    private WaitingPrize prize = null!;
    /// <summary>
    /// Index of today's card, from 0 to 4, not the streak itself.
    /// </summary>
    private int today;
    private bool isDoubled;
    private bool isClaimed;

    public required IReadOnlyList<DailyRewardPopupDayItem> DayItems { get; init; }

    public required Button ClaimButton { get; init; }

    public required Button DoubleRewardButton { get; init; }

    /// <summary>Takes the place of the last day's name from the sixth day on.</summary>
    public required Chip PostDayFiveBanner { get; init; }

    private EventReward Reward => prize.Rewards[0];

    public void Initialize(WaitingPrize waiting)
    {
        var streak = UserStateUtil.Data.DailyRewardStreak;
        (prize, today) = (waiting, Math.Clamp(streak, 0, DailyRewardTable.Days - 1));
        foreach (var (i, day) in DayItems.Index())
        {
            // Today's card shows the waiting prize's own reward, while the others are read from
            // the table. With a streak of 6, today is 4, the four cards before it count as past,
            // and the banner reads day 7.
            day.Initialise(i + 1, i == today ? Reward : GameData.Instance.DailyRewardTable.GetRewardForStreak(i), i == today, i < today);
        }
        PostDayFiveBanner.Object.Active = streak >= DailyRewardTable.Days;
        if (PostDayFiveBanner.Object.Active)
        {
            DayItems[^1].HideDayText();
            PostDayFiveBanner.Label = $"{Texts.Get("daily_login_day")} {streak + 1}";
        }
        ClaimButton.Clicked += ClaimAndDismiss;
        DoubleRewardButton.Clicked += DoubleRewardClicked;
        AdManager.Instance.VideoAvailabilityChanged += WhileAlive<bool>(CheckVideoAvailability);
        CheckVideoAvailability(AdManager.Instance.RewardedAdAvailable);
    }

    /// <summary>
    /// Paying ends the prize's wait, so isClaimed keeps the popup valid while its own claim plays
    /// out. Without a claim here, a prize that no longer waits isn't shown.
    /// </summary>
    public override bool CanBeShown() => isClaimed || prize.IsWaiting;

    public override void PopupActivated() => CheckVideoAvailability(AdManager.Instance.RewardedAdAvailable);

    public override void EscapeClicked() => ClaimButton.Click();

    public void CheckVideoAvailability(bool videoAvailable)
    {
        // After the claim the button is shrinking but must keep its place, so a change in
        // availability may no longer switch it.
        if (!isClaimed)
        {
            DoubleRewardButton.Object.Active = videoAvailable && !isDoubled;
        }
    }

    public void DoubleRewardClicked()
    {
        // Hidden before the checks, so a second click can't start another video. If no video
        // starts, CheckVideoAvailability can bring the button back.
        DoubleRewardButton.Object.Active = false;
        if (ConnectionManager.HasConnectionElsePopup() && AdManager.Instance.RewardedAdAvailable)
        {
            // The gift can't be claimed by button while the video runs, since the doubling has to
            // reach the prize before it is paid. DoubleDailyReward frees the button again, even
            // after an unfinished video.
            ClaimButton.Interactable = false;
            var usage = AdManager.Instance.SaveAdWatched(RewardedAdType.DoubleDailyReward);
            AdManager.Instance.PlayRewardedVideo(
                "DoubledDailyReward", $"{Reward.Currency}", Reward.Amount, usage.AdType, DoubleDailyReward, null, prize.LinkID);
        }
    }

    public void DoubleDailyReward(bool finishedVideo)
    {
        ClaimButton.Interactable = !isClaimed;
        // A repeated callback must not double twice, and a prize that has been paid can't be
        // doubled any more.
        if (finishedVideo && !isDoubled && prize.IsWaiting)
        {
            isDoubled = UserStateUtil.Data.DailyRewardDoubled = true;
            prize.Double();
            DoubleRewardButton.Object.Active = false;
            After(TimeBeforeDoubledBannerShow, DayItems[today].DoubleRewardUI);
        }
    }

    public void ClaimAndDismiss()
    {
        if (isClaimed)
        {
            return;
        }
        isClaimed = true;
        // Must come before the buttons shrink and lose their listeners, as a visible video button
        // is what tells that a doubling was still on offer.
        Report(couldHaveDoubled: DoubleRewardButton.Object.Active);

        // They keep their room, so that the card stays where its prize flies from.
        foreach (var button in new[] { ClaimButton, DoubleRewardButton })
        {
            button.ForgetListeners();
            button.Object.ScaleTo(0, Motion.PopupOut).With(Ease.InCubic);
        }
        DayItems[today].AwardGemsSequence(Reward, Settle, DismissPopup);
    }

    protected override void FirstShown()
    {
        AudioManager.instance?.PlaySound("DailyRewardClaimed");
        foreach (var (i, day) in DayItems.Index())
        {
            // Cards appear one after another: the third, i = 2, comes 2 * 0.05 = 0.1 after the
            // first.
            day.Object.PopIn(Motion.PopupIn / 2 + i * CardsApart);
        }
        DayItems[today].ActivateTodayState();
    }

    /// <summary>It may be yesterday's, and then today's comes next.</summary>
    protected override void PayOut()
    {
        // Payment has to come first, because the controller offers nothing while a daily prize is
        // still waiting.
        prize.Pay();
        DailyRewardController.Instance.TryShowDailyRewardPopup();
    }

    protected override void Destroyed() => RaisedTargets.Current.Release();

    private void Report(bool couldHaveDoubled)
    {
        var (amount, unit) = ($"{Reward.Amount}", $"{Reward.Currency}");
        AnalyticsInterface.Instance.OnDailyRewardCollected(today, Reward.Currency, Reward.Amount, couldHaveDoubled);
        TrackingApi.Trackeconomy_engagement(null, "daily_reward", amount, unit, "1", "daily_reward", prize.LinkID);
        if (isDoubled)
        {
            AnalyticsInterface.Instance.OnDoubleDailyReward(unit, Reward.Amount);
            TrackingApi.Trackeconomy_engagement(null, "daily_reward_x2", amount, unit, "1", "video", prize.LinkID);
        }
        // From the fifth day on today stays at 4, so longer streaks come through here as well.
        if (today == DailyRewardTable.Days - 1)
        {
            TrackingApi.Trackmagic("Day5", null);
        }
        if (ServerTimeUtil.IsDayOne())
        {
            AttributionManager.Instance.PostUniqueEvent("Collected Daily Reward D1");
        }
    }
}
