/*
 * Shows a running journey with its theme, name, remaining time, progress and main prize.
 * Initialize must come first, since the check in CanBeShown and the filling in PopupActivated both
 * look up the map by the happening. The button closes all popups and opens the journey, and the
 * popup dismisses itself when its countdown ends.
 */
using BrastelApi.Happenings;
using Game.Maps;

/// <summary>Announces a running journey at home, and leads to its map.</summary>
public sealed class JourneyPopup : PopUp
{
    private HappeningData happening = null!;

    public required Button MainButton { get; init; }

    public required ThemedArt Art { get; init; }

    public required Text Title { get; init; }

    public required EventTimer Timer { get; init; }

    public required Bar Progress { get; init; }

    public required GenericRewardItem Prize { get; init; }

    /// <summary>Ends the bar of a journey without a headline prize.</summary>
    public required Picture Landmark { get; init; }

    /// <summary>
    /// Looked up anew at each access, and null if the happening has no map configuration.
    /// </summary>
    private MapEventConfiguration? Map => JourneysMatchEventMethods.Get().GetEventContent<MapEventConfiguration>(happening);

    public void Initialize(HappeningData activeHappening) => happening = activeHappening;

    /// <summary>
    /// False at the exact moments of start and end.
    /// </summary>
    public override bool CanBeShown() => Map != null && HappeningsTimeUtil.IsInRunningPeriod(happening);

    public override void PopupActivated()
    {
        if (Map is not { } map)
        {
            return;
        }

        SetThemeVisuals(MapTheme.Of(map));
        EventUtil.ShowName(Title, map);
        // With 3 as the current round and 12 rounds the bar stands at 0.25; without the cast the
        // integer division would give 0.
        Progress.Jump((float)map.GetCurrentRoundNumber(happening) / map.RoundConfigurations.Count);
        Timer.Countdown.End = happening.EndTimeUtc;
        var rewards = map.GetEventCompletionRewards();
        // A tile back wins over an epic card pack wherever they stand in the list. With neither,
        // the landmark takes the prize's place.
        var headline = rewards.Find(reward => reward.Currency == EventCurrencies.TileBack)
            ?? rewards.Find(reward => reward.Currency == EventCurrencies.CardPackEpic);
        (Prize.Object.Active, Landmark.Object.Active) = (headline != null, headline == null);
        if (headline != null)
        {
            Prize.Initialise(headline);
        }
    }

    public void GoToJourney()
    {
        PopupManager.Instance?.DismissAllPopups();
        JourneysMatchEventMethods.Get().OpenFromHome(happening);
    }

    protected override void Wake()
    {
        MainButton.Clicked += GoToJourney;
        Timer.Countdown.Ended += DismissPopup;
    }

    private void SetThemeVisuals(MapTheme theme)
    {
        Art.Show(theme);
        theme.Colour(Title, Timer);
        Landmark.Name = "objects/" + theme.Landmark;
    }
}
