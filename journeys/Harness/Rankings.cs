using System.Text.Json.Nodes;
using BrastelApi.Happenings;

namespace Journeys;

/// <summary>What journeys and samples do with the events that have a ranking.</summary>
public static class Rankings
{
    public static LeaderboardMatchEventMethods Cups => LeaderboardMatchEventMethods.Get();

    public static CollectionEventMethods Collection => CollectionEventMethods.Get();

    public static GlobalLeaderboardEventMethods League => GlobalLeaderboardEventMethods.Get();

    /// <summary>Takes all other events off the calendar.</summary>
    /// <param name="setting">The content that it has every time, where it takes turns.</param>
    public static void RunOnlyEvent(this Table table, string type, string? setting = null) => table.EditContent("happenings.json", plans =>
    {
        plans.AsArray().RemoveAll(plan => (string?)plan!["type"] != type);
        if (setting != null)
        {
            plans[0]!["turns"] = new JsonArray(new JsonObject { ["ApplicationSetting"] = setting });
        }
    });

    public static void UntilEventsAreKnown(this Player player) =>
        player.Until("the events are there", () => QuintleHappeningsMethods.Get()!.Initialised && League.Initialised);

    /// <summary>From its card, where it is the only event.</summary>
    public static void OpenCup(this Player player)
    {
        player.UntilEventsAreKnown();
        player.Tap("areaEventsTab");
        player.Until("the cup has a card", () => player.Sees("EventsView")?.Find<EventCard>() != null);
        player.Tap(player.Sees("EventsView")!.Find<EventCard>()!.Object);
    }

    /// <summary>Enters a score as the end of a match does.</summary>
    public static void Score(this Player player, HappeningData happening, int points)
    {
        player.Enter();
        Cups.SubmitScoreToLeaderboardEvent(happening, points, null);
        player.Wait(0.1f);
    }
}
