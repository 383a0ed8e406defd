using Game.Match.Overlays;
using MatchMain;

/// <summary>Closes the daily challenge with the streak and its next reward.</summary>
public sealed class NewOutroScreenDailyChallenge : NewOutroScreenBase
{
    /// <summary>So many earlier days fit before today.</summary>
    private const int PastDays = 5;
    private const float NextTileDelay = 4.4f;
    private const float BeforeTiles = 5.3f;

    public required Text StreakCount { get; init; }

    /// <summary>"day" or "days".</summary>
    public required Text StreakWord { get; init; }

    public required IReadOnlyList<StreakTimelineDot> TimelineDots { get; init; }

    public required SceneObject DotsContainer { get; init; }

    /// <summary>The part of the line that lies behind the player.</summary>
    public required SceneObject PastLine { get; init; }

    public required NextTileContainer NextTile { get; init; }

    /// <summary>Today's tick comes last.</summary>
    public float TickAnimDelay { get; init; } = 3.5f;

    /// <summary>A challenge that was given up is still to be done today.</summary>
    private static bool IsDone => DailyChallengeController.GetInstance().HasCompletedToday();

    private WaitingPrize? TilesToShow => Data.WaitingPrizes.Find(prize =>
        prize.Kind == PrizeKind.TileBack && prize.Rewards.Exists(tile => tile.ItemId == Result?.StreakTileBack));

    public override void Initialize()
    {
        base.Initialize();
        OutroSequence();
    }

    public override void OutroSequence()
    {
        ShowVerdict(IsDone, "outro_solved");
        StreakCount.Number = Data.DailyChallengeStreak;
        StreakWord.Key = DailyChallengeController.DayWord(Data.DailyChallengeStreak);
        ShowTimeline(Data.DailyChallengeStreak);
        base.OutroSequence();
        After(BeforeTiles, ShowTilesWon);
    }

    /// <summary>Nobody waits for what they have won until an advert is over.</summary>
    public override bool AllowForInterstitialOnHomeClick() =>
        TilesToShow == null && AdManager.Instance.InterstitialVideoSettings.PlayInterstitialInDailyChallenge;

    public override void PlayWinDependentOutroMusic() => SceneMusic.PlayTune(IsDone ? "ChallengeComplete" : "OutroMusicLose", Object);

    /// <summary>Popups outlive the scene.</summary>
    protected override void LeavingForHome() => ShowTilesWon();

    private void ShowTilesWon()
    {
        if (TilesToShow is { } won)
        {
            RewardManager.Instance.Prizes.Offer(won);
        }
    }

    private void ShowTimeline(int streak)
    {
        var today = IsDone ? streak : streak + 1;
        var past = Math.Min(today - 1, PastDays);
        for (var i = 0; i < TimelineDots.Count; i++)
        {
            TimelineDots[i].ShowDay(today - past + i, isToday: i == past);
        }

        PositionDotsAndTimeline(past);
        if (RewardUtil.GetUnlockable(Result?.StreakTileBack) is { } tileBack)
        {
            SetupRewardIndicators(tileBack, past + streak + Result!.DaysUntilTileBack - today);
        }

        if (IsDone)
        {
            TimelineDots[past].PlayAnim(TickAnimDelay);
        }
    }

    private void PositionDotsAndTimeline(int dotsToFill)
    {
        var offset = dotsToFill * DailyOutroLook.DayWidth;
        foreach (var dot in TimelineDots.Take(dotsToFill))
        {
            dot.ShowTick();
        }

        DotsContainer.Box.X -= offset;
        PastLine.Box.Width = offset;
        PastLine.Box.X += offset / 2;
    }

    /// <summary>The next tile back lies on its day, or in a box of its own when that is out of view.</summary>
    private void SetupRewardIndicators(ProgressionRewardUnlockable tileBack, int dot)
    {
        if (dot < TimelineDots.Count && TimelineDots[dot].Box.CanvasPosition.X < Stage.Width / 2f - DailyOutroLook.DayWidth)
        {
            TimelineDots[dot].ShowTile(tileBack);
        }
        else
        {
            NextTile.PlayAnim(NextTileDelay, Result!.DaysUntilTileBack, tileBack);
        }
    }
}
