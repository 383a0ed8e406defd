using BrastelApi.Happenings;

/// <summary>Matches whose points compete for places.</summary>
[Awaits(Feature.Events, "calls back as done and submits nothing")]
public sealed class LeaderboardMatchEventMethods : EventMethodsBase
{
    public static LeaderboardMatchEventMethods Get() => World.Current.Get<LeaderboardMatchEventMethods>();

    /// <summary>The player's progress, made when it is missing.</summary>
    public LeaderboardEventUserState GetCreateLeaderboardEventUserState(HappeningData happening, bool writeMissingToServer) =>
        EventProgress.GetOrCreate(UserStateUtil.Data.LeaderboardEventUserStates, happening, writeMissingToServer);

    /// <param name="scoreSubmissionComplete">Called whatever comes of it.</param>
    public void SubmitScoreToLeaderboardEvent(HappeningData happening, int newScore, Action? scoreSubmissionComplete) =>
        scoreSubmissionComplete?.Invoke();
}
