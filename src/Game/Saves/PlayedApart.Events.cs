/*
 * Joins the event progress of two copies of an account, as the last step of AddUpIn. Counts are
 * added up, less what the common copy held, but only where both copies speak of the same event.
 * Where they have moved apart, or where progress is a place on a way, one copy's state is taken as
 * it is. Results go into whole, which already holds a first joining of both.
 */
using BrastelApi;
using BrastelApi.Happenings;

/// <summary>What belongs to an event.</summary>
internal sealed partial class PlayedApart
{
    private void AddEvents(QvPrivateUserStateData whole)
    {
        AddCollection(whole);
        AddWaitingPoints(whole.GlobalLeaderboardUserState);
        foreach (var (id, cup) in whole.LeaderboardEventUserStates)
        {
            AddCup(id, cup);
        }

        // Places compare by the first number, then the second: two completions and no rounds beat
        // one completion and nine rounds.
        TakeFurther(whole, data => data.JourneysProgressUserStates, way => (way.TotalMapCompletions, way.RoundsCompleted));
        TakeFurther(whole, data => data.MiniGamesProgressUserStates, way => (way.Chapter, way.Level));
    }

    private void AddCollection(QvPrivateUserStateData whole)
    {
        var (mine, others) = (ours.CollectionUserState, theirs.CollectionUserState);
        if (mine.LastSeenHappeningId != others.LastSeenHappeningId)
        {
            // Ours is ahead if the collection before it is the one at which the other copy still
            // stands; in any other case the service's is taken. The state is shared with the
            // chosen copy, so the assignment at the end changes that one too.
            whole.CollectionUserState = mine.Former?.LastSeenHappeningId == others.LastSeenHappeningId ? mine : others;
        }
        else
        {
            // Collectables can also have become fewer on both sides: from 10, 2 and 3 would make
            // -5, which is held at 0.
            whole.CollectionUserState.ObtainedCollectables = Math.Max(
                0, SumSince(data => data.CollectionUserState.LastSeenHappeningId, data => data.CollectionUserState.ObtainedCollectables));
            // A tier cashed out on either machine counts as cashed out, so it isn't paid again.
            whole.CollectionUserState.LastRewardTierCashedOut = Math.Max(mine.LastRewardTierCashedOut, others.LastRewardTierCashedOut);
        }

        // Whoever has gone on to the next collection has counted there what both knew.
        whole.CollectionUserState.CollectedForNext = Math.Max(0, Sum(data => data.CollectionUserState.CollectedForNext));
    }

    private void AddWaitingPoints(GlobalLeaderboardUserState whole)
    {
        // Points for different happenings can't be added; then whole keeps what it has.
        if (ours.GlobalLeaderboardUserState.WaitingHappeningId == theirs.GlobalLeaderboardUserState.WaitingHappeningId)
        {
            whole.WaitingPoints = SumSince(
                data => data.GlobalLeaderboardUserState.WaitingHappeningId, data => data.GlobalLeaderboardUserState.WaitingPoints);
        }
    }

    /// <summary>A cup counts the best match, Lucky Week all of them.</summary>
    private void AddCup(string id, LeaderboardEventUserState whole)
    {
        // A cup known to one copy only has nothing to be joined with and stays as it is.
        if (ours.LeaderboardEventUserStates.GetValueOrDefault(id) is not { } mine
            || theirs.LeaderboardEventUserStates.GetValueOrDefault(id) is not { } others)
        {
            return;
        }

        // A cup begun since the common copy has no earlier state, so an empty one is subtracted.
        var start = before.LeaderboardEventUserStates.GetValueOrDefault(id) ?? new();
        var happening = Brastel.Instance?.Get<HappeningsMethods>()?.PersistedData.Get()?.Find(known => known.Id == id);
        whole.RoundsCompleted = mine.RoundsCompleted + others.RoundsCompleted - start.RoundsCompleted;
        // From 20, scores of 30 and 50 make 60 in a totaliser and 50 elsewhere. If one score is
        // null, the sum is null too and the other score is taken; a happening that isn't found
        // also gets the higher one.
        whole.Score = happening?.Type == "totaliser" && mine.Score + others.Score is { } sum
            ? sum - (start.Score ?? 0)
            : new[] { mine.Score, others.Score }.Max();
    }

    private void TakeFurther<T>(QvPrivateUserStateData whole, Func<QvPrivateUserStateData, Dictionary<string, T>> of, Func<T, (int, int)> place)
    {
        foreach (var (id, way) in of(ours))
        {
            // Only a way in both copies is decided here, and whole changes only if ours is
            // strictly further.
            if (of(theirs).TryGetValue(id, out var other) && place(way).CompareTo(place(other)) > 0)
            {
                of(whole)[id] = way;
            }
        }
    }
}
