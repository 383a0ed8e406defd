using Game.Progress;

/// <summary>What a level of the road gives. A single thing that isn't counted is named.</summary>
public sealed class CurrencyRewardItem : SceneComponent
{
    private const float ClaimedOpacity = 0.65f;

    private readonly List<GenericRewardItem> items = [];

    /// <summary>The last in the row that the items join.</summary>
    public required Text Name { get; init; }

    public IEnumerable<SceneObject> Items => items.Select(item => item.Object);

    /// <param name="otherTerm">Said where the level gives nothing.</param>
    public void Initialise(List<EventReward> rewards, string? otherTerm)
    {
        items.DestroyAll();
        var isNamed = rewards is [var only] && !RewardUtil.IsRewardTopBarCurrency(only.Currency) && only.Amount < 2;
        foreach (var reward in rewards)
        {
            var item = RungLook.Reward(isLarge: isNamed || reward.Currency == EventCurrencies.TileBack);
            item.Parts.Icon.IsOnShow = isNamed;
            item.Initialise(reward, showAmount: !isNamed);
            items.Add(item);
            Object.Add(item.Object);
        }
        Name.Object.Place = int.MaxValue;
        Name.Content = isNamed ? RewardWords.NameOf(rewards[0]) : rewards.Count == 0 && otherTerm != null ? Texts.Get(otherTerm) : "";
    }

    public void SetClaimed(bool isClaimed) => items.ForEach(item => item.Parts.Icon.Object.Opacity = isClaimed ? ClaimedOpacity : 1);
}
