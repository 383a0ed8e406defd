/// <summary>Where the player stands in the leaderboard that everybody shares.</summary>
public sealed class GlobalLeaderboardUserState
{
    /// <summary>The event that all of this belongs to.</summary>
    public string LastSeenHappeningId { get; set; } = "";

    public DictionaryCode DictionaryCode { get; set; } = DictionaryCode.en;

    public string LastJoinedLocaleLeaderboardID { get; set; } = "";

    public string LastJoinedGlobalLeaderboardID { get; set; } = "";

    public int IntroPopupsSeen { get; set; }

    public bool JoinedLeaderboard { get; set; }

    public bool EndedPopupSeen { get; set; }

    public int LastKnownGlobalLeaderboardPlacement { get; set; }

    public int LastKnownLocaleLeaderboardPlacement { get; set; }

    /// <summary>Scored in the next event, while this one's prize keeps the player from entering it.</summary>
    public int WaitingPoints { get; set; }

    public string WaitingHappeningId { get; set; } = "";
}
