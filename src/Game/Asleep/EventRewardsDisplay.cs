/// <summary>The first tickets, gems or experience among an event's rewards; hidden when there are none.</summary>
public sealed class EventRewardsDisplay : SceneComponent
{
    public required IconAmount Shown { get; init; }

    public void Init(StandardEventConfiguration config) => Init(config.EventRewards);

    public void Init(ShowdownConfig config) => Init(config.Rewards);

    public void Init(List<EventReward> rewards)
    {
        var first = rewards.Find(reward =>
            reward is { Amount: > 0, Currency: EventCurrencies.Ticket or EventCurrencies.Gem or EventCurrencies.XP });
        Object.Active = first != null;
        if (first != null)
        {
            (Shown.Icon, Shown.Amount) = (RewardPictures.NameOf(first), first.Amount);
        }
    }
}
