namespace MorlenConnector;

/// <summary>Posts bytes and lets the caller look in on the answer.</summary>
public interface HttpExecutor
{
    HttpResponse Request(string url, byte[] body, IReadOnlyDictionary<string, string> headers);
}

/// <summary>A transfer under way, and its answer once it is done.</summary>
public interface HttpResponse : IDisposable
{
    bool Done { get; }

    /// <summary>No answer came at all; an answer with an error status is none of these.</summary>
    bool Error { get; }

    string? ErrorMessage { get; }

    int Status { get; }

    byte[] Body { get; }
}

public static class HttpExecutorFactory
{
    public static HttpExecutor Create() => new EngineRequestHttpExecutor();
}
