using Backend;
using BrastelApi;
using BrastelApi.Happenings;

/// <summary>Matches whose points compete for places: the best one in a highscore, all together in a totaliser.</summary>
public sealed class LeaderboardMatchEventMethods : MatchEventMethods
{

    public LeaderboardMatchEventMethods() : base(typeof(LeaderboardEventConfiguration), "highscore", "totaliser") =>
        Ranking = new EventRanking(this, happening => Stored(happening)?.Score, BookFinalPlace);

    internal override EventRanking Ranking { get; }

    public static LeaderboardMatchEventMethods Get() => World.Current.Get<LeaderboardMatchEventMethods>();

    public bool HasUserState(QvPrivateUserStateData data, HappeningData happening) =>
        data.LeaderboardEventUserStates.ContainsKey(happening.Id!);

    /// <summary>The player's progress, made when it is missing.</summary>
    public LeaderboardEventUserState GetCreateLeaderboardEventUserState(HappeningData happening, bool writeMissingToServer) =>
        GetOrCreate(Data.LeaderboardEventUserStates, happening.Id!, happening, writeMissingToServer);

    /// <summary>Fixes the language of the player's room; only the first call counts.</summary>
    public void RegisterMatchEventDictionaryCode(HappeningData happening, string dictionaryCode, bool writeToServer)
    {
        GetCreateLeaderboardEventUserState(happening, writeMissingToServer: false).JoinedDictionaryCode ??= dictionaryCode;
        if (writeToServer)
        {
            UserStateUtil.WriteDataToDiskAndServer(Data);
        }
    }

    /// <summary>The player's score in the event, also while it is on its way to the room.</summary>
    public int GetScore(HappeningData happening) =>
        Math.Max(HappeningRoomMethods.GetMyScore(GetHappeningRoom(happening)), Stored(happening)?.Score ?? 0);

    /// <summary>Counts a match's points, and writes the player's document before it sends them.</summary>
    /// <param name="scoreSubmissionComplete">Called whatever comes of it.</param>
    public void SubmitScoreToLeaderboardEvent(HappeningData happening, int newScore, Action? scoreSubmissionComplete)
    {
        var progress = GetCreateLeaderboardEventUserState(happening, writeMissingToServer: false);
        var kind = EventKinds.Of(GetEventContent<LeaderboardEventConfiguration>(happening)) as RankingKind;
        progress.Score = kind?.Count(GetScore(happening), newScore);
        RegisterMatchEventDictionaryCode(happening, GetHappeningRoomData(happening).Partition, writeToServer: true);
        if (progress.Score is { } score)
        {
            UserStateUtil.OnceWritten(() => Ranking.Submit(happening, score));
        }

        scoreSubmissionComplete?.Invoke();
    }

    /// <summary>Claims the prize of the player's final place, once among all of the player's devices.</summary>
    /// <returns>
    /// What was added to the unclaimed rewards, for <see cref="RewardManager.PayUnclaimed"/>; after a failure the claim
    /// can be tried again.
    /// </returns>
    public Promise<List<EventReward>> ClaimRewards(HappeningData happening) => Ranking.Claim(happening);

    public void TryShowRewardPopupForRewardStateHappenings()
    {
        foreach (var happening in GetRewardStateHappenings())
        {
            PopupManager.Instance?.ShowLeaderboardFinishedPopup(
                happening, GetHappeningRoom(happening), GetEventContent<LeaderboardEventConfiguration>(happening)!);
        }
    }

    public override HappeningRoomData GetHappeningRoomData(HappeningData happening) =>
        new(happening, Stored(happening)?.JoinedDictionaryCode ?? LocaleUtil.GetDictionaryCodeAsString(UserStateUtil.WordLanguage));

    public override void DeleteExpiredData(IReadOnlyCollection<string> currentIDs) =>
        DeleteExpired(Data.LeaderboardEventUserStates, currentIDs);

    internal override void RoomsRefreshed()
    {
        Ranking.CatchUp();
        var owing = GetAvailableHappenings().Where(HappeningsTimeUtil.IsInRewardPeriod).Where(RewardStateRequirementsMet);
        if (!owing.SequenceEqual(GetRewardStateHappenings()))
        {
            RefreshHappeningsCache();
        }
    }

    protected override bool RewardStateRequirementsMet(HappeningData happening) =>
        HappeningsTimeUtil.DoPlacesStand(happening) && !HappeningRoomMethods.HasClaimedRoomRewards(GetHappeningRoom(happening));

    /// <summary>All is claimed, or nothing can be yet, as late scores may still change the places.</summary>
    protected override bool ClaimedRequirementsMet(HappeningData happening) =>
        GetHappeningRoom(happening) != null && !RewardStateRequirementsMet(happening);

    private static LeaderboardEventUserState? Stored(HappeningData happening) =>
        Data.LeaderboardEventUserStates.GetValueOrDefault(happening.Id!);

    private List<EventReward> BookFinalPlace(HappeningData happening, int place)
    {
        StatsManager.Instance.Send<LeaderboardCompletedStatTransaction>(stats =>
            stats.LeaderboardHighestPlace += StatisticEntry.Create(place));
        return EventUtil.GetLeaderboardRewardForPosition(
            place, GetEventContent<LeaderboardEventConfiguration>(happening)?.LeaderboardConfigs);
    }
}
