/*
 * Gives the support code a narrow view of the player's tags and forwards each call to the stored
 * data. Without such data it works on a store in memory, so callers need no special case.
 */
using BrastelApi;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>The groups into which the service has put the player.</summary>
public interface ISegmentationPersistedDataAdapter
{
    bool ContainsTag(string tag);

    bool AnyTagEndsWith(string text);

    void Set(IEnumerable<string> tags);
}

/// <param name="data">Without it, none.</param>
public sealed class SegmentationPersistedDataAdapter(SegmentationPersistedData? data = null) : ISegmentationPersistedDataAdapter
{
    private readonly SegmentationPersistedData groups = data ?? new(new MemoryPersistence());

    public bool ContainsTag(string tag) => groups.ContainsTag(tag);

    public bool AnyTagEndsWith(string text) => groups.AnyTagEndsWith(text);

    public void Set(IEnumerable<string> tags) => groups.Set(tags);
}
