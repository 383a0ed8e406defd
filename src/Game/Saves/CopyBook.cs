using System.Text.Json.Nodes;
using BrastelApi.UserState;
using MorlenConnector;

/// <summary>
/// The copies of a document from which the player's other machines may have gone on: the one that the service holds, and those
/// sent since, which may have arrived although no answer was heard. The oldest comes first.
/// </summary>
internal sealed class CopyBook<T> where T : CountedDocument
{
    // The two of the last reading, and the first that was sent since. Requests go one after the other, so those behind it can't
    // have arrived, but for the next where it was refused.
    private const int MostStored = 4;

    private readonly IPersistence files;
    private readonly string fileName;
    private readonly List<string> copies;
    private string name;

    public CopyBook(IPersistence files, string fileName)
    {
        (this.files, this.fileName) = (files, fileName);
        var stored = files.Get<SharedCopies>(fileName) ?? new();
        (name, copies) = (stored.Machine, [.. stored.Copies]);
    }

    /// <summary>
    /// The name by which this machine's writes are counted. Whoever copies the data folder to another one counts on there under
    /// another name.
    /// </summary>
    public string Machine => name + Encryption.sha1(Environment.MachineName + App.Current.DataFolder)[..4];

    public void Sent(string copy)
    {
        copies.Add(copy);
        if (copies.Count <= MostStored)
        {
            Store();
        }
    }

    /// <summary>The service has said so. Whatever was sent before no longer matters.</summary>
    public void Arrived(string copy)
    {
        copies.RemoveRange(0, Math.Max(0, copies.LastIndexOf(copy)));
        Store();
    }

    /// <summary>The last copy that both have gone on from, if it is known.</summary>
    public T? LastInBoth(T ours, T theirs) => Enumerable.Reverse(copies)
        .Select(copy => DocumentJson.Read<T>(WireJson.Read<JsonObject>(copy)!))
        .FirstOrDefault(copy => ours.Holds(copy) && theirs.Holds(copy));

    /// <summary>
    /// The service's copy is about to go into ours. What was sent and isn't in it will never arrive; but until ours is written, the
    /// last copy in both is still needed.
    /// </summary>
    public void Read(T theirs, T? lastInBoth)
    {
        copies.Clear();
        copies.AddRange(new[] { lastInBoth, theirs }.OfType<T>().Select(copy => WireJson.Write(DocumentJson.Write(copy))));
        Store();
    }

    public void Forget()
    {
        files.Remove(fileName);
        copies.Clear();
        name = new SharedCopies().Machine;
    }

    private void Store() => files.Put(fileName, new SharedCopies { Machine = name, Copies = [.. copies.Take(MostStored)] });
}

/// <summary>What is stored of a <see cref="CopyBook{T}"/>.</summary>
public sealed class SharedCopies
{
    public string Machine { get; init; } = $"{Guid.NewGuid():N}"[..8];

    public List<string> Copies { get; init; } = [];
}
