/*
 * Runs the client under test against a scripted service, one frame at a time. A test fills
 * Answers, calls LogIn or Make with its module, then Run, which updates Root and answers the open
 * calls whose path has an entry. User, Files and Service outlive a Root, so a second Make in a
 * test acts like a restart over the same data.
 */
using System.Text.Json.Nodes;
using BrastelApi;
using Connector.Tests;
using MorlenConnector;

namespace Backend.Tests;

/// <summary>A client whose service answers from the test.</summary>
public abstract class BackendTest : ConnectorTest
{
    protected BackendTest()
    {
        Files = new FileOnlyPersistence(Folder, Key);
        User = new UserMethods(
            new CorePlayerPersistedData(Files), new InventoryPersistedData(Files), new FacebookPersistedData(Files),
            new ABTestPersistedData(Files), new SegmentationPersistedData(Files), "saltsalt");
        Answers["user/login"] = new SessionUser { userId = 7, username = "ann", session = "s" };
    }

    protected IPersistence Files { get; }

    protected UserMethods User { get; }

    protected ScriptedService Service { get; } = new();

    /// <summary>By path: what the service answers. What is missing here stays unanswered.</summary>
    protected Dictionary<string, object> Answers { get; } = [];

    protected Brastel Root { get; private set; } = null!;

    /// <summary>
    /// In the order of sending, with repeats. The split relies on the "/api/" in the address that
    /// Make sets.
    /// </summary>
    protected IEnumerable<string> Paths => Service.Calls.Select(call => call.Url.Split("/api/")[1]);

    protected T Make<T>(T module) where T : BrastelMethods
    {
        var config = new BrastelConfig { ApiUrlOverride = "http://service/api/" };
        // A UserMethods module takes the place of User; two of them would otherwise be in one
        // client.
        Root = new Brastel(
            config, new FilePersistence(Folder, Key), new MemoryPersistence(), new BrastelApi.Utils(config, Files), Service, ScriptedService.Secrets,
            module is UserMethods ? [module] : [User, module]);
        return module;
    }

    /// <summary>Starts the client with an account that the service knows, and lets it log in.</summary>
    protected T LogIn<T>(T module) where T : BrastelMethods
    {
        Make(module);
        User.CorePlayerData.SetCredentials(7, "ann", null, "secret");
        Root.Start();
        Run();
        return module;
    }

    protected void Run(int frames = 20)
    {
        for (var i = 0; i < frames; i++)
        {
            Root.Update();
            // A copy, because an answer can change the list of open calls. A call without an entry
            // stays open, so an answer added later still reaches it.
            foreach (var call in Service.Open.ToArray())
            {
                if (Answers.TryGetValue(call.Url.Split("/api/")[1], out var answer))
                {
                    call.Answer(answer, answer is ServerError.ServerErrorResponse ? 500 : 200);
                }
            }
        }
    }

    /// <summary>The last message that went to a path.</summary>
    protected JsonObject Sent(string path)
    {
        // Gives a request that was just queued two frames to go out.
        Run(2);
        return Service.Calls.Last(call => call.Url.EndsWith(path)).Message;
    }
}
