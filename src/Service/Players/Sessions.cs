using System.Collections.Concurrent;
using MorlenConnector;
using Service.Http;
using Service.Push;
using Service.Store;

namespace Service.Players;

/// <summary>Tells whose session a request names. Sessions survive a restart, but no ban.</summary>
public sealed class Sessions(Database database)
{
    private readonly ConcurrentDictionary<string, bool> used = new();

    /// <summary>Part of the change that logs a player in. The account's other games look up, and find that it is played here now.</summary>
    public static string Open(Tables tables, long playerId)
    {
        var session = Secrets.NewSession();
        News.Tell(tables, playerId, News.Login);
        tables.Sessions.Add(Secrets.KeyOf(session), playerId, Utils.GetEpochTimestamp());
        return session;
    }

    public long? PlayerOf(string? session) => Find(session)?.PlayerId;

    /// <summary>The player for whom this client may act.</summary>
    public long Admit(Signature client)
    {
        var found = Find(client.session);

        // A session that has made room for newer ones was left too. Clients of before can't stand aside; see UserStates.
        var isLeft = found == null ? database.Read(tables => tables.Sessions.IsPlayed(client.userId)) : found.State == SessionState.Left;
        return isLeft && client.protocol >= Envelope.StandsAside ? throw Elsewhere()
            : found?.PlayerId ?? throw new Refused(ServerError.INVALID_SESSION);
    }

    public static Refused Elsewhere() => new(ServerError.INVALID_SESSION, ServerError.PLAYED_ELSEWHERE);

    /// <summary>Notes which sessions are in use, so that only the others end.</summary>
    public async Task NoteUse()
    {
        var now = Utils.GetEpochTimestamp();
        foreach (var some in used.Keys.Where(sessionKey => used.TryRemove(sessionKey, out _)).Chunk(100))
        {
            await database.Change(tables => Array.ForEach(some, sessionKey => tables.Sessions.Seen(sessionKey, now)));
        }
    }

    private SessionRow? Find(string? session)
    {
        var sessionKey = Secrets.KeyOf(session ?? "");
        var found = database.Read(tables => tables.Sessions.Find(sessionKey));
        if (found != null)
        {
            used.TryAdd(sessionKey, true);
        }

        return found;
    }
}
