/// <summary>Shows the day's tokens, and how many tasks wait to be claimed.</summary>
public sealed class DailyTasksToastController : ToastControllerBase
{
    public required Chip Count { get; init; }

    public required Ring Progress { get; init; }

    public required SceneObject Tick { get; init; }

    public required Badge Alert { get; init; }

    private static DailyTasksController Tasks => DailyTasksController.Instance!;

    /// <summary>
    /// Fills the toast at once, so it does not stay blank until the first event.
    /// </summary>
    public override void Initialise(string sourceId, DateTime end)
    {
        base.Initialise(sourceId, end);
        Show();
    }

    public override void OnClickHandler()
    {
        base.OnClickHandler();
        // Reported before the check, so a click counts even when the stats are not validated and
        // no popup opens.
        AnalyticsInterface.Instance.OnDailyTasksPopupOpened(Alert.Number);
        if (StatsManager.Instance.Validated)
        {
            PopupManager.Instance?.ShowDailyTasksPopup();
        }
    }

    protected override void Wake()
    {
        var show = WhileAlive(Show);
        Tasks.OnTokensAwarded += show;
        Tasks.OnDailyRewardClaimed += show;
        StatsManager.Instance.TrackedStatUpdated += show;
    }

    private void Show()
    {
        // A threshold of 0 counts as 1, which keeps the ring's division valid.
        var (today, needed) = (UserStateUtil.Data.DailyTasksUserstate, Math.Max(1, DailyTasksController.Settings.RewardTokensThreshold));
        var isFull = Tasks.AreTokensAtMax();
        // Not capped as it is in the popup, but the chip is hidden once the tokens are at their
        // maximum.
        Count.Label = $"{today.TaskTokensCollected}/{needed}";
        Count.Object.Active = !isFull;
        Progress.Amount = today.DailyRewardClaimed ? 0 : (float)today.TaskTokensCollected / needed;
        // With the tokens at their maximum either this banner or the tick shows, depending on
        // whether the day's reward is claimed; before that, neither does.
        Parts.ClaimBanner.Active = isFull && !today.DailyRewardClaimed;
        Tick.Active = isFull && today.DailyRewardClaimed;
        Alert.Number = Tasks.GetClaimableTasksCount();
    }
}
