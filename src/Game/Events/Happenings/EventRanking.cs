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

    public void Submit(HappeningData happening, int score, Action? submitted = null)
    {
        sent[happening.Id!] = score;
        JoinOrUpdateHappeningRoomWithScore(kind.GetHappeningRoomData(happening), score, submitted);
    }

    /// <returns>The rewards, which now lie among the unclaimed ones; none when they were claimed before.</returns>
    public Promise<List<EventReward>> Claim(HappeningData happening)
    {
        if (HasClaimedRoomRewards(kind.GetHappeningRoom(happening)) || !HappeningsTimeUtil.IsInRewardPeriod(happening))
        {
            return Promise<List<EventReward>>.Resolved([]);
        }

        var earlier = UserStateUtil.Data.Owed.OfType<PlaceClaim>().FirstOrDefault(claim => claim.Happening == happening.Id);
        return (earlier ?? new PlaceClaim(happening.Id!, ServerTimeUtil.GetServerTime())).Claim();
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

        OwedBook.Instance.AskAgain();
    }

    /// <summary>Whether the claim of that time is the one that the room keeps; null before the room is there.</summary>
    public Promise<bool>? AskFor(HappeningData happening, DateTime claimTime)
    {
        // The answer changes this room, which may be another object than the next one asked for.
        var room = kind.GetHappeningRoom(happening);
        if (GetMyPlayerState(room) is not { } state)
        {
            return null;
        }

        var claimed = state.ClaimedRewards ? Promise.Resolved() : SetRoomRewardAsClaimed(room, claimTime);
        return claimed.Select(() => GetMyPlayerState(room)?.ClaimTime == claimTime);
    }

    public List<EventReward> BookPlace(HappeningData happening)
    {
        UserStateUtil.OnceWritten(kind.RefreshHappeningsCache);
        return book(happening, GetMyPosition(kind.GetHappeningRoom(happening)));
    }
}
