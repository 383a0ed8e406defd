/*
 * Answers requests without any network: both methods ignore their arguments and hand out the same
 * response instance, so a change to its properties shows in whatever was handed out before.
 */
namespace MorlenConnector;

/// <summary>Answers everything with one prepared response.</summary>
public sealed class MockHttpExecutor(MockHttpResponse mockHttpResponse) : HttpExecutor
{
    public HttpResponse Request(string url, byte[] body, IReadOnlyDictionary<string, string> headers) => mockHttpResponse;

    public HttpResponse Get(string url, IReadOnlyDictionary<string, string> headers) => mockHttpResponse;
}

public sealed class MockHttpResponse : HttpResponse
{
    public bool Done { get; set; }

    public bool Error { get; set; }

    public string? ErrorMessage { get; set; }

    public int Status { get; set; }

    public byte[] Body { get; set; } = [];

    public string? GetHeader(string name) => null;

    /// <summary>
    /// Nothing is released, so the shared response can be handed out again after a caller disposed
    /// it.
    /// </summary>
    public void Dispose()
    {
    }
}
