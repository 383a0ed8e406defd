/*
 * Runs each request as a task on the thread pool and hands back at once a response that the caller
 * polls. Send does the transfer, checks that the answer comes from the holder of the key, and
 * turns every exception it catches into a reply with a failure text. All transfers of one executor
 * share the client and the start of the current outage, so the pause after a failure depends on
 * the others too.
 */
using System.Net.Http.Headers;
using System.Security.Authentication;
using Base;

namespace MorlenConnector;

/// <summary>
/// Sends requests over the network. A failed transfer is reported only after a pause that grows with the outage,
/// since those who asked try again at once.
/// </summary>
public sealed class EngineRequestHttpExecutor(
    HttpMessageHandler? handler = null, Func<TimeSpan, Task>? wait = null, WireSecrets? secrets = null) : HttpExecutor
{
    private static readonly TimeSpan ShortestPause = TimeSpan.FromSeconds(0.25);
    private static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(5);

    private readonly HttpClient client = new(handler ?? ServiceDoor.Make(secrets?.Fingerprint)) { Timeout = TimeSpan.FromSeconds(30) };
    private readonly Func<TimeSpan, Task> wait = wait ?? Task.Delay;
    private readonly Lock outage = new();
    /// <summary>
    /// Time of the first failure since the last good answer, or null while there is no outage.
    /// Guarded by the lock, as transfers end on several threads.
    /// </summary>
    private double? outageSince;
    private int strangersMet;

    public HttpResponse Request(string url, byte[] body, IReadOnlyDictionary<string, string> headers) =>
        Start(new HttpRequestMessage(HttpMethod.Post, url) { Content = new ByteArrayContent(body) }, headers);

    public HttpResponse Get(string url, IReadOnlyDictionary<string, string> headers) =>
        Start(new HttpRequestMessage(HttpMethod.Get, url), headers);

    private EngineRequestHttpResponse Start(HttpRequestMessage message, IReadOnlyDictionary<string, string> headers)
    {
        foreach (var (name, value) in headers)
        {
            // HttpClient keeps the content type with the content and doesn't take it among the
            // headers of the request.
            if (name == "Content-Type" && message.Content != null)
            {
                message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(value);
            }
            else
            {
                message.Headers.TryAddWithoutValidation(name, value);
            }
        }

        var cancellation = new CancellationTokenSource();
        // The token goes to Send alone and not to Task.Run, so that cancelling ends in Send's
        // catch block and still yields a reply.
        return new EngineRequestHttpResponse(Task.Run(() => Send(message, cancellation.Token)), cancellation);
    }

    private async Task<HttpReply> Send(HttpRequestMessage message, CancellationToken cancellation)
    {
        try
        {
            using (message)
            {
                using var answer = await client.SendAsync(message, cancellation);
                Greeting.RequirePresence(answer);
                var body = await answer.Content.ReadAsByteArrayAsync(cancellation);
                if (!await IsFromTheService(message, body, cancellation))
                {
                    // The inner exception matters: a refused certificate arrives with the same
                    // kind, so the catch block below reports both alike.
                    throw new HttpRequestException("Another program has answered.", new AuthenticationException());
                }

                // Comes after the check, so that an answer from a stranger doesn't end the outage.
                // One with an error status such as 500 does.
                EndOutage();
                return new HttpReply((int)answer.StatusCode, body, answer.Headers, null);
            }
        }
        catch (Exception error)
        {
            // Counts across threads and logs only the first stranger, since retries would repeat
            // the message.
            if (error.InnerException is AuthenticationException && Interlocked.Increment(ref strangersMet) == 1)
            {
                Log.Error($"[Service] {message.RequestUri!.Authority} isn't the service that the secrets file belongs to. "
                    + "Ask its host for the right address and file.");
            }

            // The task isn't complete during this pause, so Done stays false and the caller can't
            // try again too early.
            await wait(NextPause());
            return new HttpReply(0, [], null, error.Message);
        }
    }

    /// <summary>
    /// Another program may have taken the service's port. Most answers can only be the service's; those that are empty or
    /// can't be read are its last word as well, if it still knows the key.
    /// </summary>
    private async Task<bool> IsFromTheService(HttpRequestMessage question, byte[] body, CancellationToken cancellation)
    {
        // Without secrets, or without a vector in the question, there is nothing to test the
        // answer with, and it is accepted as it is.
        if (secrets == null || !question.Headers.TryGetValues(Envelope.VectorHeader, out var vector))
        {
            return true;
        }

        try
        {
            // The unpacked content is dropped; what counts is whether the key and the question's
            // vector open the body.
            Envelope.Unpack(secrets.Key, Envelope.ReadVector(vector.Single()), body);
            return true;
        }
        catch (BadEnvelopeException)
        {
            return await Greeting.IsReturned(client, question.RequestUri!, secrets.Key, cancellation);
        }
    }

    private void EndOutage()
    {
        lock (outage)
        {
            outageSince = null;
        }
    }

    /// <summary>As long as the outage has lasted so far, which doubles it each time.</summary>
    private TimeSpan NextPause()
    {
        lock (outage)
        {
            var now = Clock.Current.RealTime;
            // If each retry fails at once, failures come at 0, 0.25, 0.5, 1, 2, 4 and 8 seconds,
            // and the pauses are 0.25, 0.25, 0.5, 1, 2, 4 and 5.
            outageSince ??= now;
            var lasted = TimeSpan.FromSeconds(now - outageSince.Value);
            return lasted < ShortestPause ? ShortestPause : lasted > LongestPause ? LongestPause : lasted;
        }
    }
}

internal sealed record HttpReply(int Status, byte[] Body, HttpResponseHeaders? Headers, string? Failure);

internal sealed class EngineRequestHttpResponse(Task<HttpReply> transfer, CancellationTokenSource cancellation) : HttpResponse
{
    public bool Done => transfer.IsCompleted;

    public bool Error => Reply?.Failure != null;

    public string? ErrorMessage => Reply?.Failure;

    public int Status => Reply?.Status ?? 0;

    public byte[] Body => Reply?.Body ?? [];

    /// <summary>
    /// Null until the transfer is done, so reading a property never blocks. Until then Error is
    /// false, Status 0 and Body empty, which is why Done has to be asked first.
    /// </summary>
    private HttpReply? Reply => transfer.IsCompletedSuccessfully ? transfer.Result : null;

    public string? GetHeader(string name) =>
        Reply?.Headers is { } headers && headers.TryGetValues(name, out var values) ? string.Join(", ", values) : null;

    public void Dispose() => cancellation.Cancel();
}
