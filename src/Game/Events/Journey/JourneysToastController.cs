/*
 * Shows one journey as a toast whose ring follows the player's round. Initialise sets it up, the
 * toasts manager calls UpdateJourneyProgress when the journeys are refreshed, and a click opens
 * the journey.
 */
using BrastelApi.Happenings;

/// <summary>A running journey at the edge of the home screen: its landmark, in a ring that fills as the player travels.</summary>
public sealed class JourneysToastController : ToastControllerBase
{
    private HappeningData happening = null!;

    public required Ring ProgressBar { get; init; }

    private static JourneysMatchEventMethods Journeys => JourneysMatchEventMethods.Get();

    public void Initialise(HappeningData activeHappening)
    {
        // Set first, because the icon and the progress below are looked up by it.
        happening = activeHappening;
        Parts.ActionButton.Icon = EventUtil.GetThumbIcon(Journeys.GetEventContent<MapEventConfiguration>(happening)) ?? "";
        UpdateJourneyProgress();
        Object.Tag = TutorialTerms.TAG_AREA_PROGRESSION_MIGRATION_EVENT_TOASTS;
        Initialise(happening.Id!, happening.EndTimeUtc, happening.DurationOfHappening);
    }

    public void UpdateJourneyProgress()
    {
        if (Journeys.GetEventContent<MapEventConfiguration>(happening) is { } map)
        {
            // Round 3 of 12 fills a quarter; the cast avoids integer division. Without a map the
            // ring stays as it was.
            ProgressBar.Amount = (float)map.GetCurrentRoundNumber(happening) / map.RoundConfigurations.Count;
        }
    }

    public override void OnClickHandler()
    {
        base.OnClickHandler();
        Journeys.OpenFromHome(happening);
        // A click on the toast also counts as having seen the journey's popup.
        Journeys.SetJourneyPopupShown(happening);
    }

    public override void OnToastExpired() => Journeys.TellOfEnd();
}
