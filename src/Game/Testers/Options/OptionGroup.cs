namespace Game.Testers;

/// <summary>What options have in common. They drive the game by its ordinary ways, and do nothing where their object is missing.</summary>
internal abstract class OptionGroup
{
    protected const string Location = "Debug";

    protected static QvPrivateUserStateData Data => UserStateUtil.Data;

    protected static PopupManager? Popups => PopupManager.Instance;

    protected static RewardManager Rewards => RewardManager.Instance;

    protected static string NewLink => AnalyticsInterface.GetNewLinkID();

    protected static void Write() => UserStateUtil.WriteDataToDiskAndServer(Data);

    protected static void Write(Action<QvPrivateUserStateData> change)
    {
        change(Data);
        Write();
    }

    protected static void WriteToDisk() => UserStateUtil.WriteDataToDisk(Data);

    protected static void WriteToDisk(Action<QvPrivateUserStateData> change)
    {
        change(Data);
        WriteToDisk();
    }

    protected static void HidePanel() => DebugPanel.Current.Hide();

    /// <summary>Does it, and hides the panel so that it can be seen.</summary>
    protected static void Watch(Action action)
    {
        action();
        HidePanel();
    }

    protected static void Award(EventCurrencies currency, int amount) =>
        Rewards.AwardVarious([new(currency, amount)], Location, NewLink, Data);

    protected static void AwardThroughPopups(params EventReward[] rewards)
    {
        Write(data => data.UnclaimedMatchRewards.AddRange(rewards));
        Watch(() => Rewards.AwardCurrencyBarRewards(Data));
    }
}
