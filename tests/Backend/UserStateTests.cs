/*
 * Checks how player documents kept on the device are reconciled with the server's copies at login.
 * A test scripts the reply to the batched read in Answers, runs LogIn with the documents under
 * test, and then looks at the documents and the recorded service calls. The nested Document class
 * carries the merge rule: the higher level wins, and the returned ServerAction decides whether the
 * local state is sent back. The reply has to be set before LogIn, because the merge happens during
 * that call.
 */
using System.Text.Json.Nodes;
using BrastelApi.UserState;
using MorlenConnector;

namespace Backend.Tests;

public class UserStateTests : BackendTest
{
    private readonly Progress secret;
    private readonly PublicProgress open;

    public UserStateTests() => (secret, open) = (new Progress(Files), new PublicProgress(Files));

    [Fact]
    public void At_login_the_newer_copy_wins_on_both_sides()
    {
        secret.Set(new Level { level = 5 });
        open.Set(new Level { level = 2 });
        // Each side wins once: private is 5 here against 3 there, public is 2 against 9. So only
        // the private document has anything to write back.
        Answers["userstate/readUserStateBatched"] = Reply(
            ("private_client_read_write_type", "{\"level\":3}"), ("public_client_read_write_type", "{\"level\":9}"));
        var documents = LogIn(new UserStateMethods(secret, open));

        Assert.Equal((5, 9), (secret.Get()!.level, open.Get()!.level));
        var written = Assert.Single(Written());
        Assert.Equal(("private_client_read_write_type", "{\"level\":5}"), ((string?)written!["userStateType"], (string?)written["userStateData"]));
        Assert.Same(open, documents.GetPersistedData<PublicProgress>());
        // Asking for the shared base class gives null, although both documents derive from it.
        Assert.Null(documents.GetPersistedData<Document>());
    }

    [Fact]
    public void A_new_player_has_nothing_to_merge_and_nothing_to_write()
    {
        Answers["userstate/readUserStateBatched"] = Reply(("private_client_read_write_type", null));
        LogIn(new UserStateMethods(secret));
        Assert.True(secret.Merged);
        Assert.Empty(Written());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Flattens the batches of the write calls, so the assertions count written documents, not
    /// requests.
    /// </summary>
    private IEnumerable<JsonNode?> Written() => Service.Calls
        .Where(call => call.Url.EndsWith("writeUserStateBatched")).SelectMany(call => call.Message["requestBatch"]!.AsArray());

    private static UserStateBatchResponse Reply(params (string Type, string? Data)[] documents) => new()
    {
        BatchedResponse = [.. documents.Select(document =>
            new UserStateResponseElement { RequestedUserId = 7, Type = document.Type, Data = document.Data })],
    };

    private sealed class Level : UserStateData
    {
        public int level { get; set; }
    }

    private abstract class Document(IPersistence files, string name, UserStateType type) : UserStatePersistedData<Level>(files, name, type)
    {
        public bool Merged { get; private set; }

        protected override ServerAction UpdateFromServerData(Level? serverData)
        {
            Merged = true;
            // With no server data the comparison with null is false, and the local level stays.
            if (serverData?.level > GetOrCreateNew().level)
            {
                Set(serverData);
            }

            // Read again after a possible Set: a level just taken over is equal, so nothing is
            // written. Missing server data counts as 0, so a new player at level 0 writes nothing
            // either.
            return GetOrCreateNew().level > (serverData?.level ?? 0) ? ServerAction.WriteLocalState : ServerAction.None;
        }
    }

    private sealed class Progress(IPersistence files) : Document(files, "private", UserStateType.PrivateClientReadWrite);

    private sealed class PublicProgress(IPersistence files) : Document(files, "public", UserStateType.PublicClientReadWrite);
}
