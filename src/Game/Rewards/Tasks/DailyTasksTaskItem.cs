/// <summary>
/// Runs one row of the daily tasks popup: it reads a task's progress from the stats, shows it by
/// state, and plays the claim. Wake connects the button, and the popup must then call Initialise,
/// which sets the task and popup that the rest depends on. Claim pays through the controller and
/// starts ShowClaim, which flies the rewards, slides the row away and calls Initialise again for
/// the new state. The popup reads IsClaiming to hold back its token bar, and the rows read it to
/// decide when raised targets go back.
/// </summary>
public enum DailyTaskState
{
    In_Progress = 0,
    Claimable = 1,
    Completed = 2,
}

/// <summary>One task of the day. Its claim is paid at the click; all that follows only shows it.</summary>
public sealed class DailyTasksTaskItem : SceneComponent
{
    private const float RaiseWait = 0.2f;
    private const float RewardsApart = 0.35f;
    private const float SlideAway = 0.35f;
    private const float SlideUp = 0.1f;

    private readonly List<GenericRewardItem> rewardItems = [];
    private DailyTasksSettings.TaskRewards task = null!;
    private DailyTasksPopup popup = null!;
    /// <summary>
    /// Null when the task gives no tokens, is completed, or the day's tokens were at their maximum
    /// when the row was filled; ShowClaim then flies none.
    /// </summary>
    private IconAmount? tokenReward;

    public required Picture Icon { get; init; }

    public required Text Description { get; init; }

    public required Bar Progress { get; init; }

    public required SceneObject Highlight { get; init; }

    public required SceneObject Tick { get; init; }

    public required Button ClaimButton { get; init; }

    /// <summary>Holds the rewards while the task runs.</summary>
    public required SceneObject RewardsBeside { get; init; }

    /// <summary>Holds them in the bar's place while they can be claimed.</summary>
    public required SceneObject RewardsBelow { get; init; }

    public required CurrencyBurstAnimator Burst { get; init; }

    public string StatName => task.TaskStatName;

    public DailyTaskState State { get; private set; }

    /// <summary>Its claim is being shown. Others can be claimed meanwhile.</summary>
    public bool IsClaiming { get; private set; }

    public void Initialise(DailyTasksSettings.TaskRewards taskAndRewards, DailyTasksPopup owner)
    {
        (task, popup) = (taskAndRewards, owner);
        var (stats, data) = (StatsManager.Instance, UserStateUtil.Data);
        // A task whose stat is not tracked leaves the row as it was; on a first call State then
        // stays In_Progress, its default.
        if (stats.GetTrackedStatInfo(StatName) is not { } info || stats.GetTrackedStatUserstate(StatName, data) is not { } stat)
        {
            return;
        }
        // Completed is asked first, so it wins should a stat count as claimable too.
        State = stats.IsStatComplete(StatName, data) ? DailyTaskState.Completed
            : stats.IsStatClaimable(StatName, data) ? DailyTaskState.Claimable
            : DailyTaskState.In_Progress;
        // The clamp keeps the index within 0 to MaxLevel, and a goal of at least 1 keeps the
        // division below valid.
        var goal = Math.Max(1, info.Levels[Math.Clamp(stat.CurrentLevel, 0, info.MaxLevel)].Threshold);
        // A completed task shows its full goal whatever the stat holds; otherwise a value of 7
        // with a goal of 5 reads "5 / 5".
        var value = State == DailyTaskState.Completed ? goal : Math.Clamp(stat.CurrentValue, 0, goal);
        Icon.Name = stats.GetStatIcon(StatName);
        Description.Content = info.GetTranslatedDescription(stat.CurrentLevel);
        Progress.Jump((float)value / goal);
        Progress.Label = State == DailyTaskState.Completed ? Texts.Get("showdown_round_complete") : $"{value} / {goal}";
        Highlight.Active = ClaimButton.Object.Active = State == DailyTaskState.Claimable;
        Progress.Object.Active = !Highlight.Active;
        Tick.Active = State == DailyTaskState.Completed;
        Object.Opacity = Tick.Active ? 0.75f : 1;
        // Undoes the shrink from ShowClaim, so the button can be seen if the task is claimable
        // again.
        ClaimButton.Box.Scale = Vector2.One;
        ShowRewards();
    }

    /// <summary>
    /// Connected here and not in Initialise, which runs many times and would add the handler again
    /// each time.
    /// </summary>
    protected override void Wake() => ClaimButton.Clicked += Claim;

    private void ShowRewards()
    {
        // Both holders are emptied, since a change of state moves the rewards from one to the
        // other.
        RewardsBeside.DestroyChildren();
        RewardsBelow.DestroyChildren();
        rewardItems.Clear();
        tokenReward = null;
        if (State == DailyTaskState.Completed)
        {
            return;
        }
        var holder = State == DailyTaskState.Claimable ? RewardsBelow : RewardsBeside;
        rewardItems.AddRange(task.Rewards.Select(reward => DailyTaskLook.Reward(reward, holder)));
        if (task.TokenRewardAmount > 0 && !DailyTasksController.Instance!.AreTokensAtMax())
        {
            tokenReward = DailyTaskLook.Tokens(task.TokenRewardAmount, holder);
        }
    }

    private void Claim()
    {
        if (IsClaiming)
        {
            return;
        }
        // Set before the call, so that if ClaimTask raises OnTokensAwarded the popup already sees
        // a claim and leaves its bar alone until the tokens land. A refused claim clears it again.
        IsClaiming = true;
        IsClaiming = DailyTasksController.Instance!.ClaimTask(task);
        if (IsClaiming)
        {
            Run(ShowClaim());
        }
    }

    private IEnumerable<Wait?> ShowClaim()
    {
        task.Rewards.ForEach(reward => RaisedTargets.Current.RaiseFor(reward.Currency));
        AudioManager.instance?.PlaySound("DailyTasks_ClaimedPop");
        ClaimButton.Object.ScaleTo(0, RaiseWait).With(Ease.InCubic);
        yield return Wait.Seconds(RaiseWait);
        // Rewards that the top bar does not count get no flight. The loop walks rewardItems across
        // its waits, so the list must not change meanwhile; the refresh at the end keeps to this
        // by passing over rows that are claiming.
        foreach (var item in rewardItems.Where(item => RewardUtil.IsRewardTopBarCurrency(item.GetReward()!.Currency)))
        {
            Burst.AnimateCurrency(item.GetReward()!, item.Object, RewardManager.Instance.TriggerRewardUiUpdate);
            item.AnimateAmount(0, Burst.TotalDuration);
            yield return Wait.Seconds(RewardsApart);
        }
        if (tokenReward is { } tokens)
        {
            Burst.AnimateParticles(tokens.Icon, task.TokenRewardAmount, popup.TokenTransform, tokens.IconObject, TokensArrived);
            tokens.Object.Count(tokens.Amount, 0, Burst.TotalDuration, left => tokens.Amount = (long)MathF.Round(left));
        }
        yield return Wait.Seconds(Burst.TotalDuration);

        AudioManager.instance?.PlaySound("DailyTasks_SwooshRight");
        var height = Box.Height;
        // The row leaves to the right by one and a half widths (888 for a width of 592), and only
        // then closes its height, which lets the rows below move up.
        Object.Count(0, 1.5f * Box.Width, SlideAway, x => Box.Shift = new(x, 0)).With(Ease.InCubic);
        Object.Count(height, 0, SlideUp, now => Box.Height = now).With(Ease.OutQuad).Delay(SlideAway);
        // 0.47 seconds in all, a little longer than both movements, so neither can overwrite the
        // shift and height restored below.
        yield return Wait.Seconds(SlideAway + SlideUp + 0.02f);

        // Cleared before the popup is asked, since its answer includes this row; only the last
        // claim still running puts the targets back.
        IsClaiming = false;
        if (!popup.IsClaiming)
        {
            RaisedTargets.Current.PutBack();
        }
        (Box.Shift, Box.Height) = (Vector2.Zero, height);
        // Reads the stats afresh, so a task that is not completed stays in its place with its new
        // progress and rewards.
        Initialise(task, popup);
        if (State == DailyTaskState.Completed)
        {
            popup.CreateClaimBannerIfMissing();
            Object.Place = int.MaxValue;
        }

        // With the day's reward earned, the other rows promise no more tokens.
        popup.Rows.Where(row => !row.IsClaiming).ToList().ForEach(row => row.Initialise(row.task, popup));
    }

    private void TokensArrived()
    {
        popup.TriggerTokenBounceAnim();
        AudioManager.instance?.PlaySound("LootBoxItemGetCoin");
    }
}
