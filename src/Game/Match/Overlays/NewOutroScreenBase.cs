using Game.Match.Overlays;
using MatchMain;

/// <summary>Closes a match: shows what was booked, and leads on. It changes no number itself.</summary>
public abstract partial class NewOutroScreenBase : SceneComponent
{
    /// <summary>Once, when everything has been shown or the player goes on before.</summary>
    public event Action? Seen;

    public required OutroGround Ground { get; init; }

    public required Text Title { get; init; }

    /// <summary>What comes onto the screen one after the other.</summary>
    public required IReadOnlyList<DelayedAnimation> Steps { get; init; }

    public required OutroScreenRewardStrip RewardStrip { get; init; }

    /// <summary>Stands where the rewards would be. The daily challenge always has some.</summary>
    public MatchRewards? NoRewards { get; init; }

    public required Button HomeButton { get; init; }

    public required Button ReviewGameButton { get; init; }

    protected MatchReport Report { get; private set; } = null!;

    /// <summary>What the match gave; null when the results are only looked at again.</summary>
    protected MatchResult? Result { get; private set; }

    protected bool PlayerWon { get; private set; }

    protected bool PlayerResignedOrTimedOut => !PlayerWon && Report.EndedEarly;

    protected bool IsRecord => Result?.IsRecord == true;

    protected bool OpponentResignedOrTimedOut => PlayerWon && Report.EndedEarly;

    protected static QvPrivateUserStateData Data => UserStateUtil.Data;

    protected static EventConfigurationBase? Configuration => GameModel.getInstance().CurrentEventConfig;

    /// <summary>Called once, right after the screen was made.</summary>
    public virtual void Initialize()
    {
        Stage.Scenes.ActiveChanged += WhileAlive<string, string>((_, _) =>
        {
            TellSeen();
            Object.Destroy();
        });
        Report = CurrentMatch.Report!;
        Result = Report.UnseenResult;
        PlayerWon = Report.IsWon();
        LeadHome(HomeButton);
        ReviewGameButton.Clicked += Button_ReviewBoardClick;
        ReviewGameButton.Object.Active = Data.CompletedGameTutorial;
        RewardStrip.Initialize(Result, PlayerWon);
        NoRewards?.Object.Active = Result is { Rewards: [] };
        NoRewards?.SetRewardsInactive(PlayerResignedOrTimedOut, Report.Opponent, Report.MatchType);
    }

    /// <summary>Shows the results; the last step leads on.</summary>
    public virtual void OutroSequence()
    {
        foreach (var step in Steps)
        {
            step.SampleStart();
            step.PlayWithDelay();
        }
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
    public virtual void HomeButtonShown() => TellSeen();

    /// <summary>Called by the animation.</summary>
    public virtual void PlayWinDependentOutroMusic() => SceneMusic.PlayTune(PlayerWon ? "OutroMusicWin" : "OutroMusicLose", Object);

    /// <summary>Home opens the event's page again, so the button says where it leads.</summary>
    protected void LeadHome(Button button)
    {
        button.Clicked += Button_HomeClick;
        (button.Text.Key, button.Icon) = HomeScreen.ReturnsToEvent && EventKinds.Of(Configuration) is { } kind
            ? kind.WayBack
            : ("match_home", "signs/house-fill");
    }

    /// <summary>The ground and the headline. A match that was broken off was no good game.</summary>
    protected void ShowVerdict(bool wentWell, string cheerTerm)
    {
        Ground.Show(wentWell);
        Title.Key = wentWell ? cheerTerm
            : PlayerResignedOrTimedOut ? "outro_next_time"
            : IsRecord || Report.HasRoldo1 ? "outro_great_game"
            : "outro_good_game";
        Headlines.Fit(Title, largest: 1);
    }

    private void TellSeen()
    {
        var listeners = Seen;
        Seen = null;
        listeners.Raise("[Outro] seen");
    }
}
