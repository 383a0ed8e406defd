namespace Global;

/// <summary>Matches whose scores compete for places.</summary>
public sealed class LeaderboardEventConfiguration : StandardEventConfiguration
{
    public LeaderBoardTypes LeaderboardType { get; set; } = LeaderBoardTypes.BestScore;

    public List<LeaderboardBucket>? LeaderboardConfigs { get; set; }

    public int MaxPeopleInLeaderboard { get; set; }
}
