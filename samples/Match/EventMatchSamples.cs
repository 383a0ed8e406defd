/*
 * Brings a player into event matches, each time waiting until the event it needs is active before
 * MatchController is asked to start. Intro and Match go through Begin, which sets the event and
 * then clicks it, while Collection starts a random instant match. Match returns without waiting
 * for the intro.
 */
namespace Game.Match;

/// <summary>Matches of the events that the calendar has on.</summary>
internal static class EventMatchSamples
{
    [Sample("LuckyWeekIntro", Level = 12, Ready = 0)]
    public static void Intro(Player robin)
    {
        Begin(robin, QVEventType.Totaliser);
        robin.Until("the intro plays", () => Find.All<IntroScreen>().Any());
        robin.Wait(1.2f);
    }

    [Sample("LuckyWeekMatch", Level = 12, Ready = 10)]
    public static void Match(Player robin) => Begin(robin, QVEventType.Totaliser);

    [Sample("CollectionMatch", Level = 12, Ready = 6)]
    public static void Collection(Player robin)
    {
        robin.Until("a collection is on", () => CollectionEventMethods.Get().HasActiveHappening());
        MatchController.getInstance().StartRandomInstantMatch(StartLocation.HomeScreen, StartState.Regular);
        robin.Until("the intro plays", () => Find.All<IntroScreen>().Any());
    }

    private static void Begin(Player robin, QVEventType type)
    {
        var rankings = LeaderboardMatchEventMethods.Get();
        // Waiting first matters, because the next line asks for the event again and passes it on
        // without a null check.
        robin.Until("the event is on", () => rankings.GetActiveEventByEventType(type) != null);
        var (matches, happening) = (MatchController.getInstance(), rankings.GetActiveEventByEventType(type));
        matches.SetEvent(rankings.GetEventContent<EventConfigurationBase>(happening), happening);
        matches.EventClicked(StartLocation.HomeScreen, StartState.Regular);
    }
}
