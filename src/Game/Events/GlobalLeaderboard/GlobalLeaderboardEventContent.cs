/// <summary>The period of a leaderboard of everybody, and what its places pay.</summary>
public sealed class GlobalLeaderboardEventContent
{
    public string? PublicNameKey { get; set; }

    public string? PublicDescriptionKey { get; set; }

    /// <summary>How often the intro may open by itself.</summary>
    public int IntroPopsLimit { get; set; }

    /// <summary>The happening must begin and end with this period of the calendar.</summary>
    public GlobalLeaderboardHandler.AggregationPeriod AggregationPeriod { get; set; }

    public int TopEntriesLimit { get; set; }

    public int AboveEntriesLimit { get; set; }

    public int BelowEntriesLimit { get; set; }

    public List<LeaderboardBucket> GlobalLeaderboardBuckets { get; set => field = value ?? []; } = [];

    public List<LeaderboardBucket> LocaleLeaderboardBuckets { get; set => field = value ?? []; } = [];

    /// <summary>Like the other paths, a template below "GlobalLeaderboards/".</summary>
    public string? HomeBadgeFilePath { get; set; }

    public string? ExplanationPopupFilePath { get; set; }

    public string? IntroPopupFilePath { get; set; }

    public string? EndedPopupFilePath { get; set; }

    public List<LeaderboardBucket> GetBucketsForSize(GlobalLeaderboardHandler.Size size) =>
        size == GlobalLeaderboardHandler.Size.Global ? GlobalLeaderboardBuckets : LocaleLeaderboardBuckets;
}
