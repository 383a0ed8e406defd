/// <summary>A ladder of chests that match points fill. It begins anew at the player's midnight.</summary>
public sealed class PvPChestController
{
    private const string Explanation = "daily_chest_filled";

    /// <summary>In the evening the player is told of a chest that is nearly full.</summary>
    public bool ReminderEnabled { get; set; } = true;

    public int ScheduleUntilHour { get; set; } = 18;

    public int ScheduleToShowHour { get; set; } = 19;

    public int ProximityPoints { get; set; } = 200;

    public int MaxChestLevel => Chests.Count - 1;

    /// <summary>The chest that is being filled; null once the day's are all won.</summary>
    public PvPChest? CurrentChest
    {
        get
        {
            var level = UserStateUtil.Data.PvPChestLevel;
            return level >= 0 && Chests[Math.Min(level, MaxChestLevel)] is { Threshold: > 0 } chest ? chest : null;
        }
    }

    private static List<PvPChest> Chests => GameData.Instance.RewardTable.PvPChests;

    internal static void Join(GameEvents game) => ServerTimeUtil.OnServerOffsetUpdated += RewardUtil.PvPChestController.CheckResetChests;

    /// <summary>While a match is played its day goes on, so this waits for the home screen.</summary>
    public void CheckResetChests()
    {
        if (Stage.Current.Scenes.Active == SceneNames.Home)
        {
            ResetIfDue();
        }
    }

    /// <summary>Starts a new day's ladder when it is due, at the latest before a match. Yesterday's full chests are paid first.</summary>
    public void ResetIfDue()
    {
        var data = UserStateUtil.Data;
        var now = Clock.Current.LocalNow;
        if (!ServerTimeUtil.ServerTimeReady
            || now.IsBefore(data.PvPChestResetDate?.Date, TimeSpan.FromDays(1)))
        {
            return;
        }

        while (data.PvPChestValue >= CurrentChest?.Threshold)
        {
            CheckPayout(cashOutAndReset: true);
        }

        data.PvPChestResetDate = new() { Date = now.Date.AddDays(1) };
        data.PvPChestValue = 0;
        data.PvPChestLevel = 0;
        UserStateUtil.WriteDataToDiskAndServer(data);
    }

    public void AddPoints(int points)
    {
        if (CurrentChest is { } chest)
        {
            var data = UserStateUtil.Data;
            data.PvPChestValue += points;
            UpdateReminders(data.PvPChestValue, chest);
            UserStateUtil.WriteDataToDisk(data);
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

        var value = UserStateUtil.Data.PvPChestValue;
        if (value >= chest.Threshold && cashOutAndReset)
        {
            UserStateUtil.InOneWrite(() => PayOut(chest, UserStateUtil.Data));
        }

        return (float)value / chest.Threshold;
    }

    public void UpdateReminders(int value, PvPChest? chest)
    {
        var reminders = LocalNotificationController.Instance;
        reminders?.CancelNotificationsInChannel(LocalNotificationChannel.PvpChest);
        var now = Clock.Current.LocalNow;
        if (ReminderEnabled && now.Hour <= ScheduleUntilHour && value >= chest?.Threshold - ProximityPoints)
        {
            reminders?.Remind(
                "daily_chest_notification_title_new_2",
                "daily_chest_notification_body_new_2",
                now.Date.AddHours(ScheduleToShowHour) - now,
                LocalNotificationChannel.PvpChest,
                LocalNotificationType.PvpChest);
        }
    }

    private void PayOut(PvPChest chest, QvPrivateUserStateData data)
    {
        var isLast = data.PvPChestLevel >= MaxChestLevel;
        var wonWith = $"chest {data.PvPChestLevel} of {data.PvPChestResetDate?.Date:yyyy-MM-dd}";
        data.PvPChestLevel = isLast ? -1 : data.PvPChestLevel + 1;
        data.PvPChestValue = isLast ? 0 : data.PvPChestValue - chest.Threshold;
        var linkID = AnalyticsInterface.GetNewLinkID();
        if (chest.Rewards is [var only] && RewardUtil.GetLootboxAndSetFromEventReward(only) is { } box)
        {
            RewardManager.Instance.AwardVarious_RollLootBox(
                box, "PvPChest", linkID, autoOpen: true, delayAwardRoll: true, subtitleKey: Explanation, wonWith: wonWith);
        }
        else
        {
            RewardManager.Instance.AwardVarious_Lootbox(
                chest.Rewards, "PvPChest", linkID, null, autoOpen: true, subtitleKey: Explanation, wonWith: wonWith);
        }

        UpdateReminders(data.PvPChestValue, CurrentChest);
        UserStateUtil.WriteDataToDisk(data);
    }
}
