/*
 * Shows what a match has brought as a row of icons, or a message with the reason why there is
 * nothing. Initialize makes the icons from a template and keeps them by currency. A press on the
 * video button starts GemVideo, and once that has paid, ShowGems looks up the gem icon and raises
 * its amount. Wake connects the button and hides the message, which SetRewardsInactive brings up
 * in place of the rewards.
 */
using MatchMain;

/// <summary>A match's rewards with the offer to get more gems for a video.</summary>
public sealed class MatchRewards : SceneComponent
{
    private const float BeforeGemsGrow = 0.5f;

    /// <summary>
    /// Holds one icon for each currency. If a currency comes twice, the later icon is kept, which
    /// matches Gems, as that also reads the last gem reward.
    /// </summary>
    private readonly Dictionary<EventCurrencies, IconRewardItem> icons = [];
    private List<EventReward> rewards = [];

    public required SceneObject RewardsParent { get; init; }

    public required SceneObject RewardSpawn { get; init; }

    public required SceneObject NoRewards { get; init; }

    public required Text NoRewardsText { get; init; }

    /// <summary>Pays for one video.</summary>
    public required Button WatchAdButton { get; init; }

    /// <summary>Where another bar shows the experience.</summary>
    public bool IgnoreXpReward { get; init; }

    /// <summary>What the video adds.</summary>
    public EventReward WatchAdDoubleReward { get; init; } = new(EventCurrencies.Gem, 5);

    private int Gems => rewards.LastOrDefault(reward => reward.Currency == EventCurrencies.Gem)?.Amount ?? 0;

    protected override void Wake()
    {
        NoRewards.Active = false;
        WatchAdButton.Clicked += WatchAdButtonPressed;
    }

    public void Initialize(
        IReadOnlyList<EventReward> newRewards, bool alwaysShow, bool playerResigned, OpponentType opponentType, MatchType matchType)
    {
        rewards = [.. newRewards];
        if (!alwaysShow && rewards.Count == 0)
        {
            SetRewardsInactive(playerResigned, opponentType, matchType);
            return;
        }

        // Experience as the single reward leaves the row hidden unless alwaysShow is set.
        RewardSpawn.Active = alwaysShow || rewards is not [{ Currency: EventCurrencies.XP }];
        foreach (var reward in rewards.Where(reward => !(IgnoreXpReward && reward.Currency == EventCurrencies.XP)))
        {
            var icon = Templates.Make(IconRewardLook.Reward, RewardSpawn)!.Get<IconRewardItem>()!;
            icon.Initialize(reward);
            icons[reward.Currency] = icon;
        }
    }

    /// <summary>Says why there is nothing.</summary>
    public void SetRewardsInactive(bool playerResigned, OpponentType opponentType, MatchType matchType)
    {
        RewardsParent.Active = false;
        // Resigning goes before the other reasons, so a player who resigns a practice match reads
        // the text about resigning.
        NoRewardsText.Key = playerResigned ? "game_over_resigned_rewards"
            : opponentType == OpponentType.Bot && matchType == MatchType.standAloneOffline ? "practice_no_rewards"
            : "game_over_no_rewards";
        NoRewards.Active = true;
    }

    public void WatchAdButtonPressed()
    {
        // Blocks a second video while one is under way. Only a failure frees the button again;
        // after payment it stays off.
        WatchAdButton.Interactable = false;
        // A fixed amount is added, nothing is doubled: 12 gems and a reward of 5 make 17. Without
        // a gem reward the sum starts at 0.
        var all = Gems + WatchAdDoubleReward.Amount;
        GemVideo.Watch(Gems, WatchAdDoubleReward, paid: () => ShowGems(all), failed: () =>
        {
            if (this.Alive())
            {
                WatchAdButton.Interactable = true;
            }
        });
    }

    private void ShowGems(int all)
    {
        // The video may end after this object has gone, and a match without gems has no icon to
        // update.
        if (this.Alive() && icons.TryGetValue(EventCurrencies.Gem, out var icon))
        {
            After(BeforeGemsGrow, () =>
            {
                icon.SetAmount(all);
                icon.PlayAnim();
            });
        }
    }
}
