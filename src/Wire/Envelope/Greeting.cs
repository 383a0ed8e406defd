namespace MorlenConnector;

/// <summary>Tells the service from other programs that answer at an address: only who knows the key can answer in it.</summary>
public static class Greeting
{
    private const string Root = "/api/";

    /// <param name="url">Any of the service's addresses.</param>
    public static async Task<bool> IsReturned(HttpClient http, Uri url, byte[] key, CancellationToken cancellation = default) =>
        await Send(http, url, key, cancellation) != null;

    /// <summary>What the service says of itself. Null from anybody else.</summary>
    public static async Task<ServerError.ServerErrorResponse?> Send(
        HttpClient http, Uri url, byte[] key, CancellationToken cancellation = default)
    {
        // Nobody has signed it, so the service does nothing but refuse it.
        var request = new RequestIdentify();
        var vector = Encryption.SecuredRandom(Envelope.VectorLength);
        var root = url.AbsoluteUri[..(url.AbsoluteUri.IndexOf(Root, StringComparison.Ordinal) + Root.Length)];
        using var question = new HttpRequestMessage(HttpMethod.Post, root + request.GetAttribute().uri)
        {
            Content = new ByteArrayContent(Envelope.Seal(key, vector, request)),
            Headers = { { Envelope.VectorHeader, Convert.ToHexString(vector) } },
        };
        using var answer = await http.SendAsync(question, cancellation);
        RequirePresence(answer);
        try
        {
            var body = await answer.Content.ReadAsByteArrayAsync(cancellation);
            return Envelope.Open<ServerError.ServerErrorResponse>(key, vector, body) is { message: not null } refusal ? refusal : null;
        }
        catch (BadEnvelopeException)
        {
            return null;
        }
    }

    /// <summary>
    /// Fails on what a proxy says of a service that is away, and on a service that asks for patience: no word on the request.
    /// </summary>
    public static void RequirePresence(HttpResponseMessage answer)
    {
        if ((int)answer.StatusCode is 408 or 429 or (>= 502 and <= 504))
        {
            throw new HttpRequestException($"The service is out of reach ({(int)answer.StatusCode}).");
        }
    }
}
