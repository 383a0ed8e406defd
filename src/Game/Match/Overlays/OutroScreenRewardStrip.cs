/*
 * Turns a match result into a row of reward icons and plays them in. Initialize comes first: it
 * makes the icons through Add, which also keeps them centred, then passes gems to MoreGems and
 * experience to Level. PlayIndividualRewardAnimations later walks the same icons list, so its
 * order is both the order in the row and the order of appearance. A copy of an experience icon
 * then flies to the level, which grows only when the copy lands.
 */
using Game.Match.Overlays;

/// <summary>The row of rewards on an outro. What the win added stands beside what the match gives anyway.</summary>
public sealed class OutroScreenRewardStrip : SceneComponent
{
    private const float LandsAfter = 0.35f;
    private const float FliesFor = 0.45f;
    private const float WidestStep = 216;

    private readonly List<IconRewardItem> icons = [];

    public required SceneObject RewardsParent { get; init; }

    public required LevelGain Level { get; init; }

    public required MoreGems MoreGems { get; init; }

    /// <summary>Seconds from one icon to the next.</summary>
    public float RewardAnimationInterval { get; init; } = 0.2f;

    public Clip RewardIconAnimationClip { get; init; } = RewardClips.Arrive;

    public IReadOnlyList<IconRewardItem> Icons => icons;

    /// <param name="result">Null shows nothing.</param>
    public void Initialize(MatchResult? result, bool playerWon)
    {
        // A non-empty Rewards list is what counts: with only Collected or LeaguePoints the strip
        // stays hidden.
        Object.Active = result is { Rewards: [_, ..] };
        if (!Object.Active)
        {
            return;
        }

        foreach (var reward in result!.Rewards)
        {
            var icon = Add(IconRewardLook.Reward, reward);
            // If a win gives 50 where 30 would come anyway, the icon shows 30 and a bonus icon
            // beside it 20. After a defeat, or if the consolation is missing or not smaller, one
            // icon shows the whole amount.
            var anyway = playerWon ? result.Consolation.Find(other => other.Currency == reward.Currency) : null;
            if (anyway != null && anyway.Amount < reward.Amount)
            {
                icon.SetAmount(anyway.Amount);
                Add(IconRewardLook.Bonus, anyway).SetBonus(IconRewardItem.BonusType.Win, reward.Amount - anyway.Amount);
            }
        }

        if (result.Collected is { } collected)
        {
            SetupCollectionEventRewards(new EventReward(EventCurrencies.Collectable, collected), result.CollectedForWinning);
        }

        if (result.LeaguePoints > 0)
        {
            Add(IconRewardLook.Reward, new EventReward(EventCurrencies.GlobalLeaderboardPoint, result.LeaguePoints));
        }

        if (icons.Find(icon => icon.GetReward() is { Currency: EventCurrencies.Gem }) is { } gems)
        {
            MoreGems.Offer(gems);
        }

        Level.Show(result.Level, result.Experience, result.Rewards.AmountOf(EventCurrencies.XP));
    }

    /// <summary>One after the other; experience flies on into the level's bar.</summary>
    public void PlayIndividualRewardAnimations()
    {
        for (var i = 0; i < icons.Count; i++)
        {
            // Taken out per turn, since the delayed lambda would otherwise read i after the loop
            // has ended.
            var icon = icons[i];
            After(i * RewardAnimationInterval, () => icon.PlayAnim(RewardIconAnimationClip));
        }

        // Searching from the end picks the later icon if several carry experience; without one, -1
        // fails the pattern and nothing flies. For index 2 the flight starts at 2 * 0.2 + 0.35 =
        // 0.75 seconds.
        if (icons.FindLastIndex(icon => icon.GetReward()?.Currency == EventCurrencies.XP) is >= 0 and var last)
        {
            After(last * RewardAnimationInterval + LandsAfter, () => FlyToLevel(icons[last]));
        }
    }

    private void SetupCollectionEventRewards(EventReward collected, int forWinning)
    {
        Add(IconRewardLook.Reward, collected);
        if (forWinning > 0)
        {
            Add(IconRewardLook.Bonus, collected).SetBonus(IconRewardItem.BonusType.Win, forWinning);
        }
    }

    private IconRewardItem Add(string template, EventReward reward)
    {
        var icon = Templates.Make(template, RewardsParent)!.Get<IconRewardItem>()!;
        icon.Initialize(reward);
        // Puts the icon into the clip's first pose, where it waits for its turn to play.
        icon.Clips.Sample(RewardIconAnimationClip, 0);
        icons.Add(icon);
        Arrange();
        return icon;
    }

    private void Arrange()
    {
        // Add has already put an icon in, so Count is at least 1. In a row 650 wide, three icons
        // stand at -216, 0 and 216; four close up to steps of 162.5.
        var step = Math.Min(WidestStep, RewardsParent.Box.Width / icons.Count);
        for (var i = 0; i < icons.Count; i++)
        {
            icons[i].Box.X = (i - (icons.Count - 1) / 2f) * step;
        }
    }

    private void FlyToLevel(IconRewardItem icon)
    {
        var flying = new SceneObject("Experience", Box.Sized(44, 44)) { new Picture { Name = icon.Icon.Name, TakesHits = false } };
        Object.Add(flying);
        flying.Box.CanvasPosition = icon.Icon.Box.CanvasPosition;
        flying.ScaleTo(0.6f, FliesFor);
        flying.MoveTo(Box.FromCanvas(Level.Box.CanvasPosition), FliesFor).With(Ease.InCubic).Then(() =>
        {
            flying.Destroy();
            AudioManager.instance?.PlaySound("RewardLand");
            Level.Grow();
        });
    }
}
