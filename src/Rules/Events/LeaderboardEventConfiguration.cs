/*
 * Adds ranking to a standard event. The Leaderboard object isn't serialized: preparing for use
 * reads the number of places from it, and preparing for export copies its table and size into the
 * properties that are written.
 */
using System.Text.Json.Serialization;

namespace Global;

/// <summary>Matches whose scores compete for places.</summary>
public sealed class LeaderboardEventConfiguration : StandardEventConfiguration
{
    public LeaderBoardTypes LeaderboardType { get; set; } = LeaderBoardTypes.BestScore;

    [JsonIgnore]
    public PelvaneLeaderboard? Leaderboard { get; set; }

    public List<LeaderboardBucket>? LeaderboardConfigs { get; set; }

    public int MaxPeopleInLeaderboard { get; set; }

    public override void SetUpForUseInGame()
    {
        base.SetUpForUseInGame();
        // Only an unset size is derived, and only from a table with at least one band: a last band
        // of places 11 to 50 gives 50.
        if (Leaderboard is { MaxPeople: 0, LeaderboardConfigs: [.., var last] })
        {
            MaxPeopleInLeaderboard = Leaderboard.MaxPeople = last.PayoutWorstPosition;
        }
    }

    public override void SetUpForExport()
    {
        base.SetUpForExport();
        if (Leaderboard != null)
        {
            (LeaderboardConfigs, MaxPeopleInLeaderboard) = (Leaderboard.LeaderboardConfigs, Leaderboard.MaxPeople);
        }

        LeaderboardConfigs = LeaderboardConfigs is [] ? null : LeaderboardConfigs;
    }
}
