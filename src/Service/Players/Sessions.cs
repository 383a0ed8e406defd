using System.Collections.Concurrent;
using MorlenConnector;
using Service.Store;

namespace Service.Players;

/// <summary>Tells whose session a request names. Sessions survive a restart, but no ban.</summary>
public sealed class Sessions(Database database)
{
    private readonly ConcurrentDictionary<string, bool> used = new();

    /// <summary>Part of the change that logs a player in.</summary>
    public static string Open(Tables tables, long playerId)
    {
        var session = Secrets.NewSession();
        tables.Sessions.Add(Secrets.KeyOf(session), playerId, Utils.GetEpochTimestamp());
        return session;
    }

    public long? PlayerOf(string? session)
    {
        var sessionKey = Secrets.KeyOf(session ?? "");
        var playerId = database.Read(tables => tables.Sessions.Player(sessionKey));
        if (playerId != null)
        {
            used.TryAdd(sessionKey, true);
        }

        return playerId;
    }

    /// <summary>Notes which sessions are in use, so that only the others end.</summary>
    public async Task NoteUse()
    {
        var now = Utils.GetEpochTimestamp();
        foreach (var some in used.Keys.Where(sessionKey => used.TryRemove(sessionKey, out _)).Chunk(100))
        {
            await database.Change(tables => Array.ForEach(some, sessionKey => tables.Sessions.Seen(sessionKey, now)));
        }
    }
}
