/// <summary>A ladder of chests that match points fill. It begins anew at the player's midnight.</summary>
[Awaits(Feature.Progress, "update the chest reminders")]
public sealed class PvPChestController
{
    public PvPChestController() => ServerTimeUtil.OnServerOffsetUpdated += CheckResetChests;

    private static List<PvPChest> Chests => GameData.Instance.RewardTable.PvPChests;

    public int MaxChestLevel => Chests.Count - 1;

    /// <summary>The chest that is being filled; null once the day's are all won.</summary>
    public PvPChest? CurrentChest
    {
        get
        {
            var level = UserStateUtil.Data.PvPChestLevel;
            return level < 0 ? null : Chests.ElementAtOrDefault(Math.Min(level, MaxChestLevel));
        }
    }

    /// <summary>Starts a new day's ladder when it is due; only the home screen does that.</summary>
    public void CheckResetChests()
    {
        var data = UserStateUtil.Data;
        var now = Clock.Current.LocalNow;
        if (!ServerTimeUtil.ServerTimeReady || Stage.Current.Scenes.Active != SceneNames.Home || now < data.PvPChestResetDate?.Date)
        {
            return;
        }

        data.PvPChestResetDate = new() { Date = now.Date.AddDays(1) };
        data.PvPChestValue = 0;
        data.PvPChestLevel = 0;
        UserStateUtil.WriteDataToDiskAndServer(data);
    }

    public void AddPoints(int points)
    {
        if (CurrentChest != null)
        {
            UserStateUtil.Data.PvPChestValue += points;
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }

    /// <summary>How full the chest is, above 1 when there are points to spare.</summary>
    /// <param name="cashOutAndReset">Pays a full chest out and goes on to the next, which gets the spare points.</param>
    public float CheckPayout(bool cashOutAndReset)
    {
        if (CurrentChest is not { } chest)
        {
            return 0;
        }

        var data = UserStateUtil.Data;
        var value = data.PvPChestValue;
        if (value >= chest.Threshold && cashOutAndReset)
        {
            var isLast = data.PvPChestLevel >= MaxChestLevel;
            data.PvPChestLevel = isLast ? -1 : data.PvPChestLevel + 1;
            data.PvPChestValue = isLast ? 0 : value - chest.Threshold;
            RewardManager.Instance.AwardVarious(chest.Rewards, "PvPChest", AnalyticsInterface.GetNewLinkID(), data);
        }

        UserStateUtil.WriteDataToDisk(data);
        return (float)value / chest.Threshold;
    }
}
