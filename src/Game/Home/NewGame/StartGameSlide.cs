/// <summary>The choice between a match in one go and one at the player's own pace.</summary>
public sealed class StartGameSlide : SlideBase
{
    public required Button RandomRecordingMatchButton { get; init; }

    public required Button RandomAsyncMatchButton { get; init; }

    /// <summary>
    /// The match waits for the callback. BeforeMatch drops a second click in the meantime, so the
    /// start runs once.
    /// </summary>
    public void StartRandomRecordingMatchClick() => BeforeMatch.Advertise(InterstitialGameType.Instant, StartRandomRecordingMatch);

    public void StartRandomAsyncMatchClick() => BeforeMatch.Advertise(InterstitialGameType.Classic, StartRandomAsyncMatch);

    /// <summary>
    /// The match starts whether or not an advert was shown.
    /// </summary>
    public void StartRandomRecordingMatch(bool watchedInterstitial)
    {
        // Comes before the start, so that the running tutorial step has its condition when the
        // match begins.
        if (GameModel.getInstance().OnboardingSettings.PushToInstantGame && TutorialManager.Instance.TutorialRunning)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_PLAY_CLICKED);
        }

        // Without a connection this choice still gives a match, against the bot on the device.
        if (ConnectionManager.HasConnection)
        {
            MatchController.getInstance().StartOrRejoinInstantMatch(StartLocation.CreateGameSlide, StartState.Random);
        }
        else
        {
            MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.CreateGameSlide, StartState.Regular);
        }
    }

    public void StartRandomAsyncMatch(bool watchedInterstitial)
    {
        // Here the unfinished menu tutorial alone decides, without asking whether a tutorial is
        // running.
        if (!UserStateUtil.Data.CompletedMenuMatchTutorial)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_PLAY_CLICKED);
        }

        // This kind of match has no offline form: without a connection the player gets a popup and
        // stays on the page.
        if (ConnectionManager.HasConnectionElsePopup())
        {
            MatchController.getInstance().StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        }
    }

    protected override void Start()
    {
        RandomRecordingMatchButton.Clicked += StartRandomRecordingMatchClick;
        RandomAsyncMatchButton.Clicked += StartRandomAsyncMatchClick;
    }
}
