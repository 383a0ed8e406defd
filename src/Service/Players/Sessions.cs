using System.Collections.Concurrent;
using MorlenConnector;
using Service.Store;

namespace Service.Players;

/// <summary>
/// Tells whose session a request names. No session ends while its client uses it, and all of them survive a restart:
/// a client logs in once, when it starts.
/// </summary>
public sealed class Sessions(Database database)
{
    private static readonly TimeSpan Unused = TimeSpan.FromDays(60);

    private readonly ConcurrentDictionary<string, long> known = new();

    /// <summary>Part of the change that logs a player in.</summary>
    public static string Open(Tables tables, long playerId)
    {
        var session = Secrets.NewSession();
        tables.Sessions.Add(Secrets.KeyOf(session), playerId, Utils.GetEpochTimestamp());
        return session;
    }

    public long? PlayerOf(string? session)
    {
        if (string.IsNullOrEmpty(session))
        {
            return null;
        }

        if (known.TryGetValue(session, out var playerId))
        {
            return playerId;
        }

        var sessionKey = Secrets.KeyOf(session);
        if (database.Read(tables => tables.Sessions.Player(sessionKey)) is not { } found)
        {
            return null;
        }

        known[session] = found;
        return found;
    }

    /// <summary>Notes which sessions are in use and ends those that nobody used for months.</summary>
    public Task TidyUp()
    {
        var used = known.Keys.ToList();
        known.Clear();
        var now = Utils.GetEpochTimestamp();
        return database.Change(tables =>
        {
            foreach (var session in used)
            {
                tables.Sessions.Seen(Secrets.KeyOf(session), now);
            }

            tables.Sessions.RemoveUnused(now - (long)Unused.TotalMilliseconds);
        });
    }
}
