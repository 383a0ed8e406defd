using BrastelApi.Happenings;

/// <summary>Matches whose points compete for places: the best one in a highscore, all together in a totaliser.</summary>
[Awaits(Feature.Rooms, "rooms: submit the score, reward state, claim")]
public sealed class LeaderboardMatchEventMethods() : MatchEventMethods(typeof(LeaderboardEventConfiguration), "highscore", "totaliser")
{
    public static LeaderboardMatchEventMethods Get() => World.Current.Get<LeaderboardMatchEventMethods>();

    public bool HasUserState(QvPrivateUserStateData data, HappeningData happening) => data.LeaderboardEventUserStates.ContainsKey(happening.Id!);

    /// <summary>The player's progress, made when it is missing.</summary>
    public LeaderboardEventUserState GetCreateLeaderboardEventUserState(HappeningData happening, bool writeMissingToServer) =>
        GetOrCreate(Data.LeaderboardEventUserStates, happening.Id!, happening, writeMissingToServer);

    /// <summary>Fixes the language of the player's room; only the first call counts.</summary>
    public void RegisterMatchEventDictionaryCode(HappeningData happening, string dictionaryCode, bool writeToServer)
    {
        var progress = GetCreateLeaderboardEventUserState(happening, writeMissingToServer: false);
        if (progress.JoinedDictionaryCode == null)
        {
            progress.JoinedDictionaryCode = dictionaryCode;
            if (writeToServer)
            {
                UserStateUtil.WriteDataToDiskAndServer(Data);
            }
        }
    }

    /// <param name="scoreSubmissionComplete">Called whatever comes of it.</param>
    public void SubmitScoreToLeaderboardEvent(HappeningData happening, int newScore, Action? scoreSubmissionComplete) =>
        scoreSubmissionComplete?.Invoke();

    public override void DeleteExpiredData(IReadOnlyCollection<string> currentIDs) => DeleteExpired(Data.LeaderboardEventUserStates, currentIDs);
}
