/// <summary>A bar with rewards along it, each at what it takes.</summary>
public class GenericRewardBar : SceneComponent
{
    public const int NoValue = int.MinValue;

    private readonly List<GenericRewardItem> rewardItems = [];
    private List<EventReward> rewards = [];
    private (float Value, float Fill)[] fillCurve = [(0, 0), (1, 1)];
    private int min;
    private int max;
    private int current;

    public required Bar Bar { get; init; }

    /// <summary>What is collected, at the bar's beginning.</summary>
    public required SceneObject IconRect { get; init; }

    public required ClipPlayer Animation { get; init; }

    /// <summary>As wide as the bar; a layout group of its own places the items.</summary>
    public required SceneObject BarRewardsContainer { get; init; }

    public required Func<GenericRewardItem> MakeItem { get; init; }

    public Text? CounterText { get; init; }

    public Text? BarText { get; init; }

    /// <summary>Outside the bar, for the first reward.</summary>
    public GenericRewardItem? StartRewardItem { get; init; }

    /// <summary>Outside the bar, for the last reward.</summary>
    public GenericRewardItem? EndRewardItem { get; init; }

    public bool ShowBackgroundOnRewards { get; set; } = true;

    public bool ShowAmountOnRewards { get; set; } = true;

    /// <summary>A bar in the house's style, 140 high; put its <see cref="SceneComponent.Object"/> into a look.</summary>
    /// <param name="icon">The picture of what is collected.</param>
    public static GenericRewardBar Make(Box box, string icon, Func<GenericRewardItem>? makeItem = null) =>
        RewardBarLook.Make(box, icon, makeItem);

    public virtual void Initialise(IEnumerable<EventReward>? newRewards, int newMin, int newMax, int newCurrent = NoValue)
    {
        rewards = [.. (newRewards ?? []).Select(reward => reward.Clone())];
        (min, max, current) = (newMin, newMax, newCurrent == NoValue ? newMin : newCurrent);
        fillCurve = [(min, 0), (max, 1)];
        SetupRewards();
        UpdateProgressBar();
    }

    public virtual void SetupRewards()
    {
        BarRewardsContainer.DestroyChildren();
        rewardItems.Clear();
        for (var i = 0; i < rewards.Count; i++)
        {
            var item = (i == 0 ? StartRewardItem : null) ?? (i == rewards.Count - 1 ? EndRewardItem : null);
            if (item == null)
            {
                item = MakeItem();
                BarRewardsContainer.Add(item.Object);
            }
            item.Initialise(rewards[i].Clone(), ShowAmountOnRewards, ShowBackgroundOnRewards);
            rewardItems.Add(item);
        }
        BarRewardsContainer.Get<DivisibleLayoutGroup>()?.SetDirty();
    }

    /// <summary>The fill grows to a new value; without one it is drawn at once.</summary>
    public virtual void UpdateProgressBar(int value = NoValue)
    {
        current = value == NoValue ? current : value;
        var fill = current >= max ? 1 : current <= min ? 0 : FillAt(current);
        if (value == NoValue)
        {
            Bar.Jump(fill);
        }
        else
        {
            Bar.Value = fill;
        }
        BarText?.Content = $"{current} / {max}";
        CounterText?.Content = $"{current}";
    }

    public void MatchChildPositionsToThresholds(IEnumerable<int> thresholds)
    {
        if (BarRewardsContainer.Get<PercentageLayoutGroup>() is { } layout)
        {
            BarRewardsContainer.Get<DivisibleLayoutGroup>()?.Enabled = false;
            layout.SetChildPercentages([.. thresholds.Select(threshold => (float)threshold / Math.Max(1, max))]);
        }
    }

    /// <summary>Lets the fill reach each item at its threshold, and stop a part of the bar short of it until then.</summary>
    public void SetProgressBarFillCurve(IEnumerable<int> thresholds, float buffer = 0)
    {
        var keys = new SortedDictionary<float, float> { [min] = 0 };
        foreach (var (threshold, item) in thresholds.Zip(rewardItems))
        {
            var place = item == StartRewardItem ? 0 : item == EndRewardItem ? 1 : item.Box.Offset.X / BarRewardsContainer.Box.Width;
            keys[threshold] = place;
            if (buffer > 0)
            {
                keys.TryAdd(threshold - 1, place - buffer);
            }
        }
        keys.TryAdd(max, 1);
        fillCurve = [.. keys.Select(key => (key.Key, key.Value))];
        UpdateProgressBar();
    }

    public void SetRewardCollected(int index, bool isCollected) => rewardItems.ElementAtOrDefault(index)?.SetCollectedStatus(isCollected);

    public void SetRewardNumber(int index, int number) =>
        (rewardItems.ElementAtOrDefault(index) as GenericRewardBarItem)?.SetNumberText(number);

    public void PlayPulseIconAnimation() => Animation.Play("GenericRewardBar_PulseIcon");

    private float FillAt(int value)
    {
        var next = Array.FindIndex(fillCurve, key => key.Value >= value);
        var (from, to) = (fillCurve[next - 1], fillCurve[next]);
        return float.Lerp(from.Fill, to.Fill, (value - from.Value) / (to.Value - from.Value));
    }
}
