namespace Backend;

/// <summary>What a player brings along to a duel.</summary>
public sealed record QvPlayer
{
    public string? TileBack { get; set; }
}

/// <summary>What a player notes in a duel when it is over.</summary>
public static class EndState
{
    public const string HasCollectedRewards = "HasCollectedRewards";

    public static bool SaysCollected(IReadOnlyDictionary<string, string> state) =>
        state.GetValueOrDefault(HasCollectedRewards) == "1";
}
