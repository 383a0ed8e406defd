/*
 * Measures how soon one side of a duel learns of the other's round. Meet makes a room with both
 * players in it, and Listening gives a duellist whose line is open. Play stamps the opponent with
 * the time of sending and submits the round; the opponent's Listen loop takes that stamp when a
 * message comes in. The stamp, awaitedSince, is the state that the sending and the listening side
 * share.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using Backend;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Bench;

/// <summary>One side of a duel. Like a game, it keeps a line open and refreshes whenever it is told to.</summary>
public sealed class BenchDuellist(BenchClient client, string roomId)
{
    /// <summary>When the opponent sent the round that this one hasn't heard of yet; 0 when there is none.</summary>
    private long awaitedSince;

    public BenchClient Client => client;

    /// <summary>Brings the id of a new room in which both have joined.</summary>
    public static async Task<string> Meet(BenchClient one, BenchClient other)
    {
        // The order matters: the second player can only join with the room id that this answer
        // brings.
        var made = await one.Read<MultiplayerRoomResponse>(new RequestMultiplayerCreateRoom
        {
            roomTemplateName = QvBackend.PvPDirectChallenge.Identifier,
            invitees = [other.Id],
            initEngineParameters = new() { clientParameters = [new("seed", "1"), new("language", "en"), new("BoardRecipe", "{}")] },
            commands = [Join()],
        });
        await other.Ask(new RequestMultiplayerJoinRoom { roomId = made.room!.id, commands = [Join()] });
        return made.room.id!;
    }

    /// <summary>
    /// The line is open and its greeting sent before this returns, so a round played afterwards can
    /// be heard. The loop itself runs on without being awaited, until the line closes or the token
    /// is cancelled.
    /// </summary>
    public static async Task<BenchDuellist> Listening(
        BenchClient client, string roomId, ConcurrentBag<double> told, ConcurrentBag<double> seen, CancellationToken over)
    {
        var duellist = new BenchDuellist(client, roomId);
        _ = duellist.Listen(await client.OpenLine(), told, seen, over);
        return duellist;
    }

    public Task Play(int round, BenchDuellist opponent)
    {
        var word = new QvRound { PlayedWord = "CAT", Row = round, Score = 5, ScoreWithMatchBonuses = 5, DrawnTileCount = 7 };
        // Stamped before sending, because the message can reach the opponent before this player's
        // own request is answered.
        opponent.awaitedSince = Stopwatch.GetTimestamp();
        return client.Ask(new RequestMultiplayerInvokeEngineCommands
        {
            roomId = roomId,
            commands = [OnTheWire(RoundBasedCommands.CreateSubmitRoundCommand(round, word.GetScore(), word))],
        });
    }

    private static EngineCommand Join() => OnTheWire(RoundBasedCommands.CreateJoinCommand(new QvPlayer { TileBack = "TileBack_Classic" }));

    private static EngineCommand OnTheWire(IEngineCommandRequest move) =>
        new() { command = move.Command, genericPayload = move.GenericPayload.Json, payload = Convert.ToBase64String(move.Payload.GetByteArray()) };

    private async Task Listen(WebSocket line, ConcurrentBag<double> told, ConcurrentBag<double> seen, CancellationToken over)
    {
        var buffer = new byte[1024];
        while ((await line.ReceiveAsync(buffer, over)).MessageType != WebSocketMessageType.Close)
        {
            // Taking the stamp also clears it, so a message that no round caused finds 0 and adds
            // no time.
            var since = Interlocked.Exchange(ref awaitedSince, 0);
            Note(told, since);
            // Both times count from the sending: told ends when the message arrives, seen only
            // after this refresh is answered. If they are 4 ms and 10 ms, the refresh took about
            // 6.
            await client.Ask(new RequestMultiplayerRefresh());
            Note(seen, since);
        }

        static void Note(ConcurrentBag<double> times, long since)
        {
            if (since != 0)
            {
                times.Add(Stopwatch.GetElapsedTime(since).TotalMilliseconds);
            }
        }
    }
}
