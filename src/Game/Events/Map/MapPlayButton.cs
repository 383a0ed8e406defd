/*
 * Handles the play button of a map, from the click to the start of the match. Make builds it, and
 * InitPlayButton must give it a visit before the first click, since all later steps read that
 * visit. A click passes the checks for connection and time, then an advertisement, and ends in
 * PlayJourneyMatch, which starts either a journey match or a mini-game with its entry cost.
 */
using Game.Maps;

/// <summary>Starts the round that is on, and shows what that costs.</summary>
public sealed class MapPlayButton : SceneComponent
{
    private MapVisit visit = null!;
    /// <summary>
    /// Kept for the life of the button, not of a visit: InitPlayButton doesn't reset it.
    /// </summary>
    private bool hasSeenTimeoutWarning;

    public required Button PlayButton { get; init; }

    public required EntryFee Fee { get; init; }

    /// <summary>Below the middle of its node.</summary>
    public static MapPlayButton Make()
    {
        var button = Buttons.Primary("map_play");
        (button.Font, button.Text.ShrinkTo) = (Fonts.Points, 0.7f);
        var made = new SceneObject("PlayRound", Box.Around(new(0, 148), 290, 92)) { button }.At(MapDepth.PlayButton);
        var play = new MapPlayButton { PlayButton = button, Fee = new EntryFee(button) };
        made.Add(play);
        return play;
    }

    public void InitPlayButton(MapVisit opened)
    {
        visit = opened;

        // Only the mini-game charges for a round.
        Fee.Show(visit.IsMiniGame ? visit.CurrentRound.EntryCost.FirstOrDefault() : null);
    }

    public void PlayClick()
    {
        if (visit.NeedsConnection && !ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        // Measured anew at each click, as the map may have been open for long. Within the last
        // minutes the first click only warns and starts nothing; the second one goes on to the
        // match.
        var left = HappeningsTimeUtil.TimeUntilEnds(visit.Happening);
        if (left <= TimeSpan.Zero)
        {
            visit.ShowEventOver();
        }
        else if (visit.Config.DisplayTimeOutWarning && !hasSeenTimeoutWarning && left <= EventTimer.LastMinutes)
        {
            hasSeenTimeoutWarning = true;
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("event_finish_warning_body"));
        }
        else
        {
            BeforeMatch.Advertise(InterstitialGameType.Journey, WhileAlive<bool>(PlayJourneyMatch));
        }
    }

    /// <summary>
    /// The match starts whether or not the advertisement was watched; the parameter is there to fit
    /// the callback.
    /// </summary>
    public void PlayJourneyMatch(bool interstitialWatched)
    {
        var from = HomeModel.getInstance().currentView == HomeTab.events
            ? StartLocation.EventScreen
            : StartLocation.HomeScreen;
        if (!visit.IsMiniGame)
        {
            MatchController.getInstance().EventClicked(from, StartState.Random);
        }
        else if (visit.CurrentRound.EntryCost.FirstOrDefault() is { } cost)
        {
            MiniGamesController.Instance?.StartMatch(visit.Config, from, cost);
        }
    }

    protected override void Wake() => PlayButton.Clicked += PlayClick;
}
