using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// Events that still have to be sent. They lie in pages, each as long as a request, and only the last one is written
/// again: so writing takes no longer after an hour without the service than after a minute.
/// </summary>
internal sealed class EventPages(IPersistence store)
{
    public const int Length = 50;

    private const string Key = "batched_events_list";
    private const int MostKept = 20;

    private readonly List<string> keys =
        [.. store.Keys().Where(key => key.StartsWith(Key, StringComparison.Ordinal)).Order(StringComparer.Ordinal)];

    public bool IsEmpty => keys.Count == 0;

    public List<BatchedEventData> First => Read(keys[0]);

    public void Add(BatchedEventData happened)
    {
        if (IsEmpty || Read(keys[^1]).Count >= Length)
        {
            Save();
            keys.Add(NextKey());
        }

        var last = Read(keys[^1]);
        last.Add(happened);
        store.Put(keys[^1], last, memoryOnly: true);
        if (keys.Count > MostKept)
        {
            RemoveFirst();
        }
    }

    /// <summary>Until then, the newest events are in memory only.</summary>
    public void Save()
    {
        if (!IsEmpty)
        {
            store.Put(keys[^1], Read(keys[^1]));
        }
    }

    public void RemoveFirst()
    {
        store.Remove(keys[0]);
        keys.RemoveAt(0);
    }

    private List<BatchedEventData> Read(string key) => store.Get<List<BatchedEventData>>(key) ?? [];

    /// <summary>They sort as they were made.</summary>
    private string NextKey() =>
        IsEmpty ? Key : $"{Key}_{(int.TryParse(keys[^1].Split('_')[^1], out var number) ? number + 1 : 1):D9}";
}
