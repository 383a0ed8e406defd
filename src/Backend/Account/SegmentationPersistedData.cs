/*
 * Stores the player's tags under "segmentation" and tells whether one is among them, whole or by
 * its ending. The persisted class hands each call to SegmentationTagData, and with nothing stored
 * no tag is found.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The tags by which the service sorts its players.</summary>
public sealed class SegmentationPersistedData(IPersistence files) : PersistedData<SegmentationTagData>(files, "segmentation")
{
    public void Set(IEnumerable<string> tags) => UpdateData(data => data.Set(tags));

    public bool ContainsTag(string tag) => GetOrCreateNew().Contains(tag);

    public bool AnyTagEndsWith(string tagEnd) => GetOrCreateNew().AnyTagEndsWith(tagEnd);
}

public sealed class SegmentationTagData
{
    [JsonPropertyName("_tags"), JsonInclude]
    private List<string> Tags { get; set; } = [];

    public bool Contains(string tag) => Tags.Contains(tag);

    /// <summary>
    /// Case counts: "group_b" ends with "_b" but not with "_B".
    /// </summary>
    public bool AnyTagEndsWith(string tagEnd) => Tags.Any(tag => tag.EndsWith(tagEnd, StringComparison.Ordinal));

    /// <summary>
    /// Replaces all earlier tags with a copy, so later changes to the caller's list don't reach it.
    /// </summary>
    public void Set(IEnumerable<string> tags) => Tags = [.. tags];
}
