using Game.Match.Overlays;
using MatchMain;

/// <summary>
/// Closes a match: books its results once, shows them, and leads on. Everything is booked when the screen is made; what
/// is clicked, skipped or opened again later changes no number.
/// </summary>
public abstract partial class NewOutroScreenBase : SceneComponent
{
    public required OutroGround Ground { get; init; }

    public required Text Title { get; init; }

    /// <summary>What comes onto the screen one after the other.</summary>
    public required IReadOnlyList<DelayedAnimation> Steps { get; init; }

    public required OutroScreenRewardStrip RewardStrip { get; init; }

    public required Button HomeButton { get; init; }

    public required Button ReviewGameButton { get; init; }

    protected MatchReport Report { get; private set; } = null!;

    protected List<EventReward> MatchRewards { get; private set; } = [];

    protected bool PlayerWon { get; private set; }

    protected bool PlayerResignedOrTimedOut => !PlayerWon && Report.EndedEarly;

    protected bool OpponentResignedOrTimedOut => PlayerWon && Report.EndedEarly;

    protected static QvPrivateUserStateData Data => UserStateUtil.Data;

    protected static EventConfigurationBase? Configuration => GameModel.getInstance().CurrentEventConfig;

    /// <summary>Against somebody who isn't there any more: the opponent answers at once.</summary>
    protected virtual bool IsRecording => false;

    /// <summary>The results are only looked at again.</summary>
    protected bool IsBookedAlready { get; set; }

    /// <summary>Called once, right after the screen was made.</summary>
    public virtual void Initialize()
    {
        Stage.Scenes.ActiveChanged += WhileAlive<string, string>((_, _) => Object.Destroy());
        Report = CurrentMatch.Report!;
        PlayerWon = Report.IsWon();
        HomeButton.Clicked += Button_HomeClick;
        ReviewGameButton.Clicked += Button_ReviewBoardClick;
        ReviewGameButton.Object.Active = Data.CompletedGameTutorial;

        // The match is closed only once all that it gave is on the disk.
        IsBookedAlready |= !BookedMatches.Add(BookedMatches.IdOf(Report));
        UserStateUtil.OnceWritten(() => MatchController.getInstance().CloseMatch(Report));
        if (IsBookedAlready)
        {
            RewardStrip.Initialize(Report, [], PlayerWon);
            return;
        }

        CountGame();
        TutorialManager.Instance.LastMatchWon = PlayerWon;
        TutorialManager.Instance.SetFastForwardCurrentHint();
        var experience = Experience();
        ProgressionManager.Instance.StoreMatchConfigRewardsInUserState(
            PlayerWon, PlayerResignedOrTimedOut, OpponentResignedOrTimedOut, Report, Data, out var rewards);
        MatchRewards = rewards;
        RewardStrip.Initialize(Report, rewards, PlayerWon);
        RewardStrip.Level.Show(Data.CurrentLevel, experience, rewards.Where(IsExperience).Sum(reward => reward.Amount));
        UserStateUtil.WriteDataToDisk(Data);
        DoMagicOnMatchReport(Report);
    }

    public void UpdateStats()
    {
        if (!IsBookedAlready)
        {
            new MatchStatistics(Report, IsRecording).UpdateStats();
        }
    }

    /// <summary>Shows the results; the last step leads on.</summary>
    public virtual void OutroSequence()
    {
        foreach (var step in Steps)
        {
            step.SampleStart();
            step.PlayWithDelay();
        }

        UserStateUtil.WriteDataToDiskAndServer(Data);
    }

    /// <summary>Called by the animation.</summary>
    public virtual void PlayIndividualRewardAnimations() => RewardStrip.PlayIndividualRewardAnimations();

    /// <summary>Called by the animation.</summary>
    public virtual void ActivateWinnersQuintleBadge()
    {
    }

    /// <summary>Called by the animation.</summary>
    public virtual void ActivateLosersQuintleBadge()
    {
    }

    /// <summary>Called by the animation.</summary>
    public virtual void HomeButtonShown()
    {
    }

    /// <summary>Called by the animation.</summary>
    public virtual void PlayWinDependentOutroMusic() => PlayMusic(PlayerWon ? "OutroMusicWin" : "OutroMusicLose");

    /// <summary>The ground and the headline. A match that was broken off was no good game.</summary>
    protected void ShowVerdict(bool wentWell, string cheerTerm)
    {
        Ground.Show(wentWell);
        Title.Key = wentWell ? cheerTerm : PlayerResignedOrTimedOut ? "outro_next_time" : "outro_good_game";
        Headlines.Fit(Title, largest: 1);
    }

    /// <summary>The match's own music makes room.</summary>
    protected static void PlayMusic(string tag)
    {
        AudioManager.instance?.StopSound(AudioSourceChannel.LoopingSecondary);
        AudioManager.instance?.PlaySound(tag);
    }

    private void CountGame()
    {
        Data.TotalGamesPlayed++;
        if (Data.TotalGamesPlayed > 4 && ServerTimeUtil.IsHourZero())
        {
            AttributionManager.Instance.PostUniqueEvent("Plays over 5 games in first hour");
        }

        if (Data.CompletedGameTutorial && Report.HasRoldo1 && Data.TotalGamesPlayed <= 5)
        {
            AttributionManager.Instance.PostUniqueEvent("Gets one Quintle in 5 games played");
        }
    }

    /// <summary>What earlier matches gave counts as well, though the player gets it at home.</summary>
    private static int Experience() =>
        Data.CurrentExp + Data.UnclaimedMatchRewards.Where(IsExperience).Sum(reward => reward.Amount);

    private static bool IsExperience(EventReward reward) => reward.Currency == EventCurrencies.XP;
}
