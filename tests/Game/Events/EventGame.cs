using System.Text.Json.Nodes;
using BrastelApi.Happenings;
using Global;
using Journeys;

namespace Game.Tests.Events;

/// <summary>What tests of events do with a game and its table.</summary>
internal static class EventGame
{
    /// <summary>Crown Cup and collection are both in their last day.</summary>
    public static readonly DateTime Tuesday = new(2026, 9, 22, 12, 0, 0, DateTimeKind.Utc);

    public static readonly Prepared Veteran = new() { Level = 12, Scene = Table.EmptyScene };

    public static QvPrivateUserStateData Data => UserStateUtil.Data;

    public static TestGame StartWithEvents(Action<Table>? before = null, DateTime? utc = null)
    {
        var game = new TestGame(utc ?? Tuesday, Veteran, before);
        game.Player.AwaitEvents();
        return game;
    }

    public static void AwaitEvents(this Player player)
    {
        player.Until("the events are there", () => QuintleHappeningsMethods.Get()!.Initialised);
        player.Wait(0.1f);
    }

    /// <summary>The window gets the keyboard back, and the game asks what is new.</summary>
    public static void ComeBack(this TestGame game, TimeSpan after)
    {
        game.Table.Skip(after);
        game.Player.Enter();
        game.Player.Account.Focus(true);
        game.Steps(3);
    }

    public static void Restart(this TestGame game)
    {
        game.KillAndRestart();
        game.Player.AwaitEvents();
    }

    public static HappeningData Active(this MatchEventMethods kind, QVEventType type) => kind.GetActiveEventByEventType(type)!;

    public static JsonNode Plan(this JsonNode happenings, string type) => happenings.AsArray().First(plan => (string?)plan!["type"] == type)!;
}
