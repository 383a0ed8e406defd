/*
 * Checks the cache of server replies, which keeps a complete reply under its type and
 * CacheIdentifier. A later reply with the status CACHE_OK carries no content and is exchanged for
 * the stored copy. The tests also cover the two ways to register another stored form for a type,
 * and which of them goes first.
 */
using MorlenConnector;

namespace Connector.Tests;

public class MorlenCacheTests : ConnectorTest
{
    /// <summary>
    /// Every read makes a new cache over the same folder, so two reads act like two runs of the
    /// program. A test that registers a serializer keeps the instance in a variable.
    /// </summary>
    private MorlenCache Cache => new(new FilePersistence(Folder, Key));

    [Fact]
    public void A_confirmed_copy_comes_from_the_store_of_an_earlier_run()
    {
        Cache.DoCache<Thread>(new Thread { id = 4, text = "full" });
        var copy = Cache.DoCache<Thread>(new Thread { id = 4, status = "CACHE_OK" });
        Assert.Equal("full", copy?.text);
        // A confirmation without a stored copy gives null, not the empty reply that came in.
        Assert.Null(Cache.DoCache<Thread>(new Thread { id = 5, status = "CACHE_OK" }));
    }

    /// <summary>
    /// The match is exact: "ok" and null reach the caller but aren't stored. Replies elsewhere in
    /// these tests leave the status unset and are stored, so its default isn't null.
    /// </summary>
    [Theory]
    [InlineData("OK", true)]
    [InlineData("", true)]
    [InlineData("ok", false)]
    [InlineData(null, false)]
    public void Only_complete_replies_are_kept(string? status, bool kept)
    {
        var reply = new Thread { id = 1, status = status };
        Assert.Same(reply, Cache.DoCache<Thread>(reply));
        Assert.Equal(kept, Cache.GetCacheEntry<Thread>(1) != null);
    }

    [Fact]
    public void A_type_can_be_stored_in_a_form_of_its_own()
    {
        var cache = Cache;
        cache.RegisterCacheSerializerV2(new TextOnly());
        cache.DoCache<Thread>(new Thread { id = 3, text = "full" });
        // The added words show that the value went through Deserialize and isn't the object that
        // was put in.
        Assert.Equal("full, again", cache.GetCacheEntry<Thread>(3)?.text);
        cache.ClearCacheEntry<Thread>(3);
        // This form is asked even when nothing is stored: Deserialize gets null and may supply a
        // value of its own.
        Assert.Equal("nothing", cache.GetCacheEntry<Thread>(3)?.text);
    }

    [Fact]
    public void Plain_fields_come_before_any_other_form_and_read_the_same_in_the_next_run()
    {
        var (cache, next) = (Cache, Cache);
        cache.RegisterCacheSerializerV2(new TextOnly());
        cache.RegisterCacheSerializer(typeof(Thread), new Fields());
        next.RegisterCacheSerializer(typeof(Thread), new Fields());
        // With plain fields a missing entry is simply null; TextOnly, registered first, would have
        // given "nothing".
        Assert.Null(cache.GetCacheEntry<Thread>(3));
        cache.DoCache<Thread>(new Thread { id = 3, text = "full" });
        Assert.Equal(("full", "full"), (cache.GetCacheEntry<Thread>(3)?.text, next.GetCacheEntry<Thread>(3)?.text));
    }

    private sealed class Fields : CacheSerializer
    {
        /// <summary>
        /// The property name becomes the key that DeSerialize looks up, so the two must change
        /// together.
        /// </summary>
        public object Serialize(CachedResponse response, MorlenCache cache) => new { said = ((Thread)response).text };

        public CachedResponse DeSerialize(Dictionary<string, object?> fields, MorlenCache cache) => new Thread { text = $"{fields["said"]}" };
    }

    private sealed class Thread : CachedResponse
    {
        public int id { get; set; }

        public string? text { get; set; }

        public override object CacheIdentifier => id;
    }

    private sealed class TextOnly : ICacheSerializerV2<string, Thread>
    {
        public string Serialize(Thread response, MorlenCache cache) => response.text!;

        public Thread Deserialize(string? stored, MorlenCache cache) =>
            new() { text = stored == null ? "nothing" : stored + ", again" };
    }
}
