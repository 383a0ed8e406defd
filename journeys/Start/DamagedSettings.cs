/*
 * Damages the service's settings files three times over, and after each time starts Robin's game
 * again on the same data folder, visits the tabs, plays a word against the bot and resigns. Hollow
 * rebuilds a document down to a given depth and puts null for records and lists below it. The
 * damage adds up: an entry {a: {b: {c: 1}, d: 5}} becomes {a: {b: null, d: 5}}, then {a: null},
 * then a mere string.
 */
using System.Text.Json.Nodes;
using Base;

namespace Journeys;

/// <summary>All settings documents are damaged at once, in one way after another. The game starts and plays all the same.</summary>
public sealed class DamagedSettings : Journey
{
    /// <summary>
    /// HomeTab comes last, so the walk through the tabs ends at home before the bot match is
    /// started.
    /// </summary>
    private static readonly string[] Places = ["EventsTab", "RewardsTab", "ShopTab", "SocialTab", "HomeTab"];

    /// <summary>Each damages what the one before has left.</summary>
    private static readonly Func<JsonNode?, JsonNode?>[] Damages =
    [
        document => Hollow(document, depth: 2),
        document => Hollow(document, depth: 1),
        _ => "nonsense",
    ];

    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new Prepared { Level = 8 });
        foreach (var damage in Damages)
        {
            table.Leave(robin);
            foreach (var file in Content.List("service/settings", "*.json"))
            {
                // The entries are copied to a list first, because a JSON object can't be changed
                // while it is being enumerated.
                table.EditContent(file["service/".Length..], documents =>
                    documents.AsObject().ToList().ForEach(document => documents[document.Key] = damage(document.Value)));
            }

            robin = table.Join(dataFolder: robin.DataFolder);
            Array.ForEach(["Can't use", "is left out", "will be removed", "must have", "toast prefab"], robin.Tolerate);
            robin.Until("the service has sent its tables", () => GameData.Instance.DataImported);
            var flaws = robin.Game.World.Get<Log>().Errors.Where(line => line.Contains("Can't use")).CountBy(line => line).ToList();
            // Max throws on an empty list, so this also demands that at least one flaw was logged.
            robin.Expect($"the log names each flaw once: {flaws.Find(flaw => flaw.Value > 1)}", flaws.Max(flaw => flaw.Value) == 1);
            foreach (var place in Places)
            {
                robin.Wait(0.5f);
                robin.Tap(place);
            }

            new Hand(robin).PlayBot();
            robin.Expect("a word can be played", new WordRobot(robin).PlayRound(longest: 3));
            new Hand(robin).AwaitTurn();
            // Resigning and going home ends the match, so the next damage doesn't meet a game left
            // in the middle of one.
            MatchScreen.getInstance().ResignClicked(alsoReport: false);
            robin.Tap("OutroHome");
        }
    }

    /// <summary>Puts null in the place of all records and lists that lie so deep.</summary>
    private static JsonNode? Hollow(JsonNode? node, int depth) => node switch
    {
        JsonArray list when depth > 0 => new JsonArray([.. list.Select(entry => Hollow(entry, depth - 1))]),
        JsonObject record when depth > 0 =>
            new JsonObject(record.Select(member => KeyValuePair.Create(member.Key, Hollow(member.Value, depth - 1)))),
        _ => (node as JsonValue)?.DeepClone(),
    };
}
