namespace MorlenConnector;

/// <summary>What must reach the service even if the program ends first. Each player has one on this machine.</summary>
internal sealed class Outbox(IPersistence? store, Login login)
{
    // The player is known before the login, so what is done without a connection isn't lost either.
    private string Key => $"persisted_requests2_{login.UserId}";

    /// <summary>In the order in which they were put in.</summary>
    public IReadOnlyList<RawRequest> Requests => Load().Requests;

    public void Add(RawRequest request) => Change(requests => requests.Add(request));

    public void Remove(RawRequest request) => Change(requests => requests.Remove(request));

    private PersistedRequests Load() => store?.Get<PersistedRequests>(Key) ?? new PersistedRequests();

    private void Change(Action<List<RawRequest>> change)
    {
        if (store != null && login.UserId != 0)
        {
            var kept = Load();
            change(kept.Requests);
            store.Put(Key, kept);
        }
    }
}

/// <summary>The outbox as it is stored.</summary>
public sealed class PersistedRequests
{
    public List<RawRequest> Requests { get; set; } = [];
}
