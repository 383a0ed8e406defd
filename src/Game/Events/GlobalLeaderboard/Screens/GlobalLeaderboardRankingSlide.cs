/*
 * Shows the running happening's two leaderboards under a countdown to its end. Initialise must run
 * before InfoClicked, which opens the explanation of the happening stored there. The lists start
 * from the places known by then.
 */
using BrastelApi.Happenings;

/// <summary>The page with the month's two leaderboards. It closes when the month is over.</summary>
public sealed class GlobalLeaderboardRankingSlide : SlideBase
{
    private HappeningData happening = null!;

    public required Text Month { get; init; }

    public required Countdown Timer { get; init; }

    public required Button InfoButton { get; init; }

    public required GlobalLeaderboardViewSwitcher ViewSwitcher { get; init; }

    public void Initialise(HappeningData activeHappening, GlobalLeaderboardEventContent content)
    {
        happening = activeHappening;
        Month.Content = TimeUtil.GetMonthName(happening.StartTimeUtc);
        Timer.End = happening.EndTimeUtc;
        Timer.Ended += SlidesScript.getInstance().CloseAllSlides;
        InfoButton.Clicked += InfoClicked;
        ViewSwitcher.Initialise(happening, content);
        // Places may arrive after the page opens, so the lists are shown again when the league
        // reports that it is initialised.
        GlobalLeaderboardEventMethods.Get().OnInitialised += WhileAlive(() => ViewSwitcher.ShowPlaces(happening, content));
        AnalyticsInterface.Instance.OnGlobalLeaderboardSlideOpened();
    }

    public void InfoClicked() => GlobalLeaderboardExplanationOverlay.Open(happening);
}
