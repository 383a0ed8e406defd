/*
 * Builds what one caller sees of rooms, either as a list or as a single whole room. Lists compares
 * a stamp for each row with those the client holds, and sends only a short notice where they
 * match. Describe supplies the participants for both the rooms and the stamps, and remembers them
 * for the length of the answer. An instance therefore belongs to one caller and one read of the
 * tables.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using MorlenConnector;
using MorlenMultiplayer;
using Service.Http;
using Service.Players;
using Service.Store;

namespace Service.Rooms;

/// <summary>
/// Describes rooms for one answer. A room comes whole or not at all: clients share parsed states by their checksum, and
/// take a participant who is left out for one who has declined.
/// </summary>
public sealed class RoomReplies(Tables tables, Caller caller)
{
    /// <summary>
    /// Somebody who sits in several of the listed rooms is looked up and hashed once.
    /// </summary>
    private readonly Dictionary<long, (MultiplayerRoomParticipant Player, string Stamp)> described = [];

    public MultiplayerRefreshResponse Lists(List<RoomRow> rooms, List<RoomCacheEntryMultiplayerRequest> held)
    {
        // A lookup gives an empty sequence for a room the client doesn't hold, and keeps all
        // stamps if it names a room twice; one match is enough.
        var stamps = held.ToLookup(entry => entry.roomId, entry => entry.cacheTimestamp);
        var reply = new MultiplayerRefreshResponse { rooms = [], receivedInvites = [], sentInvites = [] };
        foreach (var row in rooms)
        {
            // The short form has no state and no participants, so it may only go out when the
            // client's copy has the current stamp.
            var room = stamps[row.Id].Contains(Stamp(row))
                ? new MultiplayerRoom { id = row.Id, cacheKey = row.Id, cacheTimestamp = Stamp(row), status = CachedResponse.StillGood }
                : Whole(row);

            // A refused challenge stays a sent invite, as clients hide refused rooms elsewhere.
            if (row is not { GameType: GameType.RoundBased, Seats: [var host, { Standing: not Standing.Present } guest] })
            {
                // Takes everything but a two-seat duel whose guest isn't present. A duel with only
                // its host lands here, and so does one whose guest has joined.
                reply.rooms.Add(room);
            }
            else if (host.PlayerId == caller.Id)
            {
                // With an invited guest, the host finds the room here and the guest finds it among
                // the received invites.
                reply.sentInvites.Add(new MultiplayerSentInvite { room = room, invitee = Describe(guest).Player });
            }
            else
            {
                reply.receivedInvites.Add(new MultiplayerReceivedInvite { room = room, inviter = Describe(host).Player });
            }
        }

        return Freshness.Whole(reply);
    }

    /// <summary>
    /// Players who are gone move to the history, and all others, recorded ones included, are
    /// participants. The checksum is taken from the very text that is sent, so the two must not be
    /// formatted separately.
    /// </summary>
    public MultiplayerRoom Whole(RoomRow row) => Freshness.Whole(new MultiplayerRoom
    {
        id = row.Id,
        cacheTimestamp = Stamp(row),
        type = row.Template,
        roomStatus = row.Finished ? "finished" : "running",
        visibility = "private",
        createdInUtc = row.Created,
        lastUpdatedInUtc = row.Updated,
        participants = [.. row.Seats.Where(seat => seat.Standing != Standing.Gone).Select(seat => Describe(seat).Player)],
        participantHistory = [.. row.Seats.Where(seat => seat.Standing == Standing.Gone).Select(seat => Describe(seat).Player)],
        gameId = row.Id,
        gameType = row.GameType,
        gameState = new MultiplayerGameState { json = row.State, md5Hex = Checksum(row.State) },
        gameStateUpdatedTimestamp = row.Changed,
        latestCommandInvocationTimestamp = row.LatestCommand,
    });

    /// <summary>
    /// Lowercase hex of the UTF-8 bytes. It serves to notice differences, both in states and in
    /// stamps.
    /// </summary>
    private static string Checksum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Changes with the room, and when somebody in it takes a new name, picture or tile back.</summary>
    private string Stamp(RoomRow row) =>
        Checksum(row.Changed.ToString(CultureInfo.InvariantCulture) + string.Concat(row.Seats.Select(seat => Describe(seat).Stamp)));

    private (MultiplayerRoomParticipant Player, string Stamp) Describe(Seat seat)
    {
        if (!described.TryGetValue(seat.PlayerId, out var known))
        {
            // A player without an account still gets an entry with an empty name, as leaving them
            // out would look like a refusal.
            var player = tables.Players.Find(seat.PlayerId) is { } account
                ? MultiplayerRoomParticipant.Of(People.Public(tables, account, caller.Address))
                : new MultiplayerRoomParticipant { userId = seat.PlayerId, username = "" };
            // Hashing the whole description makes the stamp follow whatever is shown of a player,
            // with no list of fields to maintain.
            described[seat.PlayerId] = known = (player, Checksum(WireJson.Write(player)));
        }

        return known;
    }
}
