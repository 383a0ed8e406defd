/*
 * Sends the service what an honest game would not: borrowed ids, guessed codes, writes to another
 * player's documents, malformed bodies and odd pictures. TwoPlayers supplies the server with Anna
 * and Bert. RefusalOf gives the reason for a refusal within the game's protocol, while Anna.Post
 * and the plain HTTP clients go beneath it, where the status code is what counts. Several tests
 * also make a valid request after the refusals, to show that these neither changed data nor shut
 * the player out.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Http.Headers;
using System.Text;
using MorlenConnector;

namespace Service.Tests;

public sealed class HostileTests : TwoPlayers
{
    [Fact]
    public async Task NobodyActsForOthers()
    {
        var id = Anna.Id;
        Anna.Id = Bert.Id;
        Assert.Equal("wrong user", await Anna.RefusalOf(new RequestGetMultipleBalances()));
        // Anna gets her own id back first, so that the refusals after this come from the ticket
        // and the session alone.
        Anna.Id = id;
        Assert.Equal("invalid ticket", await Anna.RefusalOf(new RequestGetMultipleBalances { ticket = new string('0', 40) }));
        Anna.Session = "";
        Assert.Equal("invalid session", await Anna.RefusalOf(new RequestGetMultipleBalances()));
        Anna.Session = new string('A', 40);
        Assert.Equal("invalid session", await Anna.RefusalOf(new RequestGetMultipleBalances()));
    }

    [Fact]
    public async Task EveryRequestIsKnown()
    {
        // The paths come from the attributes on the request types, so a request added later is
        // tried as well. An empty body must give 400, which shows that the path is served; the
        // path is the message if it isn't.
        var paths = typeof(Request).Assembly.GetTypes()
            .Where(type => type != typeof(RequestPushListen))
            .SelectMany(type => type.GetCustomAttributes(typeof(APIAttribute), inherit: false).Cast<APIAttribute>())
            .Select(api => api.uri);
        foreach (var path in paths)
        {
            using var answer = await Anna.Post(path, new byte[16], []);
            Assert.True(answer.StatusCode == HttpStatusCode.BadRequest, path);
        }
    }

    [Fact]
    public async Task GuessingCodesIsStoppedAndLocksNobodyOut()
    {
        var refusals = new List<string>();
        // Each round tries the codes AAAAAAA00 to AAAAAAA99 at once. The cap of 20,000 ends the
        // loop if no limit ever bites, and then the assertion after it fails.
        while (!refusals.Contains("too many requests") && refusals.Count < 20_000)
        {
            refusals.AddRange(await Task.WhenAll(Enumerable.Range(0, 100).Select(i =>
                Anna.RefusalOf(new RequestReadUserWithAccountToken($"AAAAAAA{i:00}")))));
        }

        Assert.Contains("too many requests", refusals);
        // Anna did the guessing, and yet she must still be able to register.
        await Anna.Register();
    }

    [Fact]
    public async Task DocumentsBelongToTheirOwner()
    {
        const string secret = "private_client_read_write_type";
        const string open = "public_client_read_write_type";
        await Bert.Ask(Write(State(Bert.Id, secret, null, "{\"a\":1}"), State(Bert.Id, open, null, "{\"b\":2}")));

        var seen = await Anna.Ask(new RequestReadUserStateBatched([State(Bert.Id, open, null, null)]));
        Assert.Equal("{\"b\":2}", seen.BatchedResponse!.Single().Data);
        // The three types differ in who may do what: the private one is closed to others, the open
        // one can be read by others but written by its owner, and "public_client_read_type" can't
        // be written even by its owner.
        Assert.Equal("wrong user", await Anna.RefusalOf(new RequestReadUserStateBatched([State(Bert.Id, secret, null, null)])));
        Assert.Equal("wrong user", await Anna.RefusalOf(Write(State(Bert.Id, open, null, "{}"))));
        Assert.Equal("wrong user", await Bert.RefusalOf(Write(State(Bert.Id, "public_client_read_type", null, "{}"))));

        // Public documents come along in every friend list and leaderboard.
        var giant = $"{{\"a\":\"{new string('x', 10_000)}\"}}";
        Assert.Equal("bad request", await Bert.RefusalOf(Write(State(Bert.Id, open, null, giant))));
        await Bert.Ask(Write(State(Bert.Id, secret, null, giant)));

        // One document that a game can't read would keep it from reading the others, so nothing of the batch is written.
        Assert.Equal("bad request", await Bert.RefusalOf(
            Write(State(Bert.Id, open, null, "{}"), State(Bert.Id, secret, null, "[1]"))));
        // Still {"b":2}, although the refused batch began with a valid write of {}. A document
        // that was never written, here the one named "x", comes back in its place with null data.
        seen = await Bert.Ask(new RequestReadUserStateBatched([State(Bert.Id, open, null, null), State(Bert.Id, secret, "x", null)]));
        Assert.Equal(["{\"b\":2}", null], seen.BatchedResponse!.Select(document => document.Data));
    }

    [Fact]
    public async Task BodiesThatArentRequestsAreTurnedAway()
    {
        var key = Server.Secrets.Key;
        var vector = new byte[16];
        var bomb = new MemoryStream();
        // 50 MiB of zeros shrink to a small fraction of that, so the body passes as small until it
        // is unpacked. The stream must be closed before ToArray, since closing writes the end of
        // the gzip data.
        using (var gzip = new GZipStream(bomb, CompressionLevel.SmallestSize, leaveOpen: true))
        {
            var zeros = new byte[1 << 20];
            for (var i = 0; i < 50; i++)
            {
                gzip.Write(zeros);
            }
        }

        // Each body gets one step further or fails in another way: no data, too few bytes, bytes
        // that were never encrypted, encrypted but not compressed, JSON that is no object, too
        // much once unpacked, and a request sealed with another key. All must look alike from
        // outside: 400 and an empty reply.
        byte[][] bodies =
        [
            [],
            [1, 2, 3],
            new byte[160],
            Encryption.Encrypt(Encoding.UTF8.GetBytes("{}"), key, vector),
            Encryption.Encrypt(Encryption.CompressWithGzip(Encoding.UTF8.GetBytes("[]")), key, vector),
            Encryption.Encrypt(Encryption.CompressWithGzip(Encoding.UTF8.GetBytes("null")), key, vector),
            Encryption.Encrypt(bomb.ToArray(), key, vector),
            Envelope.Seal(Encryption.SecuredRandom(32), vector, new RequestIdentify()),
        ];
        foreach (var body in bodies)
        {
            using var answer = await Anna.Post("user/identify", vector, body);
            Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
            Assert.Empty(await answer.Content.ReadAsByteArrayAsync());
        }

        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        using var nowhere = await http.PostAsync(Server.Address.TrimEnd('/'), null);
        Assert.Equal(HttpStatusCode.NotFound, nowhere.StatusCode);
        // The path is right, but the vector that Anna.Post is given for its requests is missing.
        using var unmarked = await http.PostAsync(Server.Address + "user/identify", new ByteArrayContent(bodies[2]));
        Assert.Equal(HttpStatusCode.BadRequest, unmarked.StatusCode);
        var endless = new ByteArrayContent([]);
        endless.Headers.TryAddWithoutValidation("Content-Type", "multipart/form-data; boundary=" + new string('x', 5000));
        using var form = await http.PostAsync((await Anna.Ask(new RequestUserImageUpload())).url, endless);
        Assert.Equal(HttpStatusCode.BadRequest, form.StatusCode);
        using var unasked = await http.PostAsync(Server.Address + "pictures/x", new ByteArrayContent(bodies[2]));
        Assert.Equal(HttpStatusCode.NotFound, unasked.StatusCode);
        // One byte more than 1 MiB, which is answered with 413 and not with 400.
        using var large = await Anna.Post("user/identify", vector, new byte[(1 << 20) + 1]);
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, large.StatusCode);
    }

    [Fact]
    public async Task OnlySmallPicturesCanBeUploadedAndOnlyOnce()
    {
        var upload = await Anna.Ask(new RequestUserImageUpload());
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        // The four refused pictures must not use up the upload, since the fifth still goes
        // through. The accepted one does, so the next finds nothing at the address.
        Assert.Equal(HttpStatusCode.BadRequest, await Post(upload, "<svg>"u8.ToArray()));
        Assert.Equal(HttpStatusCode.BadRequest, await Post(upload, Jpeg(5000)));
        Assert.Equal(HttpStatusCode.BadRequest, await Post(upload, TwoFacedJpeg()));
        Assert.Equal(HttpStatusCode.BadRequest, await Post(upload, [0xFF, 0xD8, 0xFF, 0xC2, .. Jpeg(256)[4..]])); // In several passes.
        Assert.Equal(HttpStatusCode.OK, await Post(upload, Jpeg(256)));
        Assert.Equal(HttpStatusCode.NotFound, await Post(upload, Jpeg(128)));
        Assert.Equal("entity not found", await Bert.RefusalOf(Use(upload.url!)));

        var user = await Anna.Ask(Use(upload.url!));
        using var picture = await http.GetAsync(user.applicationAvatarUrl);
        Assert.Equal(Jpeg(256), await picture.Content.ReadAsByteArrayAsync());
        Assert.Equal(["nosniff"], picture.Headers.GetValues("X-Content-Type-Options"));
        // Sending the ETag back must give 304, so that an unchanged picture isn't sent again.
        http.DefaultRequestHeaders.IfNoneMatch.Add(picture.Headers.ETag!);
        using var unchanged = await http.GetAsync(user.applicationAvatarUrl);
        Assert.Equal(HttpStatusCode.NotModified, unchanged.StatusCode);

        // An empty address takes the picture off the profile, and the file itself must go with it.
        await Anna.Ask(Use(""));
        using var removed = await http.GetAsync(upload.url);
        Assert.Equal(HttpStatusCode.NotFound, removed.StatusCode);

        async Task<HttpStatusCode> Post(UserImageUpload target, byte[] data)
        {
            var file = new ByteArrayContent(data);
            file.Headers.ContentType = new MediaTypeHeaderValue("image/jpeg");
            var form = new MultipartFormDataContent { { file, "file", "picture" } };
            // The upload reply names fields that have to accompany the file.
            foreach (var field in target.postParameters!)
            {
                form.Add(new StringContent(field.value!), field.key!);
            }

            using var answer = await http.PostAsync(target.url, form);
            return answer.StatusCode;
        }

        RequestUpdateUserDict Use(string url) => new() { user = new() { ["avatarId2"] = 1, ["applicationAvatarUrl"] = url } };
    }

    /// <summary>Just a head: the beginning of a picture and its size.</summary>
    private static byte[] Jpeg(int side) =>
        [0xFF, 0xD8, 0xFF, 0xC0, 0, 17, 8, (byte)(side >> 8), (byte)side, (byte)(side >> 8), (byte)side, 3, 0, 0, 0, 0];

    /// <summary>A giant to whoever skips the byte that fills up, and small to whoever takes it for the kind of what follows.</summary>
    private static byte[] TwoFacedJpeg()
    {
        // Whoever takes the second 0xFF for the kind of segment reads 0xFE, 0 as its length,
        // 65024, counted from the length itself. With two bytes of start and two of marker before
        // it, the next segment is expected at 65028, where the small head stands.
        const int where = 2 + 2 + 0xFE00;
        // Whoever skips the filling 0xFF sees a comment (0xFE) of length 2, which is empty, and
        // right after it the head with 5000 pixels a side. The test expects a refusal, so this
        // reading has to win.
        byte[] giant = [0xFF, 0xD8, 0xFF, 0xFF, 0xFE, 0, 2, .. Jpeg(5000)[2..]];
        return [.. giant, .. new byte[where - giant.Length], .. Jpeg(256)[2..]];
    }

    private static UserStateRequestElement State(long player, string type, string? name, string? data) =>
        new(player, type, name, data);

    private static RequestWriteUserStateBatched Write(params UserStateRequestElement[] documents) => new([.. documents]);
}
