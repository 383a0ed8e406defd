using System.Text.Json.Nodes;
using Global;

namespace Journeys;

/// <summary>What a player does on the map of a journey.</summary>
internal static class Traveller
{
    /// <summary>Any word wins it.</summary>
    public const string EasyRound = """ "GamePlayType": 1, "ScoreTarget": 1 """;

    public static readonly Prepared Prepared = new() { Level = 7 };

    public static MapProgressUserState Progress => UserStateUtil.Data.JourneysProgressUserStates.Values.Single();

    /// <summary>The calendar has one journey and nothing else; <paramref name="edit"/> changes its rounds.</summary>
    public static void PlanJourney(this Table table, Action<JsonArray> edit)
    {
        table.EditSetting("JourneySkyGarden", map => edit(map["RoundConfigurations"]!.AsArray()));
        table.RunOnlyJourney("JourneySkyGarden");
    }

    /// <summary>The same journey every week, and nothing else.</summary>
    public static void RunOnlyJourney(this Table table, string setting) => table.EditContent("happenings.json", plans =>
    {
        plans.AsArray().RemoveAll(plan => (string?)plan!["name"] != "Journey of the week");
        plans[0]!["turns"]!.AsArray().RemoveAll(turn => (string?)turn!["ApplicationSetting"] != setting);
        plans[0]!.AsObject().Remove("days");
    });

    public static JsonNode Round(string fields) => JsonNode.Parse($"{{{fields}}}")!;

    /// <summary>From the play button through the match, and back to the map.</summary>
    public static void PlayRound(this Player player, Action? meanwhile = null)
    {
        player.Tap("PlayRound");
        player.UntilScene(SceneNames.Match);
        meanwhile?.Invoke();
        new WordRobot(player).PlayMatch();
        player.CloseAllUntil("the result can be left", () => WayHome() is { } home && player.IsOpen(home));
        player.Tap(WayHome()!);
        player.Until("the map is back", () => SlidesScript.getInstance().IsShowing(SlideType.Journeys));

        // Between two players it is the large button that leads home.
        Engine.SceneObject? WayHome() => player.Sees("OutroHome") ?? player.Sees("OutroNewGame");
    }
}
