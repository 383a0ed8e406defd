/*
 * Checks the JSON form of the messages that client and service exchange. Reflection over the
 * assembly of Request finds the message types, so a new request is covered without being listed
 * here; ReplyOf adds the reply that belongs to each. The remaining tests pin single cases where
 * the form departs from the plain one: lists sent as one element, missing against null values,
 * limits, unusual field names and replies filled from a cache.
 */
using System.Text.Json;
using MorlenConnector;

namespace Wire.Tests;

public sealed class MessageTests
{
    /// <summary>
    /// Only sealed classes count, which leaves out the base classes between Request and the real
    /// messages.
    /// </summary>
    private static readonly IEnumerable<Type> Requests =
        typeof(Request).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Request)) && type.IsSealed);

    private static readonly IEnumerable<Type> CachedReplies =
        typeof(Request).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(CachedResponse)));

    /// <summary>
    /// Several requests can share a reply type, and a reply can be a cached one as well, so
    /// duplicates are removed.
    /// </summary>
    public static TheoryData<Type> Messages() =>
        [.. Requests.Concat(Requests.Select(ReplyOf)).Concat(CachedReplies).Distinct()];

    /// <summary>Client and service each read what the other one writes, so every message must go both ways.</summary>
    [Theory]
    [MemberData(nameof(Messages))]
    public void Every_message_can_be_written_and_read(Type type)
    {
        // An empty object must do for every type, so no field may be required. The text written
        // from it is then read and written again, and any field that changes or gets lost on the
        // way makes the two texts differ.
        var read = JsonSerializer.Deserialize("{}", type, WireJson.Options)!;
        var written = WireJson.Write(read);

        Assert.StartsWith("{\"", written);
        Assert.DoesNotContain("CacheIdentifier", written);
        Assert.Equal(written, WireJson.Write(JsonSerializer.Deserialize(written, type, WireJson.Options)));
    }

    [Fact]
    public void Every_request_names_its_path()
    {
        // A path needs at least two parts, the first in lower-case letters only: "user/login"
        // fits, "login" or "/user/login" doesn't.
        Assert.All(Requests, type => Assert.Matches("^[a-z]+(/[a-zA-Z0-9-]+)+$", APIAttribute.GetAttributeFromRequestType(type).uri));
    }

    /// <summary>
    /// The second row also has its number in quotes, which must be read as 5.
    /// </summary>
    [Theory]
    [InlineData("""{"user":[{"userId":5},{"userId":6}]}""", new long[] { 5, 6 })]
    [InlineData("""{"user":{"userId":"5"}}""", new long[] { 5 })]
    [InlineData("""{"user":null}""", null)]
    public void A_list_may_arrive_as_its_only_element(string text, long[]? ids) =>
        Assert.Equal(ids, WireJson.Read<UserList>(text)!.user?.Select(user => user.userId));

    [Fact]
    public void A_list_of_one_leaves_as_an_array() =>
        Assert.Contains("\"currencies\":[10]", WireJson.Write(new RequestGetMultipleBalances { currencies = [10] }));

    [Fact]
    public void An_account_in_a_request_keeps_the_fields_of_the_device()
    {
        // The line break inside the name is there to show that usernameStripped leaves it out.
        var request = new RequestSettings { user = new SessionUser { deviceId = "d", username = "An\r\nna" } };

        var written = WireJson.Write(request);

        Assert.StartsWith("{\"adConfigId\":null,\"user\":{\"password\":null,", written);
        Assert.Contains("\"deviceId\":\"d\"", written);
        Assert.Contains("\"usernameStripped\":\"Anna\"", written);
    }

    /// <summary>
    /// A field that is absent keeps the empty list the reply starts with, while an explicit null
    /// replaces it. A single object becomes a list of one, whatever its own count says.
    /// </summary>
    [Theory]
    [InlineData("{}", 0)]
    [InlineData("""{"newInventory":null}""", null)]
    [InlineData("""{"newInventory":{"name":"hat","count":2}}""", 1)]
    public void A_missing_inventory_is_empty_and_an_explicit_null_is_none(string text, int? count) =>
        Assert.Equal(count, WireJson.Read<CommerceConsumeBundleResponse>(text)!.newInventory?.Count);

    [Theory]
    [InlineData(8, null)]
    [InlineData(9, "batch size too big")]
    [InlineData(0, "minimum batch size error")]
    public void A_batch_of_documents_is_bounded(int count, string? problem)
    {
        var batch = Enumerable.Range(0, count)
            .Select(_ => new UserStateRequestElement(1, "private_client_read_write_type", null, null)).ToList();

        // The constructor itself throws, so a batch outside 1 to 8 never becomes a request.
        Assert.Equal(problem, Record.Exception(() => new RequestReadUserStateBatched(batch))?.Message);
    }

    /// <summary>
    /// The limit is 25 characters: a to y passes, a to z is one too many. No name at all is
    /// allowed, but an empty one isn't. The last row matters because $ in a .NET pattern also
    /// matches before a final line break.
    /// </summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData("abcdefghijklmnopqrstuvwxy", true)]
    [InlineData("abcdefghijklmnopqrstuvwxyz", false)]
    [InlineData("", false)]
    [InlineData("a.b", false)]
    [InlineData("a\n", false)]
    public void A_namespace_is_a_short_plain_word(string? name, bool valid) =>
        Assert.Equal(valid, Record.Exception(() => UserStateValidator.ValidateNamespace(name)) == null);

    [Fact]
    public void Offers_without_an_end_have_no_furthest_date()
    {
        // An end of -1 means that the offer has none, so it must not be taken for a date. The
        // second offer names no products, which the product search has to bear.
        var details = new CommerceDetails { offers = [new() { offerEnds = -1, productNames = ["a"] }, new() { offerEnds = -1 }] };

        Assert.Null(details.GetFurthestOfferEndDate());
        Assert.False(details.HasTimeLimitedOffer);
        Assert.True(details.HasOfferForProduct("a"));
        Assert.False(details.HasOfferForProduct("b"));
    }

    [Fact]
    public void Names_that_differ_from_their_neighbours_stay_as_they_are()
    {
        // This type reads "lastUpdate", so "lastUpdated" is an unknown field to it and the value
        // stays 0; ChatThreadStripped uses the longer name.
        Assert.Equal(0, WireJson.Read<CacheableChatThread>("""{"lastUpdated":5}""")!.LastUpdated);
        Assert.Equal(5, WireJson.Read<CacheableChatThread>("""{"lastUpdate":5}""")!.LastUpdated);
        Assert.Equal(5, WireJson.Read<ChatThreadStripped>("""{"lastUpdated":5}""")!.LastUpdated);
        Assert.Equal(
            """{"Ranking":{"applicationId":0,"ownerId":null,"ownerType":null,"namespace":"en","templateName":null,"rating":1.5},"status":"OK"}""",
            WireJson.Write(new RankingResponse { status = "OK", Ranking = new Ranking { rankingNamespace = "en", rating = 1.5 } }));
        Assert.Equal(
            """{"command":"a","dictionaryPayload":"{}","bytePayload":"AA=="}""",
            WireJson.Write(new EngineCommand { command = "a", genericPayload = "{}", payload = "AA==" }));
    }

    [Fact]
    public void A_refresh_takes_unchanged_rooms_from_the_cache()
    {
        var kept = new MultiplayerRoom { id = "b" };
        // Room a is complete, b is to be taken from the cache, and "lost" is marked as cached but
        // isn't there. So a stays, b is replaced by the kept object, both uses of "lost" vanish,
        // and c comes from the sent invite.
        var refresh = WireJson.Read<MultiplayerRefreshResponse>("""
            {"rooms":[{"id":"a","status":"OK"},{"id":"b","status":"CACHE_OK"},{"id":"lost","status":"CACHE_OK"}],
             "sentInvites":{"room":{"id":"c"}},"receivedInvites":{"room":{"id":"lost","status":"CACHE_OK"}}}
            """)!;

        refresh.ExtraCache(new OneRoom(kept));

        Assert.Equal(["a", "b", "c"], refresh.GetAllRooms().Select(room => room.id));
        Assert.Same(kept, refresh.rooms![1]);
    }

    private sealed class OneRoom(MultiplayerRoom kept) : IResponseCache
    {
        /// <summary>
        /// A reply not marked as cached is returned unchanged; a marked one gives the kept room if
        /// the identifiers match, and otherwise null.
        /// </summary>
        public T? DoCache<T>(CachedResponse response) where T : CachedResponse =>
            (response.IsCacheOk ? response.CacheIdentifier.Equals(kept.id) ? kept : null : response) as T;
    }

    /// <summary>
    /// Climbs the base classes to the generic Request and takes its argument, so a class derived
    /// from Request&lt;Response&gt; gives Response. The climb relies on such a base being there.
    /// </summary>
    private static Type ReplyOf(Type request)
    {
        while (!request.IsGenericType || request.GetGenericTypeDefinition() != typeof(Request<>))
        {
            request = request.BaseType!;
        }

        return request.GetGenericArguments()[0];
    }
}
