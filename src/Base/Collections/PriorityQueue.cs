namespace Global;

/// <summary>Hands out the most important item first; among equals the one that waited longest.</summary>
public sealed class PriorityQueue<T>
{
    // Ascending, and the newest first among equals: the next item out is always the last.
    private readonly List<(int Priority, T Item)> sorted = [];

    public int Count => sorted.Count;

    /// <summary>All items, the next one out last.</summary>
    public IReadOnlyList<T> Values => [.. sorted.Select(entry => entry.Item)];

    public void Enqueue(T item, int priority)
    {
        var place = sorted.FindIndex(entry => entry.Priority >= priority);
        sorted.Insert(place < 0 ? sorted.Count : place, (priority, item));
    }

    /// <summary>Takes the next item out, or returns the default value when there is none.</summary>
    public T? Dequeue()
    {
        var next = Peek();
        if (sorted.Count > 0)
        {
            sorted.RemoveAt(sorted.Count - 1);
        }

        return next;
    }

    public T? Peek() => sorted.Count > 0 ? sorted[^1].Item : default;

    public void RemoveAll(Predicate<T> match) => sorted.RemoveAll(entry => match(entry.Item));

    public void Clear() => sorted.Clear();
}
