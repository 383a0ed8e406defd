/// <summary>An achievement or a goal of the day: what to do next, what it gives, and the claim.</summary>
public sealed class TrackedStatRewardController : SceneComponent
{
    private const string Source = "Achievement";
    /// <summary>
    /// The card is refreshed only after the wait and the first half of the turn, 0.8 + 0.2 = 1.0
    /// after the claim.
    /// </summary>
    private const float TurnsAfter = 0.8f;
    private const float HalfTurn = 0.2f;

    /// <summary>
    /// Given once for an achievement; for a goal of the day it is looked up at every refresh.
    /// </summary>
    private string statName = "";
    /// <summary>
    /// True from the claim until the card stands on its edge. Meanwhile it blocks a second claim
    /// and holds back refreshes.
    /// </summary>
    private bool isClaiming;

    /// <summary>An achievement's last level was claimed, and its card has gone.</summary>
    public event Action? Finished;

    public required TrackedStatType Type { get; init; }

    public required Bar Progress { get; init; }

    public required Text Description { get; init; }

    public required Button ClaimButton { get; init; }

    public required SceneObject Highlight { get; init; }

    public required GenericRewardItem RewardItem { get; init; }

    /// <summary>Takes the colour that suits the reward.</summary>
    public required Panel RewardGround { get; init; }

    /// <summary>For a goal of the day that is done.</summary>
    public SceneObject? CompletedState { get; init; }

    public Particles? DailyCompleteParticles { get; init; }

    private static StatsManager Stats => StatsManager.Instance;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private bool IsAchievement => Type == TrackedStatType.Achievement;

    private TrackedStatInfo? Info => Stats.TrackedStatsTable.GetTrackedStatInfo(statName);

    private TrackedStatUserstate? Stat => Stats.GetTrackedStatUserstate(statName, Data);

    public void InitialiseTrackedStat(string name)
    {
        statName = name;
        Refresh();
    }

    /// <summary>
    /// Runs at the start, on every stat or settings update, and halfway through the turn after a
    /// claim. It chooses between the next level, the finished state and, for achievements, leaving
    /// the tab.
    /// </summary>
    public void Refresh()
    {
        // The claim changes the stat, and an update would otherwise swap the card's contents
        // before it turns.
        if (isClaiming)
        {
            return;
        }
        statName = IsAchievement ? statName : Stats.GetCurrentTimedGoal(Type) ?? "";
        // With no such stat the card stays as it is.
        if (Info is not { } info || Stat is not { } stat)
        {
            return;
        }
        if (info.Usable && stat.LastLevelClaimed < info.MaxLevel)
        {
            ShowLevel(info, stat);
        }
        else if (IsAchievement)
        {
            // Hidden before the event, because RewardsView answers it by looking for cards that
            // are still active.
            Object.Active = false;
            Finished?.Invoke();
        }
        else
        {
            SetCompleteState(info);
        }
    }

    /// <summary>Pays at once; what follows only shows it.</summary>
    public void ClaimReward()
    {
        // The connection is asked about only when no claim is running, so a second tap during the
        // animation brings no popup.
        if (isClaiming || !ConnectionManager.HasConnectionElsePopup() || Info is not { } info || !Stats.IsStatClaimable(statName, Data))
        {
            return;
        }
        isClaiming = true;
        // Read before the level is advanced below, so that the payment is for the level that was
        // reached. A level below 0 counts as the first, as in ShowLevel.
        var (level, linkID) = (info.Levels[Math.Max(0, Stat!.CurrentLevel)], AnalyticsInterface.GetNewLinkID());
        // The key joins stat, level and reset day, so a goal that comes round again after a reset
        // gets a key of its own.
        var wonWith = Data.OnceInALife($"goal {statName} {Stat.CurrentLevel} {Stat.ResetDate:yyyy-MM-dd}");
        UserStateUtil.InOneWrite(() =>
        {
            Stats.IncrementLastLevelClaimed(statName, Data);
            UserStateUtil.WriteDataToDiskAndServer(Data);
            // A level without a reward is still marked as claimed, but nothing is paid or
            // reported.
            if (level.Reward is { } reward)
            {
                Award(MoneyGift.Name([reward], wonWith).Single(), linkID);
                Report(reward, level.Threshold, linkID);
            }
        });
        RewardManager.Instance.SetTotalRewardBadgeLevel();
        AudioManager.instance?.PlaySound(IsAchievement ? "AchievementClaim" : "LootBoxOpening");
        // ShowLevel sets the scale back to one, or the button would stay invisible at the next
        // level.
        ClaimButton.Object.ScaleTo(0, Motion.PopupOut).With(Ease.InCubic);
        PlayDailyCompleteParticles();
        TurnToNextLevel();
    }

    public void PlayDailyCompleteParticles() => DailyCompleteParticles?.Burst(20);

    /// <summary>
    /// The stats and game events can outlive the card, so those handlers are tied to its life. The
    /// button is the card's own.
    /// </summary>
    protected override void Start()
    {
        ClaimButton.Clicked += ClaimReward;
        Stats.TrackedStatUpdated += WhileAlive(Refresh);
        GameEvents.Current.SettingsChanged += WhileAlive(Refresh);
        Refresh();
    }

    private void ShowLevel(TrackedStatInfo info, TrackedStatUserstate stat)
    {
        // Keeps the level within 0 to MaxLevel, both included, so -1 shows the first level.
        var level = info.Levels[Math.Clamp(stat.CurrentLevel, 0, info.MaxLevel)];
        Description.Content = info.GetTranslatedDescription(stat.CurrentLevel);
        RewardItem.Initialise(level.Reward);
        RewardItem.Object.Active = level.Reward != null;
        // Without an amount below it, the picture moves down by 12 to sit nearer the middle of its
        // ground.
        RewardItem.Box.Shift = new(0, IsAchievement && !RewardItem.Parts.AmountObject.Active ? -12 : 0);
        RewardGround.Fill = ClaimLook.GroundOf(level.Reward?.Currency ?? EventCurrencies.None);
        // Reaching the threshold exactly is enough. The bar's line and the room for the words read
        // Highlight.Active, so this must come before them.
        Highlight.Active = ClaimButton.Object.Active = stat.CurrentValue >= level.Threshold;
        ClaimButton.Box.Scale = Vector2.One;
        Progress.Object.Active = !Highlight.Active;
        // A goal of the day has its button below the words and needs no change. Here, with the bar
        // hidden, the words move down by 20: their middle goes from 38 to 58, half the card's
        // height of 116.
        if (IsAchievement)
        {
            // Beside the button there is less room.
            (Description.Box.Shift, Description.Box.Width) = Highlight.Active ? (new Vector2(0, -20), 396) : (default, 552);
        }
        // The cast keeps the fraction, so 3 of 4 gives 0.75, and the lower bound of 1 avoids
        // dividing by a threshold of zero.
        Progress.Jump((float)stat.CurrentValue / Math.Max(1, level.Threshold));
        Progress.Label = $"{Texts.Number(stat.CurrentValue)} / {Texts.Number(level.Threshold)}";
        CompletedState?.Active = false;
    }

    /// <summary>
    /// Reached only by goals of the day. It undoes what ShowLevel shows, and ShowLevel hides
    /// CompletedState again when a new goal arrives.
    /// </summary>
    private void SetCompleteState(TrackedStatInfo info)
    {
        Description.Content = info.GetTranslatedDescription(info.MaxLevel);
        Highlight.Active = ClaimButton.Object.Active = Progress.Object.Active = RewardItem.Object.Active = false;
        RewardGround.Fill = SKColors.White;
        CompletedState?.Active = true;
    }

    /// <summary>
    /// Currencies of the top bar are given the middle of the reward on the canvas, so this has to
    /// run while the card is still in place.
    /// </summary>
    private void Award(EventReward reward, string linkID)
    {
        if (RewardUtil.IsRewardTopBarCurrency(reward.Currency))
        {
            RewardManager.Instance.AwardTopBarCurrency(reward, RewardItem.Box.CanvasMiddle, Source, linkID);
        }
        else
        {
            RewardManager.Instance.AwardVarious([reward], Source, linkID, Data);
        }
    }

    /// <summary>
    /// Sends the reward as the level states it. The names are built from the type and the
    /// threshold: a social goal gives "claim_timedgoalsocial", and a threshold of 10 ends the
    /// item's name in "_10".
    /// </summary>
    private void Report(EventReward reward, int threshold, string linkID)
    {
        AnalyticsInterface.Instance.OnAchievementCollected(statName, Stat!.CurrentLevel, reward.Currency, reward.Amount);
        QvTrackingHelpers.TrackRewards("claim_" + $"{Type}".ToLowerInvariant(), [reward], "1", $"{statName}_{threshold}", linkID);
    }

    /// <summary>The card flips about its long axis, and shows what comes next on its other side.</summary>
    private void TurnToNextLevel() => Object.Count(0, 90, HalfTurn, Tilt).With(Ease.InSine).Delay(TurnsAfter).Then(() =>
    {
        // Cleared first, or Refresh would return at once. At 90 degrees the card is edge-on, so
        // the change goes unseen, and going on from -90 brings the new side up unmirrored.
        isClaiming = false;
        Refresh();
        Object.Count(-90, 0, HalfTurn, Tilt).With(Ease.OutSine);
    });

    private void Tilt(float degrees) => Box.Turn = new(degrees, 0, 0);
}
