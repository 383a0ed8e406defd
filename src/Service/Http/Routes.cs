using MorlenConnector;

namespace Service.Http;

/// <summary>What answers a kind of request.</summary>
public sealed record Route(Type RequestType, bool NeedsLogin, Func<Request, Caller, Task<object>> Answer);

/// <summary>The table of all requests that this service answers. Path and need for a login stand at the request itself.</summary>
public sealed class Routes
{
    private readonly Dictionary<string, Route> routes = new(StringComparer.Ordinal);

    public Route? Find(string path) => routes.GetValueOrDefault(path);

    public void Add<TRequest, TReply>(Func<TRequest, Caller, TReply> answer)
        where TRequest : Request<TReply>
        where TReply : class, new() =>
        Add<TRequest, TReply>((request, caller) => Task.FromResult(answer(request, caller)));

    public void Add<TRequest, TReply>(Func<TRequest, Caller, Task<TReply>> answer)
        where TRequest : Request<TReply>
        where TReply : class, new()
    {
        var api = APIAttribute.GetAttributeFromRequestType(typeof(TRequest));
        routes.Add(api.uri, new Route(
            typeof(TRequest), api.requiresLogin, async (request, caller) => await answer((TRequest)request, caller)));
    }
}
