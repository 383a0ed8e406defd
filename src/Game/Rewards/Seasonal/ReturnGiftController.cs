/// <summary>A few gems for a player who comes back after two weeks away.</summary>
public sealed class ReturnGiftController
{
    private const int Gems = 20;

    private static readonly TimeSpan Absence = TimeSpan.FromDays(14);
    private static readonly TimeSpan Window = TimeSpan.FromDays(3);

    public static ReturnGiftController Instance => World.Current.Get<ReturnGiftController>();

    private static bool IsDue =>
        ServerTimeUtil.GetServerTime() - UserStateUtil.Data.ReturnGiftDate is var late && late > TimeSpan.Zero && late < Window;

    /// <summary>Called whenever the player leaves, perhaps before the home screen could hand over the last one.</summary>
    public void ScheduleReturnGift()
    {
        if (IsDue)
        {
            return;
        }

        Postpone();
        var variant = Random.Shared.Next(2) == 0 ? "" : "_2";
        LocalNotificationController.Instance?.Remind(
            "free_gift_notification_title" + variant,
            "free_gift_notification_body" + variant,
            Absence,
            LocalNotificationChannel.ReturnReminder,
            LocalNotificationType.ReturnReminder);
    }

    /// <summary>Called when the home screen is ready for popups.</summary>
    public void CheckGift()
    {
        if (!IsDue)
        {
            // Whoever is here isn't away, though no leave may follow: a window stays in front for weeks, or the game is killed.
            Postpone();
            return;
        }

        var data = UserStateUtil.Data;
        var gift = MoneyGift.Name([new(EventCurrencies.Gem, Gems)], $"return gift of {data.ReturnGiftDate:yyyy-MM-dd}");
        UserStateUtil.InOneWrite(() =>
        {
            data.ReturnGiftDate = ServerTimeUtil.GetServerTime().AddDays(-7);
            RewardManager.Instance.AwardVarious(gift, "ReturnGift", AnalyticsInterface.GetNewLinkID(), data);
        });
        PopupManager.Instance?.ShowGenericPopup(Texts.Get("return_gift_body"), Texts.Get("return_gift_title"), showError: false);
    }

    private static void Postpone()
    {
        UserStateUtil.Data.ReturnGiftDate = ServerTimeUtil.GetServerTime() + Absence;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
    }
}
