using BrastelApi;
using MorlenConnector;

namespace Game.Start;

/// <summary>
/// The player has gone on in another game. Here everything stands still, also at midnight, until somebody touches the window:
/// then this game logs in again, takes over what was played meanwhile, and shows the home screen as it is now. Only a match
/// that nobody can have gone on with elsewhere, as one against the bot, stays on the screen.
/// </summary>
internal sealed class StandingAside : SceneComponent, ITakesKeys
{
    private bool isTouched;
    private float outage;

    public required SceneObject Spinner { get; init; }

    public static bool Lasts => InScene<StandingAside>.Instance != null;

    public bool WantsText => false;

    public bool IsTabStop => false;

    private static Login Login => Brastel.Instance!.QueueExecutor.Login;

    /// <summary>Documents and balances are there, or something else that the player has to know.</summary>
    private bool IsOver => (UserStateUtil.AreUserStatesMergedAndValidated && !Brastel.Instance!.QueueExecutor.IsAsking<RequestGetMultipleBalances>())
        || Login.State is not (LoginState.PlayedElsewhere or LoginState.LoggedIn)
        || outage > SpinnerCanvasScript.LongestOutage;

    private static bool IsOutdated => !Stage.Current.Scenes.IsLoading && Stage.Current.Scenes.Active switch
    {
        SceneNames.Home => true,
        SceneNames.Match or SceneNames.MatchIntro => GameModel.getInstance().currentMatchReport switch
        {
            { IsDailyChallenge: true, CompletionType: CompletionType.incomplete } => DailyChallengeController.GetInstance().HasCompletedToday(),
            var match => match is { IsOfflineMatch: false, IsMultiPlayerMatch: true },
        },
        _ => false,
    };

    public void KeyboardGained()
    {
    }

    public void KeyboardLost()
    {
    }

    public bool KeyPressed(Key key, KeyModifiers modifiers)
    {
        GoOn();
        return true;
    }

    internal static void Join(GameEvents game) => Brastel.Instance!.QueueExecutor.PlayedElsewhere += Begin;

    protected override void Wake() => InScene<StandingAside>.Instance = this;

    protected override void Frame()
    {
        if (Stage.Input.PressedNow)
        {
            GoOn();
        }

        outage = isTouched && !ConnectionManager.HasConnection ? outage + Clock.Current.FrameTime : 0;
        if (isTouched && IsOver)
        {
            End();
        }
    }

    private static void Begin()
    {
        // Nothing goes on here before the program is started again, and the player has yet to read so.
        if (PopupManager.Instance?.HasPopupTypeActive(PopupTypes.QuitRestartPopup) == true)
        {
            return;
        }

        // The player may have left again while this game was still logging in.
        InScene<StandingAside>.Instance?.Object.Destroy();
        var spinner = SpinnerCanvasScript.MakeCover();
        var aside = new StandingAside { Spinner = spinner };
        var scene = new SceneObject("Aside") { new Layer { Level = Levels.Spinner }, new HitArea(), new EscapeShield(), spinner, aside };
        Stage.Current.Scenes.Keep(scene);
        Stage.Current.Cover(scene);
        Stage.Current.Keys.Give(aside);
    }

    private void GoOn()
    {
        if (!isTouched)
        {
            isTouched = Spinner.Active = true;
            Brastel.Instance!.Get<UserMethods>()!.LoginOrRegister();
        }
    }

    /// <summary>What moves from here on does so in the game's time, which has stood still, so it has to wait for that.</summary>
    private void End()
    {
        Object.Destroy();
        GameEvents.Current.Frame += GoOnOnce;

        static void GoOnOnce()
        {
            GameEvents.Current.Frame -= GoOnOnce;
            if (!UserStateUtil.AreUserStatesMergedAndValidated)
            {
                ConnectionManager.HasConnectionElsePopup();
            }
            else if (IsOutdated)
            {
                PopupManager.Instance?.DismissAllPopups();
                Stage.Current.Scenes.Load(SceneNames.Home);
            }
        }
    }
}
