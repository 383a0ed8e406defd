/*
 * Introduces the running happening, enters the player into it and counts how often it was
 * announced. Initialise stores the happening that the rest reads; FirstShown does the entering and
 * counting, and ContinueClicked opens the explanation. The popup stays while that overlay is open
 * and is dismissed when it closes, or when the timer ends.
 */
using BrastelApi.Happenings;

/// <summary>Announces the month's leaderboard, and leads on to how it works.</summary>
public sealed class GlobalLeaderboardIntroPopup : PopUp
{
    private HappeningData happening = null!;
    private bool isExplaining;

    public required Text Month { get; init; }

    public required Countdown Timer { get; init; }

    public required Button ContinueButton { get; init; }

    private static GlobalLeaderboardEventMethods League => GlobalLeaderboardEventMethods.Get();

    private static GlobalLeaderboardUserState State => UserStateUtil.Data.GlobalLeaderboardUserState;

    public void Initialise(HappeningData activeHappening)
    {
        happening = activeHappening;
        Month.Content = TimeUtil.GetMonthName(happening.StartTimeUtc);
        Timer.End = happening.EndTimeUtc;
        Timer.Ended += DismissPopup;
        ContinueButton.Clicked += ContinueClicked;
    }

    /// <summary>The new month begins for the player when the last one's prizes are claimed.</summary>
    public override bool CanBeShown() => HappeningsTimeUtil.IsInRunningPeriod(happening) && !League.HasRewardHappening(out _);

    public void ContinueClicked()
    {
        // The popup is still there while the overlay is open, so another click must not open a
        // second one.
        if (isExplaining)
        {
            return;
        }

        if (!League.HasActiveHappening() || GlobalLeaderboardExplanationOverlay.Open(happening) is not { } overlay)
        {
            DismissPopup();
            return;
        }

        isExplaining = true;
        // Once the player has read on, the count jumps straight to the limit, whatever it was.
        State.IntroPopupsSeen = League.GetEventContent<GlobalLeaderboardEventContent>(happening)!.IntroPopsLimit;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        overlay.OnCloseClicked += WhileAlive(DismissPopup);
    }

    /// <summary>A reminder counts double.</summary>
    protected override void FirstShown()
    {
        // Asked before EnterHappening, so that the answer tells of the time before this showing.
        var isReminder = League.SeenHappeningIntroPopup(happening);
        League.EnterHappening(happening);
        State.IntroPopupsSeen += isReminder ? 2 : 1;
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
    }
}
