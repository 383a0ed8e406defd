namespace Global;

/// <summary>The rules of the matches that are always there: against the bot, against people, and the daily challenge.</summary>
public sealed class EventController
{
    public EventController() => RefreshEvents();

    public static EventController getInstance() => World.Current.Get<EventController>();

    public StandardEventConfiguration StandardBotEventConfiguration { get; private set; } =
        new() { EventName = "StandardBot", EventGameType = EventGameType.Standard, OpponentType = OpponentType.Bot };

    public StandardEventConfiguration StandardPvpEventConfiguration { get; private set; } =
        new() { EventName = "StandardPvp", EventGameType = EventGameType.Standard, OpponentType = OpponentType.Human };

    public DailyChallengeEventConfiguration DailyChallengeEventConfiguration { get; private set; } =
        new() { EventName = "DailyChallenge", EventGameType = EventGameType.DailyChallenge, SwapType = SwapTypes.Hint };

    internal static void Join(GameEvents game) => game.SettingsChanged += () => getInstance().RefreshEvents();

    /// <summary>Takes over the settings as they are now.</summary>
    public void RefreshEvents()
    {
        StandardBotEventConfiguration = Read("StandardBotEvent", StandardBotEventConfiguration);
        StandardPvpEventConfiguration = Read("StandardPvpEvent", StandardPvpEventConfiguration);
        DailyChallengeEventConfiguration = Read("DailyChallengeEvent", DailyChallengeEventConfiguration);
    }

    private static T Read<T>(string key, T current) where T : EventConfigurationBase
    {
        var configuration = ClientProperties.Get(key, current);
        configuration.SetUpForUseInGame();
        return configuration;
    }
}
