/*
 * Checks how requests are built, signed, encrypted and read back, and that bodies which can't be
 * read end in BadEnvelopeException. Morlen is the sending side: CreateRawRequest gathers the
 * fields, SignRequest sets the ticket, and SerializeRequest encrypts the result, in that order.
 * Envelope is the receiving side, which opens bodies and checks tickets. The tests share a fixed
 * key and vector, and each runs in a World of its own whose clock stands still, so timestamps and
 * tickets can be compared with constants.
 */
using System.Text;
using Base;
using MorlenConnector;

namespace Wire.Tests;

public sealed class EnvelopeTests : IDisposable
{
    private static readonly byte[] Key = [.. Enumerable.Range(0, 32).Select(i => (byte)i)];
    private static readonly byte[] Vector = [.. Enumerable.Range(0, 16).Select(i => (byte)i)];

    private readonly World world = new World().Enter();

    /// <summary>
    /// This moment is the timestamp expected in the body below, and the ticket depends on it too.
    /// </summary>
    public EnvelopeTests() =>
        world.Set<Clock>(new ManualClock(DateTimeOffset.FromUnixTimeMilliseconds(1700000000000).UtcDateTime));

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_request_is_written_with_all_fields_and_signed_for_its_path()
    {
        var request = new Greet { text = "Grüße" };
        request.version = "1.2";
        // Setting "a" again removes its first value and appends the new one, so the tracks come
        // out as b, then a with "2".
        request.TrackVar("a", 1.5).TrackVar("b", true).TrackVar("a", "2");

        var raw = Morlen.CreateRawRequest(request);
        raw.session = "";
        // Signing has to come before serializing, because the ticket is itself a field of the
        // encrypted body.
        Morlen.SignRequest(raw, "abc123");
        var sent = Morlen.SerializeRequest(raw, Key);

        Assert.Equal("1e2513af39d00eea9cbbef95af20b30eebbf5156", raw.ticket);
        var plain = Encryption.ReadCompressedDataWithGzip(
            Encryption.Decrypt(sent.EncryptedBody, Key, sent.EncryptionSalt));
        // The text starts with a byte order mark, and the fields of the request's own class come
        // before the common ones. The line breaks are only for reading and are taken out before
        // the comparison.
        Assert.Equal(
            "\uFEFF" + """
            {"text":"Grüße","userId":0,"applicationId":0,"applicationKey":null,"timestamp":"1700000000000",
            "localTimestamp":null,"localTimeZone":null,"version":"1.2","session":"",
            "ticket":"1e2513af39d00eea9cbbef95af20b30eebbf5156","platform":null,"locale":null,"premium":false,
            "deviceModel":null,"osVersion":null,"advertisingId":null,"deviceId":null,"clientGeneratedId":null,
            "attributionProviderId":null,"applicationActivityStatus":null,
            "tracks":[{"key":"b","value":"True"},{"key":"a","value":"2"}]}
            """.ReplaceLineEndings(""),
            Encoding.UTF8.GetString(plain));
        // The same request serialized twice must get a new salt each time.
        Assert.NotEqual(sent.EncryptionSalt, Morlen.SerializeRequest(raw, Key).EncryptionSalt);
    }

    [Fact]
    public void Values_for_all_requests_give_way_to_the_requests_own()
    {
        Morlen.AddGlobalTrackVar(new GlobalTrackVar("a", 1));
        // A value that throws must not stop the request: it is sent as null, and the variable
        // after it is still added.
        Morlen.AddGlobalTrackVar(new GlobalTrackVar("b", () => throw new InvalidOperationException("broken")));
        Morlen.AddGlobalTrackVar(new GlobalTrackVar("c", 1.5));

        var raw = Morlen.CreateRawRequest(new Greet().TrackVar("a", "own"));

        Assert.Equal(
            """[{"key":"a","value":"own"},{"key":"b","value":null},{"key":"c","value":"1.5"}]""",
            raw.RequestData["tracks"]!.ToJsonString());
    }

    [Fact]
    public void A_body_made_by_another_program_is_read()
    {
        // This fixed body was encrypted with Key and Vector, so it shows that reading doesn't
        // merely mirror the writing code here.
        var body = Convert.FromHexString(
            "a860ca86fc61c477de4bf901fc96cb15db464140b07144ad28a18b7577cbc6a52f7129dc60c15c969577f39b530b04bf" +
            "6e746f7c6c8b1499e6d1b5ade20ef29a727a880a93e92f71c3cd60032d14ea7185e06d8286e8e5e8d5f7f5fcebf1d520" +
            "a51c725304077b610bed1bfccc696d3a");

        var error = Morlen.DeserializeErrorResponse(Key, Vector, body);

        Assert.Equal(
            "Server returned an error \"wrong password\" with description \"Nein, so nicht: ä\"", error.Message);
        Assert.True(Utils.IsServerError(error, ServerError.WRONG_PASSWORD));
        Assert.Null(error.ServerKey);
    }

    /// <summary>
    /// The ticket is the one from the first test, made for "user/login", version 1.2 and that time.
    /// Each further row changes just one of the three, which must be enough to make it fail.
    /// </summary>
    [Theory]
    [InlineData("user/login", "1.2", "1700000000000", true)]
    [InlineData("user/logout", "1.2", "1700000000000", false)]
    [InlineData("user/login", "1.3", "1700000000000", false)]
    [InlineData("user/login", "1.2", "1700000000001", false)]
    public void A_signature_holds_for_one_path_version_and_time(string path, string version, string time, bool holds)
    {
        var request = new Greet
        {
            version = version,
            timestamp = time,
            ticket = "1e2513af39d00eea9cbbef95af20b30eebbf5156",
        };

        Assert.Equal(holds, Envelope.IsSigned(request, path, "abc123"));
    }

    public static TheoryData<string, byte[]> HostileBodies()
    {
        // Packs text the proper way, so that such a body passes decryption and fails only at a
        // later step.
        byte[] Packed(byte[] text) => Encryption.Encrypt(Encryption.CompressWithGzip(text), Key, Vector);
        // Cutting 3 bytes off leaves a broken last block of the cipher, while cutting 16 leaves
        // whole blocks but loses the end of the message.
        var sound = Envelope.Seal(Key, Vector, new Greet());
        return new TheoryData<string, byte[]>
        {
            { "empty", [] },
            { "not whole blocks", sound[..^3] },
            { "cut off", sound[..^16] },
            { "other key", Encryption.Encrypt(Encryption.CompressWithGzip("{}"u8.ToArray()), new byte[32], Vector) },
            { "not compressed", Encryption.Encrypt("{}"u8.ToArray(), Key, Vector) },
            { "too large", new byte[Envelope.MaxBodyLength + 16] },
            { "bomb", Packed(new byte[100 << 20]) },
            { "no JSON", Packed("{\"text\":"u8.ToArray()) },
            { "null", Packed("null"u8.ToArray()) },
            { "a list", Packed("[1]"u8.ToArray()) },
            { "wrong kind of value", Packed("{\"userId\":\"x\"}"u8.ToArray()) },
            { "number out of range", Packed("{\"userId\":1e99}"u8.ToArray()) },
            { "endless nesting", Packed(Encoding.UTF8.GetBytes("{\"x\":" + new string('[', 1 << 20))) },
        };
    }

    [Theory]
    [MemberData(nameof(HostileBodies), DisableDiscoveryEnumeration = true)] // Their names would take gigabytes.
    public void Hostile_bodies_are_refused_without_filling_the_memory(string what, byte[] body)
    {
        // The counter only grows and covers this thread alone, so the difference is what Open
        // allocated, even if it was collected meanwhile. The limit of 48 MiB is below the 100 MiB
        // that the "bomb" unpacks to, so unpacking it whole would fail the test.
        var before = GC.GetAllocatedBytesForCurrentThread();

        Assert.Throws<BadEnvelopeException>(() => Envelope.Open<Greet>(Key, Vector, body));

        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 48 << 20, what);
    }

    /// <summary>
    /// The rows are a missing header, one that is too short, and one that ends in a letter which is
    /// no hex digit.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("00")]
    [InlineData("0000000000000000000000000000000g")]
    public void A_bad_vector_is_refused(string? header) =>
        Assert.Throws<BadEnvelopeException>(() => Envelope.ReadVector(header));

    [Fact]
    public void A_stored_request_comes_back_as_it_was()
    {
        var raw = Morlen.CreateRawRequest(new Greet { text = "a" });
        // Set after the raw request was made, yet expected in the stored Json, so that text has to
        // follow later changes.
        raw.userId = 7;

        var stored = WireJson.Write(raw);
        var read = WireJson.Read<RawRequest>(stored)!;

        Assert.StartsWith(
            """
            {"QueueId":"default","URI":"user/login","Persisted":false,"Description":null,"RequiresLogin":false,
            "LimitedRetries":false,"RetryLimit":0,"Retries":0,"AllowDuplicate":true,"Json":"{\"text\":\"a\",\"userId\":7,
            """.ReplaceLineEndings(""),
            stored);
        Assert.Equal((7, raw.Json), (read.userId, read.Json));
    }

    /// <summary>
    /// The path and requiresLogin given here are what the stored form shows as URI and
    /// RequiresLogin.
    /// </summary>
    [API("user/login", requiresLogin = false)]
    private sealed class Greet : Request<Response>
    {
        public string? text { get; set; }
    }
}
