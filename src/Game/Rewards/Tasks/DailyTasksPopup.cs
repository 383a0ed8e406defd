/// <summary>Lists the day's tasks, and above them the reward that their tokens earn.</summary>
public sealed class DailyTasksPopup : CollapsablePopupBase
{
    /// <summary>
    /// Null until a completed task calls for the header; this check keeps the list at one header
    /// however many tasks finish.
    /// </summary>
    private SceneObject? doneHeader;

    public required Text Title { get; init; }

    public required Countdown Countdown { get; init; }

    public required Bar TokenBar { get; init; }

    /// <summary>Where tokens fly to.</summary>
    public required SceneObject TokenTransform { get; init; }

    public required GenericRewardItem MainReward { get; init; }

    public required ClipPlayer MainRewardHop { get; init; }

    public required Button ClaimButton { get; init; }

    public required ScrollList List { get; init; }

    /// <summary>
    /// Looked up in the list's content at each use, so no second list of rows has to be kept in
    /// step.
    /// </summary>
    public IEnumerable<DailyTasksTaskItem> Rows => List.Content.FindAll<DailyTasksTaskItem>();

    /// <summary>A task's claim is being shown.</summary>
    public bool IsClaiming => Rows.Any(row => row.IsClaiming);

    private static DailyTasksController Tasks => DailyTasksController.Instance!;

    private static DailyTasksUserstate Today => UserStateUtil.Data.DailyTasksUserstate;

    public void Initialise()
    {
        Title.Key = DailyTasksController.Settings.PopupTitleKey;
        // Must be hidden before the first SetupRewardsBar, which takes an active button to mean
        // that its entrance has already been played.
        ClaimButton.Object.Active = false;
        ClaimButton.Clicked += ClaimDailyReward;
        Countdown.End = Today.ResetDateTime;
        Countdown.Ended += DismissPopup;
        Tasks.OnTasksReset += WhileAlive(DismissPopup);

        // A row that is being claimed says when its tokens have arrived.
        Tasks.OnTokensAwarded += WhileAlive(() =>
        {
            if (!IsClaiming)
            {
                SetupRewardsBar(animate: true);
            }
        });
        SetupRewardsBar(animate: false);
        BuildRows();
    }

    public void CreateClaimBannerIfMissing()
    {
        if (doneHeader == null)
        {
            List.Content.Add(doneHeader = DailyTasksLook.DoneHeader());
        }
    }

    /// <summary>
    /// Called by a row when its tokens land. The bar reads the whole count, so with two claims in
    /// flight the first arrival already shows the tokens of both.
    /// </summary>
    public void TriggerTokenBounceAnim()
    {
        TokenTransform.Punch(0.3f, Motion.Petal, swings: 3);
        SetupRewardsBar(animate: true);
    }

    /// <summary>
    /// With no toast on screen there is nothing to collapse into, so the animation is skipped.
    /// </summary>
    protected override void CloseClicked() => CollapseToToastAndDismiss(
        DailyTasksToastManager.DAILY_TASKS_TOAST_ID,
        skipAnimation: ToastsContainer.Instance?.GetToastWithID(DailyTasksToastManager.DAILY_TASKS_TOAST_ID) == null);

    /// <summary>
    /// Acts only on the return from a pause: the popup closes instead of refreshing its rows and
    /// bar.
    /// </summary>
    protected override void Paused(bool paused)
    {
        if (!paused)
        {
            DismissPopup();
        }
    }

    /// <summary>
    /// Covers a popup that goes in the middle of a claim, before ShowClaim has reached its own
    /// PutBack.
    /// </summary>
    protected override void Destroyed() => RaisedTargets.Current.Release();

    private void ClaimDailyReward()
    {
        if (Tasks.ClaimDailyReward())
        {
            DismissPopup();
        }
    }

    private void SetupRewardsBar(bool animate)
    {
        var (settings, isClaimed) = (DailyTasksController.Settings, Today.DailyRewardClaimed);
        MainReward.Initialise(settings.DailyReward);
        MainReward.SetCollectedStatus(isClaimed);
        // Capped for display: 12 tokens with a threshold of 10 read "10 / 10" and fill the bar.
        var tokens = Math.Min(Today.TaskTokensCollected, settings.RewardTokensThreshold);
        TokenBar.Label = isClaimed ? Texts.Get("showdown_round_complete") : $"{tokens} / {settings.RewardTokensThreshold}";
        // The divisor is at least 1, so a threshold of 0 gives an empty bar and no division by
        // zero.
        TokenBar.Value = isClaimed ? 1 : (float)tokens / Math.Max(1, settings.RewardTokensThreshold);
        if (!animate)
        {
            TokenBar.Jump(TokenBar.Value);
        }
        // This method runs again with each arrival of tokens; the check on Active lets the
        // button's entrance play only once.
        if (!isClaimed && Tasks.AreTokensAtMax() && !ClaimButton.Object.Active)
        {
            // When animated, the button waits for the bar to fill. It is made active at once all
            // the same, so a second call during the wait does not start the entrance again.
            var wait = animate ? Motion.Fill : 0;
            ClaimButton.Object.Active = true;
            ClaimButton.Object.PopIn(wait);
            TokenBar.Object.FadeTo(0, Motion.Dim).Delay(wait);
            After(wait, MainRewardHop.Play);
        }
    }

    private void BuildRows()
    {
        List.Show(Tasks.GetActiveTasks(), task =>
        {
            var row = Templates.Make(DailyTaskLook.Template, List.Content)!;
            row.Get<DailyTasksTaskItem>()!.Initialise(task, this);
            return row;
        });
        // Copied first, because the loop moves rows and adds the header within the content that
        // Rows searches.
        foreach (var row in Rows.ToList())
        {
            if (row.State == DailyTaskState.Claimable)
            {
                row.Object.Place = 0;
            }
            else if (row.State == DailyTaskState.Completed)
            {
                // The header is added before the row takes the greatest place, so that completed
                // rows come below it.
                CreateClaimBannerIfMissing();
                row.Object.Place = int.MaxValue;
            }
        }
    }
}
