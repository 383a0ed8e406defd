using MorlenConnector;
using Service.Players;

namespace Service.Http;

/// <summary>Spares clients what they already hold: they name the stamp of their copy.</summary>
public static class Freshness
{
    /// <summary>Says what clients need to keep a copy: that the record is whole, and what tells it from others.</summary>
    public static T Whole<T>(T reply) where T : CachedResponse
    {
        reply.status = CachedResponse.Fresh;
        reply.cacheKey = reply.CacheIdentifier.ToString();
        return reply;
    }

    /// <summary>Marks a reply by its content and tells whether the client needs it.</summary>
    public static bool Mark(CachedResponse reply, string? heldStamp)
    {
        Whole(reply);
        reply.cacheTimestamp = null;
        reply.cacheTimestamp = Secrets.KeyOf(WireJson.Write(reply));
        return reply.cacheTimestamp != heldStamp;
    }

    /// <summary>The short form of a marked reply. It needs no more than what tells it from others of its kind.</summary>
    public static T StillGood<T>(T shortForm, T marked) where T : CachedResponse
    {
        shortForm.status = CachedResponse.StillGood;
        shortForm.cacheKey = marked.cacheKey;
        shortForm.cacheTimestamp = marked.cacheTimestamp;
        return shortForm;
    }
}
