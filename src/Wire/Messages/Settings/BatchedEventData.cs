/*
 * Describes one event of a RequestRegisterBatchedCustomEvent, stamped when it is constructed
 * rather than when the batch is sent.
 */
namespace MorlenConnector;

public sealed class BatchedEventData
{
    public BatchedEventData()
    {
    }

    public BatchedEventData(string name, IEnumerable<KeyValue> tracks)
    {
        this.name = name;
        // Copies the sequence, so later changes to the caller's collection do not reach the event.
        this.tracks = [.. tracks];
        clientTimestamp = Utils.GetLocalEpochTimestamp();
    }

    public string? name { get; set; }

    public string? value { get; set; }

    /// <summary>The wall clock of the device, in milliseconds.</summary>
    public long clientTimestamp { get; set; }

    public List<KeyValue>? tracks { get; set; }
}
