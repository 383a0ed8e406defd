using BrastelApi.Happenings;
using static HappeningRoomMethods;

/// <summary>
/// Keeps the player's document and the rooms of one kind of event in step, whatever gets lost on the way: the score in
/// the document reaches the room, and a place's prize is paid exactly once.
/// </summary>
/// <param name="scoreOf">What the document says the room should show; null for no entry.</param>
/// <param name="book">Books a final place, without writing, and returns its rewards.</param>
internal sealed class EventRanking(
    EventMethodsBase kind, Func<HappeningData, int?> scoreOf, Func<HappeningData, int, List<EventReward>> book)
{
    private readonly Dictionary<string, int> sent = [];
    private readonly HashSet<string> claiming = [];

    private static Dictionary<string, DateTime> OpenClaims => UserStateUtil.Data.OpenEventClaims;

    public void Submit(HappeningData happening, int score, Action? submitted = null)
    {
        sent[happening.Id!] = score;
        JoinOrUpdateHappeningRoomWithScore(kind.GetHappeningRoomData(happening), score, submitted);
    }

    /// <summary>
    /// The service takes one claim of a player. Its time is written down first, so that after a kill, or beside a second
    /// device, the game can tell whether the claim that the room shows is its own.
    /// </summary>
    /// <returns>The rewards, which now lie among the unclaimed ones; none if another claim came first.</returns>
    public Promise<List<EventReward>> Claim(HappeningData happening)
    {
        var id = happening.Id!;
        var room = kind.GetHappeningRoom(happening);
        if (claiming.Contains(id) || !HappeningsTimeUtil.IsInRewardPeriod(happening))
        {
            return Promise<List<EventReward>>.Resolved([]);
        }

        if (HasClaimedRoomRewards(room))
        {
            return Promise<List<EventReward>>.Resolved(Settle(happening, room));
        }

        var paid = new Promise<List<EventReward>>("Prize");
        claiming.Add(id);
        OpenClaims.TryAdd(id, ServerTimeUtil.GetServerTime());
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        SetRoomRewardAsClaimed(room, OpenClaims[id])
            .Finally(() => claiming.Remove(id))
            .Then(() => paid.Resolve(Settle(happening, room)), paid.Reject);
        return paid;
    }

    /// <summary>The rooms are as the service has them.</summary>
    public void CatchUp()
    {
        foreach (var happening in kind.GetActiveHappenings().Where(HappeningsTimeUtil.IsInRunningPeriod))
        {
            if (scoreOf(happening) is { } score
                && sent.GetValueOrDefault(happening.Id!, -1) != score
                && !(GetMyPlayerState(kind.GetHappeningRoom(happening))?.Score >= score))
            {
                Submit(happening, score);
            }
        }

        foreach (var happening in kind.GetAllEvents().Where(one => OpenClaims.ContainsKey(one.Id!) && !claiming.Contains(one.Id!)))
        {
            EventPrizes.OfferAtHome(Settle(happening, kind.GetHappeningRoom(happening)));
        }
    }

    private List<EventReward> Settle(HappeningData happening, Backend.QvHappeningsRoom? room)
    {
        List<EventReward> rewards = [];
        if (GetMyPlayerState(room) is { ClaimedRewards: true } state && OpenClaims.Remove(happening.Id!, out var ownTime))
        {
            rewards = state.ClaimTime == ownTime ? book(happening, GetMyPosition(room)) : [];
            EventPrizes.Keep(rewards);
            kind.RefreshHappeningsCache();
        }

        return rewards;
    }
}
