/// <summary>Shows the streak and how long the day still lasts, and starts the day's challenge.</summary>
public sealed class DailyChallengeButton : SceneComponent
{
    /// <summary>
    /// With this much time left or less, ShowTime changes the clock's colour and makes it flash.
    /// </summary>
    private static readonly TimeSpan LastMinutes = TimeSpan.FromMinutes(10);

    private bool isStreakActive = true;

    public required Button Button { get; init; }

    public required Text Streak { get; init; }

    public required Countdown Timer { get; init; }

    /// <summary>Says what a click does.</summary>
    public required Chip Action { get; init; }

    public required SceneObject ActiveObject { get; init; }

    public required SceneObject LostObject { get; init; }

    public required SceneObject TickBadge { get; init; }

    /// <summary>Its default clip flashes the time.</summary>
    public required ClipPlayer TimeAnimation { get; init; }

    private static DailyChallengeController Day => DailyChallengeController.GetInstance();

    /// <summary>In autumn a day has 25 hours.</summary>
    public static string GetTimeRemainingText(TimeSpan left) => left.TotalHours < 1
        ? Texts.Get("daily_challenge_time_minutes_seconds_remaining", left.Minutes, left.Seconds)
        : Texts.Get("daily_challenge_time_hours_minutes_remaining", (int)left.TotalHours, left.Minutes);

    /// <summary>
    /// Redraws the whole card from the stored state, so it can run at any time: on enabling and on
    /// each shared event that Wake subscribes to.
    /// </summary>
    public void UpdateDisplay()
    {
        var lost = UserStateUtil.Data.DailyChallengeOldStreak;
        // A lost streak outranks a finished day: with an old streak of 5 the card offers to
        // recover it and shows no tick, even if today's challenge is done.
        var isDone = lost == 0 && Day.HasCompletedToday();
        ActiveObject.Active = isStreakActive = lost == 0;
        LostObject.Active = !isStreakActive;
        TickBadge.Active = isDone;
        Streak.Content = !isStreakActive ? Texts.Get("home_streak_lost_days", lost)
            : UserStateUtil.Data.DailyChallengeStreak == 0 ? Texts.Get("start_daily_challenge")
            : Day.GetStreakCountDisplay(0, frontLoad: false);
        Action.Kind = isDone ? ChipKind.Invite : ChipKind.Now;
        Action.Text.Key = !isStreakActive ? "home_streak_recover" : isDone ? "home_view" : "start_play";
        // Without a reset date the clock gets the farthest date there is, which keeps it out of
        // the urgent minutes.
        Timer.End = UserStateUtil.Data.DailyChallengeResetDate?.Date ?? DateTime.MaxValue;
    }

    public void ShowTime(TimeSpan left)
    {
        var isUrgent = left <= LastMinutes;
        Timer.Text.Colour = isUrgent ? Colours.FireOrange : Colours.Text;
        if (!isUrgent)
        {
            TimeAnimation.Stop();
            // The clip may stop halfway through a fade, so full opacity is put back by hand.
            TimeAnimation.Object.Opacity = 1;
        }
        else if (!TimeAnimation.IsPlaying)
        {
            // Ticks keep coming while time is short, so the clip is started only if it is not yet
            // playing.
            TimeAnimation.Play();
        }
    }

    public void ButtonClicked()
    {
        // Tested first, as in UpdateDisplay, so that the click does what the card says; 0 means
        // that nothing is lost and falls through.
        if (UserStateUtil.Data.DailyChallengeOldStreak is > 0 and var lost)
        {
            PopupManager.Instance?.ShowRecoverStreakPopup(lost);
        }
        else if (Day.HasCompletedToday() || !AdManager.Instance.InterstitialVideoSettings.PlayInterstitialInDailyChallenge)
        {
            // The start itself says that today's is done, unless its result was never shown.
            StartDailyChallenge(false);
        }
        else
        {
            BeforeMatch.Advertise(InterstitialGameType.DailyChallenge, StartDailyChallenge);
        }
    }

    /// <summary>
    /// The parameter lets this fit the callback that Advertise takes; the start is the same whether
    /// or not an advert was watched.
    /// </summary>
    public void StartDailyChallenge(bool watchedInterstitial) =>
        MatchController.getInstance().StartDailyChallenge(StartLocation.HomeScreen);

    protected override void Wake()
    {
        Button.Clicked += ButtonClicked;
        Timer.Format = GetTimeRemainingText;
        Timer.Ticked += ShowTime;
        // The end of the countdown does not redraw the card by itself; that waits for one of the
        // events below.
        Timer.Ended += Day.CheckResetDate;
        // Button and timer are parts of this card, but the sources from here on are shared ones,
        // hence WhileAlive around their handlers.
        Day.DailyChallengeDateUpdated += WhileAlive(UpdateDisplay);
        Texts.Current.LanguageChanged += WhileAlive(UpdateDisplay);
        GameEvents.Current.DocumentsMerged += WhileAlive(UpdateDisplay);
    }

    protected override void Enable() => UpdateDisplay();
}
