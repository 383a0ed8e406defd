namespace MorlenConnector;

/// <summary>What the player is doing; tells others whom they could play with.</summary>
public sealed class ApplicationActivityStatus
{
    public int activityId { get; set; }

    public List<OnlinePresenceBucketUpdate>? presenceBucketUpdates { get; set; }
}

public sealed class OnlinePresenceBucketUpdate
{
    public string? @namespace { get; set; }

    public long referenceValue { get; set; }
}
