using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>The rooms as the service last sent them, kept on the device so that it needs to send only what is new.</summary>
internal sealed class RoomCache
{
    private readonly MorlenCache cache;

    public RoomCache(MorlenCache cache)
    {
        this.cache = cache;
        cache.RegisterCacheSerializerV2(new MultiplayerRefreshResponseCacheSerializer());
    }

    public MultiplayerRefreshResponse Answer =>
        cache.GetCacheEntry<MultiplayerRefreshResponse>(nameof(MultiplayerRefreshResponse)) ?? new();

    public List<RoomCacheEntryMultiplayerRequest> Entries() => Answer.GetAllRooms().ConvertAll(createCacheEntry);

    public RoomCacheEntryMultiplayerRequest? EntryOf(string? roomId) =>
        Answer.GetAllRooms().Find(room => room.id == roomId) is { } held ? createCacheEntry(held) : null;

    /// <summary>Completes a refresh's answer by what was held when it was asked for, and keeps it.</summary>
    public MultiplayerRefreshResponse Take(MultiplayerRefreshResponse answer, List<RoomCacheEntryMultiplayerRequest> held)
    {
        // An answer that only says "still good" lists no rooms, yet none is gone.
        if (answer.status is CachedResponse.Fresh or "")
        {
            var listed = answer.GetAllRooms().Select(room => room.cacheKey);
            foreach (var gone in held.Select(entry => entry.cacheKey).Except(listed).OfType<string>())
            {
                cache.ClearCacheEntry<MultiplayerRoom>(gone);
            }
        }

        var whole = cache.DoCache<MultiplayerRefreshResponse>(
            RoomParticipantMergeHelper.MergeLocallyCachedPlayersIntoResult(Answer, answer)) ?? answer;
        MultiplayerGameStateUtils.KeepOnly(whole.GetAllRooms());
        return whole;
    }

    /// <summary>Completes a single room by the copy that is held, and keeps it.</summary>
    public void Keep(MultiplayerRoom room)
    {
        if (cache.GetCacheEntry<MultiplayerRoom>(room.CacheIdentifier) is { } held)
        {
            MultiplayerGameStateUtils.MergeRoomStates(held, room);
        }

        cache.DoCache<MultiplayerRoom>(room);
    }

    private static RoomCacheEntryMultiplayerRequest createCacheEntry(MultiplayerRoom room) => new()
    {
        roomId = room.id,
        cacheKey = room.cacheKey,
        cacheTimestamp = room.cacheTimestamp,
        cachedParticipants = room.participants?.ConvertAll(one => new UserIdTimeStampPair(one.userId, one.timestamp)) ?? [],
        gameDataCacheTimestamps = new GameDataCacheTimestamps
        {
            gameStateUpdatedTimestamp = room.gameStateUpdatedTimestamp,
            latestCommandInvocationTimestamp = room.latestCommandInvocationTimestamp,
        },
    };
}
