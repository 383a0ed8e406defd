/*
 * Shows a happening's closing places and pays out what they earned. Initialise must come first,
 * since the other methods read the happening it stores. FirstShown then fills the two lists, and
 * the button or the escape key starts the claim through League. When the answer comes, Claimed
 * asks League whether the happening still owes a reward, and hands out the prizes of both sizes if
 * it doesn't.
 */
using BrastelApi.Happenings;
using Game.Events;
using static GlobalLeaderboardHandler;

/// <summary>The month's final leaderboards. Its button claims the prizes and medals of both of the player's places.</summary>
public sealed class GlobalLeaderboardEndedPopup : PopUp
{
    private HappeningData happening = null!;
    /// <summary>
    /// Set by the first claim and not reset here, so a second click or escape can't start another;
    /// it also keeps CanBeShown true once nothing is owed.
    /// </summary>
    private bool isClaiming;

    public required Text Month { get; init; }

    public required GlobalLeaderboardViewSwitcher ViewSwitcher { get; init; }

    public required Button ClaimButton { get; init; }

    private static GlobalLeaderboardEventMethods League => GlobalLeaderboardEventMethods.Get();

    private bool IsOwed => League.GetRewardStateHappenings().Any(owing => owing.Id == happening.Id);

    public void Initialise(HappeningData endedHappening)
    {
        happening = endedHappening;
        Month.Content = TimeUtil.GetMonthName(happening.StartTimeUtc);
        // The world's reward is looked for first, then the locale's; with neither, the button says
        // continue, but it still runs the claim.
        ClaimButton.Text.Key = (RewardOf(Size.Global) ?? RewardOf(Size.Locale)) != null ? "event_complete_claim" : "continue_button";
        ClaimButton.Clicked += ClaimRewards;
    }

    /// <summary>For the running month, only testers ask for it.</summary>
    public override bool CanBeShown() => isClaiming || IsOwed || League.GetActiveHappening()?.Id == happening.Id;

    public override void EscapeClicked() => ClaimRewards();

    /// <summary>While the final places are being fetched anew nothing can be claimed, and the popup comes again.</summary>
    public void ClaimRewards()
    {
        if (!isClaiming)
        {
            (isClaiming, ClaimButton.Interactable) = (true, false);
            EventPrizes.Await(this, League.ClaimRewards(happening), Claimed);
        }
    }

    protected override void FirstShown()
    {
        ViewSwitcher.Initialise(happening, League.GetEventContent<GlobalLeaderboardEventContent>(happening)!);
        // One detour serves both lists, so the popup steps aside and comes back the same way
        // whichever list opened a player's stats.
        var detour = new StatsDetour(this);
        foreach (var view in new[] { ViewSwitcher.GlobalLeaderboardView, ViewSwitcher.LocaleLeaderboardView })
        {
            view.OnLeaderboardPlayerStatsOpened += detour.StepAside;
            view.OnLeaderboardPlayerStatsClosed += detour.ComeBack;
        }
    }

    private void Claimed(List<EventReward> rewards)
    {
        // The happening is still owed, so nothing may be handed out or reported yet.
        if (IsOwed)
        {
            return;
        }

        // Both hand-outs share one id, which ties them together.
        var linkID = AnalyticsInterface.GetNewLinkID();
        HandOut(Size.Global, "global_leaderboards_reward_popup_title_world", linkID);
        HandOut(Size.Locale, "global_leaderboards_reward_popup_title_locale", linkID);
        EventPrizes.OfferAtHome(rewards);
        AnalyticsInterface.Instance.OnGlobalLeaderboardRewardClaimed(
            League.GetCachedHandler(happening, Size.Global),
            League.GetCachedHandler(happening, Size.Locale),
            RewardOf(Size.Global),
            RewardOf(Size.Locale),
            UserStateUtil.PublicData);
    }

    private EventReward? RewardOf(Size size) => League.GetRewards(happening, size).FirstOrDefault();

    private void HandOut(Size size, string titleKey, string linkID)
    {
        var rank = League.GetCachedHandler(happening, size).Rank ?? 0;
        var subtitle = Texts.Get(
            "global_leaderboards_reward_popup_sub_title", rank + EventUtil.GetNumberSuffix(rank, forLeaderboard: true));
        League.GetRewards(happening, size).ForEach(reward => EventPrizes.HandOut(reward, "Global Leaderboard", linkID, titleKey, subtitle));
    }
}
