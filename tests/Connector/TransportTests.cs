/*
 * Checks how EngineRequestHttpExecutor turns network trouble into an HttpResponse, and how
 * ServiceCheck names what it finds at an address. Handlers stand in for the network: FakeNetwork
 * echoes or refuses, Program answers with or without the service's key, and Failing throws what it
 * is given. Pauses are passed in as a function, so no test really waits for them. Finish turns the
 * polled Done flag of a response into something to await.
 */
using System.Net;
using System.Net.Sockets;
using MorlenConnector;

namespace Connector.Tests;

public class TransportTests : ConnectorTest
{
    private readonly List<double> pauses = [];

    [Fact]
    public async Task Pauses_grow_with_the_outage_and_end_with_it()
    {
        var network = new FakeNetwork();
        // The pause moves the clock by its own length, because the next one depends on how long
        // the outage has lasted by then.
        var transport = new EngineRequestHttpExecutor(network, pause =>
        {
            pauses.Add(pause.TotalSeconds);
            Clock.Advance(pause.TotalSeconds);
            return Task.CompletedTask;
        });

        // With no Status the network throws, and each request ends as an error with status 0.
        for (var i = 0; i < 7; i++)
        {
            var failed = await Finish(transport.Request("http://service/api/x", [1], Headers));
            Assert.Equal((true, 0), (failed.Error, failed.Status));
        }

        // Even a 404 is an answer: it comes through with its body and ends the outage.
        network.Status = HttpStatusCode.NotFound;
        var answered = await Finish(transport.Request("http://service/api/x", [1, 2, 3], Headers));
        Assert.Equal((false, 404), (answered.Error, answered.Status));
        Assert.Equal([1, 2, 3], answered.Body);

        network.Status = null;
        await Finish(transport.Request("http://service/api/x", [1], Headers));
        // Each pause equals the time lost so far, held between 0.25 and 5 seconds: 0.25 after 0
        // and after 0.25, then 0.5, 1, 2 and 4, and 5 after 8. The answer adds no pause, and the
        // failure behind it starts at 0.25 again.
        Assert.Equal([0.25, 0.25, 0.5, 1, 2, 4, 5, 0.25], pauses);
    }

    [Theory]
    [InlineData(429, true)]
    [InlineData(502, true)]
    [InlineData(503, true)]
    [InlineData(504, true)]
    [InlineData(500, false)]
    public async Task What_a_proxy_says_of_an_absent_service_is_a_lost_connection(int status, bool isLost)
    {
        // These codes reach the caller as a lost connection, except 500, which passes as the
        // service's own answer.
        var transport = new EngineRequestHttpExecutor(new FakeNetwork { Status = (HttpStatusCode)status }, _ => Task.CompletedTask);
        Assert.Equal(isLost, (await Finish(transport.Request("http://service/api/x", [1], Headers))).Error);
    }

    [Theory]
    [InlineData(true, 404)]
    [InlineData(false, 0)]
    public async Task Only_the_service_has_the_last_word(bool knowsTheKey, int status)
    {
        // Program answers 404 to /api/x whether or not it knows the key. Only on other paths does
        // the real service prove itself with a sealed body, so the executor has to ask there
        // before it passes the 404 on.
        var transport = new EngineRequestHttpExecutor(new Program(knowsTheKey), _ => Task.CompletedTask, ScriptedService.Secrets);
        // Program reads this header from each request and throws if it is missing.
        var sealedOnes = new Dictionary<string, string> { [Envelope.VectorHeader] = new('0', 32) };
        for (var i = 0; i < 2; i++)
        {
            var answer = await Finish(transport.Request("http://service/api/x", [1], sealedOnes));
            Assert.Equal((!knowsTheKey, status), (answer.Error, answer.Status));
        }

        // Two requests were refused, yet the log gets one line, not one for each.
        Assert.Equal(knowsTheKey ? 0 : 1, Errors.Count());
    }

    [Theory]
    [InlineData("http://127.0.0.1:9/api/", ServiceAnswer.NothingRuns)]
    [InlineData("http://nowhere.invalid/api/", ServiceAnswer.NoSuchAddress)]
    public async Task What_is_wrong_with_an_address_has_a_name(string address, ServiceAnswer expected) =>
        Assert.Equal(expected, await new ServiceCheck(ScriptedService.Secrets).Look(address));

    [Fact]
    public async Task A_router_that_hangs_up_is_no_service()
    {
        // Port 0 lets the system choose a free one, which LocalEndpoint then tells.
        using var router = new TcpListener(IPAddress.Loopback, 0);
        router.Start();
        // Not awaited yet: the look can only end after the socket below has been accepted and shut
        // down, which happens before any TLS handshake is answered.
        var look = new ServiceCheck(ScriptedService.Secrets).Look($"https://{router.LocalEndpoint}/api/");
        using (var call = await router.AcceptSocketAsync())
        {
            call.Shutdown(SocketShutdown.Both);
        }

        Assert.Equal(ServiceAnswer.NothingRuns, await look);
    }

    [Fact]
    public async Task Who_answers_is_the_service_only_if_it_knows_the_secrets()
    {
        Assert.Equal(ServiceAnswer.Right, await Look(new Program(isService: true)));
        Assert.Equal(ServiceAnswer.WrongSecrets, await Look(new Program(isService: false)));
        // A failed secure connection counts as wrong secrets, not as silence: somebody is there,
        // but not the one expected.
        Assert.Equal(ServiceAnswer.WrongSecrets, await Look(new Failing(new HttpRequestException(HttpRequestError.SecureConnectionError))));
        Assert.Equal(ServiceAnswer.Silence, await Look(new FakeNetwork { Status = HttpStatusCode.BadGateway }));
        Assert.Equal(ServiceAnswer.Silence, await Look(new Failing(new TaskCanceledException())));

        static Task<ServiceAnswer> Look(HttpMessageHandler handler) =>
            new ServiceCheck(ScriptedService.Secrets, handler).Look("http://service/api/");
    }

    /// <summary>
    /// Has no vector header, which FakeNetwork does not need but Program does.
    /// </summary>
    private static readonly Dictionary<string, string> Headers = new() { ["Content-Type"] = "application/json", ["User-Agent"] = "Linux/Game/1.0" };

    private static async Task<HttpResponse> Finish(HttpResponse response)
    {
        // Yields between looks, so that the request can go on. There is no time limit: a response
        // that is never Done hangs the test.
        while (!response.Done)
        {
            await Task.Yield();
        }

        return response;
    }

    /// <summary>Finds nothing. The service refuses at least what it knows.</summary>
    private sealed class Program(bool isService) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // The body is sealed with the vector the caller sent, so an answer can only be opened
            // by the one who asked with it.
            var vector = Envelope.ReadVector(request.Headers.GetValues(Envelope.VectorHeader).Single());
            return Task.FromResult(isService && request.RequestUri!.AbsolutePath != "/api/x"
                ? new(HttpStatusCode.InternalServerError) { Content = new ByteArrayContent(Envelope.Seal(ScriptedService.Secrets.Key, vector, new { message = "no" })) }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
        }
    }

    private sealed class Failing(Exception failure) : HttpMessageHandler
    {
        /// <summary>
        /// Throws straight from the call instead of returning a failed task.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) => throw failure;
    }

    /// <summary>Echoes bodies, or is down.</summary>
    private sealed class FakeNetwork : HttpMessageHandler
    {
        public HttpStatusCode? Status { get; set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Status is { } status
                ? new HttpResponseMessage(status) { Content = new ByteArrayContent(await request.Content!.ReadAsByteArrayAsync(cancellationToken)) }
                : throw new HttpRequestException("refused");
    }
}
