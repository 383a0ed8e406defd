/// <summary>A few gems for a player who comes back after two weeks away.</summary>
public sealed class ReturnGiftController
{
    private const int Gems = 20;

    private static readonly TimeSpan Absence = TimeSpan.FromDays(14);
    private static readonly TimeSpan Window = TimeSpan.FromDays(3);

    public static ReturnGiftController Instance => World.Current.Get<ReturnGiftController>();

    /// <summary>Called whenever the player leaves.</summary>
    public void ScheduleReturnGift()
    {
        UserStateUtil.Data.ReturnGiftDate = ServerTimeUtil.GetServerTime() + Absence;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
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
        var data = UserStateUtil.Data;
        var now = ServerTimeUtil.GetServerTime();
        if (now <= data.ReturnGiftDate || now - data.ReturnGiftDate >= Window)
        {
            return;
        }

        UserStateUtil.InOneWrite(() =>
        {
            data.ReturnGiftDate = now.AddDays(-7);
            RewardManager.Instance.AwardVarious([new(EventCurrencies.Gem, Gems)], "ReturnGift", AnalyticsInterface.GetNewLinkID(), data);
        });
        PopupManager.Instance?.ShowGenericPopup(Texts.Get("return_gift_body"), Texts.Get("return_gift_title"), showError: false);
    }
}
