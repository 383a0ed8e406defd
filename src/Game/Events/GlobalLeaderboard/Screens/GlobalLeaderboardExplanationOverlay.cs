using BrastelApi.Happenings;

/// <summary>How the leaderboard of everybody works.</summary>
public sealed class GlobalLeaderboardExplanationOverlay : EventExplanation
{
    protected override EventMethodsBase Event => GlobalLeaderboardEventMethods.Get();

    /// <summary>Null where the happening's content names no such page.</summary>
    public static GlobalLeaderboardExplanationOverlay? Open(HappeningData happening) =>
        Open<GlobalLeaderboardExplanationOverlay>(GlobalLeaderboardEventMethods.Get().LoadExplanationOverlayPrefab(happening));
}
