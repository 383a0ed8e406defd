using Default;

namespace Game.Rewards;

/// <summary>The prizes that rise from a chest and settle on its tray. Its object is as large as the canvas.</summary>
public sealed class PrizeTray : SceneComponent
{
    private readonly List<LootboxRewardItem> items = [];

    /// <summary>All prizes lie in their places.</summary>
    public bool IsLaid { get; private set; }

    /// <summary>They stay hidden until they are laid.</summary>
    public void Fill(IEnumerable<EventReward> rewards)
    {
        foreach (var reward in rewards)
        {
            var item = LootboxRewardItem.Make();
            item.Initialize(reward);
            item.Object.Active = false;
            Object.Add(item.Object);
            items.Add(item);
        }
    }

    /// <summary>One by one, once the chest that opens now has lifted its lid.</summary>
    public void Lay() => Run(OneByOne());

    public void LayAtOnce()
    {
        StopAll();
        IsLaid = true;
        foreach (var (i, item) in items.Index())
        {
            var (place, scale) = ChestStage.TrayPlace(i, items.Count);
            item.GoToTrayInstant(place, scale);
        }
    }

    private static string? SoundOf(EventCurrencies? currency) => currency switch
    {
        EventCurrencies.Ticket or EventCurrencies.MiniGameTicket or EventCurrencies.Wildcard => "LootBoxItemGetTicket",
        EventCurrencies.Gem => "LootBoxItemGetGem",
        EventCurrencies.XP => "LootBoxItemGetExp",
        EventCurrencies.CraftingDust => "LootBoxItemGetCoin",
        EventCurrencies.ShardCommon or EventCurrencies.ShardRare or EventCurrencies.ShardEpic or EventCurrencies.MiniGameBooster =>
            "LootBoxItemGetCard",
        _ => null,
    };

    private IEnumerable<Wait?> OneByOne()
    {
        yield return Wait.Seconds(OpeningChest.OpensAfter + 0.75f);
        foreach (var (i, item) in items.Index())
        {
            item.AnimationPlayEmerge();
            yield return Wait.Seconds(0.45f);
            if (SoundOf(item.GenericRewardItem.GetReward()?.Currency) is { } sound)
            {
                AudioManager.instance?.PlaySound(sound);
            }

            var (place, scale) = ChestStage.TrayPlace(i, items.Count);
            item.AnimateToTray(place, scale);
            yield return Wait.Seconds(0.15f);
            AudioManager.instance?.PlaySound("LootBoxItemFallBack");
            yield return Wait.Seconds(0.2f);
        }

        IsLaid = true;
    }
}
