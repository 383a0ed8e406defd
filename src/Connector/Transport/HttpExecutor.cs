namespace MorlenConnector;

/// <summary>Starts transfers and lets the caller look in on the answer.</summary>
public interface HttpExecutor
{
    /// <summary>Posts the bytes.</summary>
    HttpResponse Request(string url, byte[] body, IReadOnlyDictionary<string, string> headers);

    HttpResponse Get(string url, IReadOnlyDictionary<string, string> headers);
}

/// <summary>A transfer under way, and its answer once it is done.</summary>
public interface HttpResponse : IDisposable
{
    bool Done { get; }

    /// <summary>No answer of the service came; one with an error status is none of these.</summary>
    bool Error { get; }

    string? ErrorMessage { get; }

    int Status { get; }

    byte[] Body { get; }

    string? GetHeader(string name);
}

public static class HttpExecutorFactory
{
    /// <param name="secrets">Of the only service to trust.</param>
    public static HttpExecutor Create(WireSecrets secrets) => new EngineRequestHttpExecutor(secrets: secrets);
}
