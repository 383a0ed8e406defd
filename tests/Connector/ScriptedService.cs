/*
 * Provides the service and the surroundings for the connector's tests. ScriptedService takes the
 * place of the network: Request opens the sealed message, records it as a Call and returns it
 * unfinished. The test then ends the call with an answer or a break, and the executor notices this
 * at its next Update. ConnectorTest enters a World with a manual clock and a folder of its own,
 * and Dispose takes both away again.
 */
using System.Text.Json.Nodes;
using Base;
using MorlenConnector;

namespace Connector.Tests;

/// <summary>A service in the test's hand: holds every request until the test answers it.</summary>
public sealed class ScriptedService : HttpExecutor
{
    /// <summary>
    /// The executor under test is given the same secrets, so that each side can open what the other
    /// has sealed.
    /// </summary>
    public static readonly WireSecrets Secrets = new(new string('5', 64), "abc123", "saltsalt");

    public List<Call> Calls { get; } = [];

    public IEnumerable<Call> Open => Calls.Where(call => !call.Done);

    public HttpResponse Request(string url, byte[] body, IReadOnlyDictionary<string, string> headers)
    {
        var call = new Call(url, Convert.FromHexString(headers["payload-session"]), body);
        Calls.Add(call);
        return call;
    }

    public HttpResponse Get(string url, IReadOnlyDictionary<string, string> headers) => throw new NotSupportedException();

    public sealed class Call(string url, byte[] vector, byte[] body) : HttpResponse
    {
        public string Url => url;

        /// <summary>
        /// Opened as soon as the call is made, so a test can look at the message before it answers.
        /// </summary>
        public JsonObject Message { get; } = Envelope.Open<JsonObject>(Secrets.Key, vector, body);

        public bool Done { get; private set; }

        public bool Error { get; private set; }

        public string? ErrorMessage => null;

        public int Status { get; private set; }

        public byte[] Body { get; private set; } = [];

        public string? GetHeader(string name) => null;

        /// <summary>
        /// Sealed with the vector of this request, which is what the sender has for opening the
        /// reply. Error statuses are sealed the same way.
        /// </summary>
        public void Answer(object reply, int status = 200) => AnswerBytes(Envelope.Seal(Secrets.Key, vector, reply), status);

        /// <summary>
        /// Passes the bytes on unsealed, for tests of replies that can't be read.
        /// </summary>
        public void AnswerBytes(byte[] bytes, int status = 200)
        {
            Body = bytes;
            Status = status;
            Done = true;
        }

        /// <summary>
        /// Status stays 0 and the body empty: a broken connection, not an answer with an error
        /// status.
        /// </summary>
        public void Break() => Done = Error = true;

        public void Dispose()
        {
        }
    }
}

/// <summary>A world with a clock that the test moves and a folder that goes with it.</summary>
public class ConnectorTest : IDisposable
{
    /// <summary>
    /// In C# the field initialisers of a derived class run before this one and its constructor body
    /// after it, so code that needs this world belongs in the constructor.
    /// </summary>
    private readonly World world = new World().Enter();

    public ConnectorTest()
    {
        world.Set<Clock>(Clock);
        // Expected errors aren't printed, but the log still collects them for Errors.
        world.Get<Log>().PrintFrom = LogLevel.Error + 1;
    }

    /// <summary>
    /// A fixed start makes the timestamps in sent messages predictable.
    /// </summary>
    protected ManualClock Clock { get; } = new(DateTime.UnixEpoch.AddMilliseconds(1700000000000));

    protected string Folder { get; } = Directory.CreateTempSubdirectory("connector").FullName;

    /// <summary>
    /// The bytes 0 to 31, the same each time, so a second store over the folder can read what the
    /// first one wrote.
    /// </summary>
    protected static byte[] Key { get; } = [.. Enumerable.Range(0, 32).Select(i => (byte)i)];

    protected IEnumerable<string> Errors => world.Get<Log>().Errors;

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
