using MorlenConnector;

namespace Service.Http;

/// <summary>What answers a kind of request, and what such a request may cost.</summary>
public sealed record Route(Type RequestType, bool NeedsLogin, Func<Request, Caller, Task<object>> Answer)
{
    public int LongestText { get; private set; } = Limits.RequestText;

    /// <summary>As it travels. What can't be packed grows by a little.</summary>
    public int LongestBody => Math.Min(LongestText + Limits.Kilobyte, Envelope.MaxBodyLength);

    public int Cost { get; private set; } = 1;

    /// <summary>Whether it brings what others have written. Its turns and costs are apart, so that nobody else can hold up a player's own requests.</summary>
    public bool IsApart { get; private set; }

    /// <summary>Allows so many bytes of unpacked text.</summary>
    public Route Takes(int bytes)
    {
        LongestText = bytes;
        return this;
    }

    /// <summary>Counts as so many plain requests. What it changes in the store is counted anyway.</summary>
    public Route Costs(int requests)
    {
        Cost = requests;
        return this;
    }

    public Route Apart()
    {
        IsApart = true;
        return this;
    }
}

/// <summary>The table of all requests that this service answers. Path and need for a login stand at the request itself.</summary>
public sealed class Routes
{
    private readonly Dictionary<string, Route> routes = new(StringComparer.Ordinal);

    public Route? Find(string path) => routes.GetValueOrDefault(path);

    public Route Add<TRequest, TReply>(Func<TRequest, Caller, TReply> answer)
        where TRequest : Request<TReply>
        where TReply : class, new() =>
        Add<TRequest, TReply>((request, caller) => Task.FromResult(answer(request, caller)));

    public Route Add<TRequest, TReply>(Func<TRequest, Caller, Task<TReply>> answer)
        where TRequest : Request<TReply>
        where TReply : class, new()
    {
        var api = APIAttribute.GetAttributeFromRequestType(typeof(TRequest));
        var route = new Route(typeof(TRequest), api.requiresLogin, async (request, caller) => await answer((TRequest)request, caller));
        routes.Add(api.uri, route);
        return route;
    }
}
