using BrastelApi.Happenings;
using Game.Maps;

/// <summary>The card of a journey: its theme, the kind of the next round, and how far the player has come.</summary>
public sealed class JourneysEventCard : EventCard
{
    public required ThemedArt Art { get; init; }

    public required Picture RoundIcon { get; init; }

    public required Bar Rounds { get; init; }

    /// <summary>Title and time lie on the theme's sky, and take their colours from it.</summary>
    public bool StandsOnSky { get; init; }

    public override void Initialise(
        EventConfigurationBase eventConfig, HappeningData happeningData, string fromLocation, bool isInCarousel, bool isCompleted)
    {
        base.Initialise(eventConfig, happeningData, fromLocation, isInCarousel, isCompleted);
        var map = (MapEventConfiguration)eventConfig;
        Art.Show(MapTheme.Of(map));
        if (StandsOnSky)
        {
            MapTheme.Of(map).Colour(Title, Timer!);
        }

        ConfigureProgressBar(map);
    }

    public void CheckUpdateProgressBar(SlideType closed)
    {
        if (closed == SlideType.Journeys && EventConfig is MapEventConfiguration map)
        {
            ConfigureProgressBar(map);
        }
    }

    protected override void Start() => SlidesScript.getInstance().SlideUnloaded += WhileAlive<SlideType>(CheckUpdateProgressBar);

    private void ConfigureProgressBar(MapEventConfiguration map)
    {
        var rounds = map.RoundConfigurations.Count - 1;
        var won = Math.Min(map.GetCurrentRoundNumber(Happening), rounds);
        Rounds.Label = $"{won}/{rounds}";
        Rounds.Jump((float)won / rounds);
        RoundIcon.Name = won == rounds ? "objects/trophy" : JourneysTooltipSetter.IconOf(map.RoundConfigurations[won].GamePlayType);
    }
}
