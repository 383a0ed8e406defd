using BrastelApi;

namespace Global;

/// <summary>
/// Hands out everything that is won. What needs a screen of its own to be opened stays among the unclaimed rewards.
/// </summary>
[Awaits(Feature.Progress, "chests, packs and shards stay unclaimed; showPopup is ignored")]
public sealed class RewardManager
{
    /// <summary>Screens that show what the player owns refresh.</summary>
    public event Action? RewardUiUpdated;

    /// <summary>The player came home, and this is what finished matches gave.</summary>
    public event Action<IReadOnlyList<EventReward>>? MatchRewardsPaid;

    public static RewardManager Instance => World.Current.Get<RewardManager>();

    public PvPChestController PvPChestController { get; } = new();

    /// <param name="fromLocation">For analytics, like the link id.</param>
    public void AwardVarious(
        IReadOnlyList<EventReward> rewards, string fromLocation, string linkID, QvPrivateUserStateData data, bool triggerUiUpdate = true)
    {
        foreach (var reward in rewards)
        {
            if (!TryAward(reward, fromLocation, linkID))
            {
                data.UnclaimedMatchRewards.Add(reward.Clone());
            }
        }

        UserStateUtil.WriteDataToDiskAndServer(data);
        if (triggerUiUpdate)
        {
            TriggerRewardUiUpdate();
        }
    }

    /// <summary>Hands out the rewards of finished matches.</summary>
    public void AwardCurrencyBarRewards(QvPrivateUserStateData data, string fromLocation, string linkID)
    {
        // Taken out first, so that nothing is paid twice.
        var rewards = data.UnclaimedMatchRewards.ToList();
        data.UnclaimedMatchRewards.Clear();
        if (rewards.Count > 0)
        {
            AwardVarious(rewards, fromLocation, linkID, data);
            var paid = rewards.FindAll(reward => !data.UnclaimedMatchRewards.Exists(reward.ContentEquals));
            MatchRewardsPaid.Raise("[RewardManager] paid rewards", paid);
        }
    }

    /// <summary>Gives a tile back; other rewards are ignored.</summary>
    public void AwardSingleTileback(EventReward reward, string fromLocation, string linkID, bool showPopup)
    {
        if (reward.Currency == EventCurrencies.TileBack && TryAward(reward, fromLocation, linkID))
        {
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }

    public void TriggerRewardUiUpdate() => RewardUiUpdated.Raise("[RewardManager] what the player owns");

    private static bool TryAward(EventReward reward, string fromLocation, string linkID)
    {
        switch (reward.Currency)
        {
            case EventCurrencies.Ticket:
                return Give("product_coins_1", reward.Amount, fromLocation, linkID);
            case EventCurrencies.Gem:
                return Give("product_gems_1", reward.Amount, fromLocation, linkID);
            case EventCurrencies.CraftingDust:
                return Give("product_dust_1", reward.Amount, fromLocation, linkID);
            case EventCurrencies.XP:
                ProgressionManager.Instance.AddExp(reward.Amount, UserStateUtil.Data, UserStateUtil.PublicData);
                return true;
            case EventCurrencies.MiniGameTicket or EventCurrencies.MiniGameBooster or EventCurrencies.Wildcard:
                InventoryController.Instance.AwardCurrency(reward.Currency, reward.Amount, reward.ItemId);
                return true;
            case EventCurrencies.TileBack when RewardUtil.GetUnlockable(reward.ItemId) is { } tileBack:
                Unlock(tileBack, UserStateUtil.Data);
                return true;
            default:
                return false;
        }
    }

    private static void Unlock(ProgressionRewardUnlockable tileBack, QvPrivateUserStateData data)
    {
        if (!RewardUtil.IsUnlockableAcquired(tileBack.UnlockableID, data))
        {
            data.Unlockables[tileBack.UnlockableID] = true;
            StatsManager.Instance.UpdateTrackedStat("achievement_collectedtilebacks", 1, data);
        }
    }

    private static bool Give(string productName, int amount, string fromLocation, string linkID)
    {
        // The service pays nobody whom it doesn't know. What is won before the first login waits for it.
        var isKnown = Brastel.Instance == null || MatchController.getInstance().MyUserId != 0;
        if (!isKnown || MoneyManager.getInstance().FindProduct(productName) is not { } product)
        {
            return false;
        }

        MoneyManager.getInstance().PurchaseProduct(false, product, null, null, amount, false, fromLocation, linkID);
        return true;
    }
}
