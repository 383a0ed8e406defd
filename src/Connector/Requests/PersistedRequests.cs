namespace MorlenConnector;

/// <summary>A player's requests that must reach the service even if the program ends first.</summary>
public sealed class PersistedRequests
{
    public List<RawRequest> Requests { get; set; } = [];

    internal static PersistedRequests Load(IPersistence store, long userId) =>
        store.Get(Key(userId), new PersistedRequests()) ?? new PersistedRequests();

    internal void Save(IPersistence store, long userId) => store.Put(Key(userId), this);

    private static string Key(long userId) => $"persisted_requests2_{userId}";
}
