using System.Collections.Concurrent;
using Base;
using MorlenConnector;

namespace Service.Players;

/// <summary>Who is there right now. Clients ask for something at least every thirty seconds.</summary>
public sealed class Presence
{
    private static readonly TimeSpan Away = TimeSpan.FromSeconds(90);

    private readonly ConcurrentDictionary<long, Sign> signs = new();

    /// <summary>Of what a client says about itself only as much is kept as a game needs.</summary>
    public void Seen(long playerId, ApplicationActivityStatus? status) => signs[playerId] = new Sign(
        Clock.Current.UtcNow,
        status?.activityId ?? 0,
        status?.presenceBucketUpdates?.Take(Limits.PresenceBuckets).Where(bucket => bucket is { @namespace.Length: <= Limits.PresenceBucketName }).ToArray() ?? []);

    public OnlineStatus Of(long playerId) => Describe(playerId, signs.GetValueOrDefault(playerId));

    /// <summary>What is said of somebody who isn't there.</summary>
    public static OnlineStatus Gone(long playerId) => Describe(playerId, null);

    /// <summary>Players who stand in a bucket now, those closest to a value first.</summary>
    public IEnumerable<long> Near(string bucket, long value) =>
        from sign in signs
        where Clock.Current.UtcNow - sign.Value.Time < Away
        let place = Array.Find(sign.Value.Buckets, update => update.@namespace == bucket)
        where place != null
        orderby Math.Abs((decimal)place.referenceValue - value)
        select sign.Key;

    public void TidyUp()
    {
        foreach (var sign in signs.Where(sign => Clock.Current.UtcNow - sign.Value.Time > Away))
        {
            signs.TryRemove(sign);
        }
    }

    private static OnlineStatus Describe(long playerId, Sign? sign)
    {
        var since = sign == null ? Away : Clock.Current.UtcNow - sign.Time;
        return new OnlineStatus
        {
            userId = playerId,
            online = sign != null && since < Away,
            applicationActivityId = sign?.ActivityId ?? 0,
            timeSinceLastSeen = (long)since.TotalMilliseconds,
        };
    }

    private sealed record Sign(DateTime Time, int ActivityId, OnlinePresenceBucketUpdate[] Buckets);
}
