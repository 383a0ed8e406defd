/*
 * Extends an event with the player's standing: unlocked tiles, progress and purchases, and matches
 * in play. Each extension method takes the event, adds its keys and returns the result, so a
 * caller can chain them. No state is kept here; the values come from the arguments alone.
 * WithPlayer also draws on EventsEntered and on WithMedals from RewardValues.
 */
namespace Game.Analytics;

/// <summary>The values that say how a player stands when the game starts.</summary>
internal static class PlayerValues
{
    /// <summary>
    /// The kind is the prefix of both keys: "Gold" with the names A and B gives
    /// GoldTilesUnlockedCount 2 and GoldTilesUnlocked "A, B".
    /// </summary>
    public static EventData WithTiles(this EventData data, string kind, IReadOnlyList<string> names) =>
        data.With(kind + "TilesUnlockedCount", names.Count).With(kind + "TilesUnlocked", string.Join(", ", names));

    public static EventData WithPlayer(this EventData data, QvPrivateUserStateData state, QvPublicUserStateData publicData) => data
        .With("TotalGemsSpent", state.TotalGemsSpent)
        .With("TotalGamesPlayed", state.TotalGamesPlayed)
        .With("GemsPurchased", state.GemsPurchased)
        .With("MadePaidSwapOnDayZero", state.MadePaidSwapOnDayZero)
        .With("ChangedNameFromGuest", state.ChangedNameFromGuest)
        .With("CompleteEvents", string.Join(", ", EventsEntered(state)))
        .With("UniqueFriendsMade", state.UniqueFriendsMade.Count)
        .With("TotalClassicGamesPlayed", state.TotalClassicGamesPlayed)
        .With("TotalInstantGamesPlayed", state.TotalInstantGamesPlayed)
        .With("CurrentWinStreak", state.CurrentWinStreak)
        .With("DailyChallengeStreak", state.DailyChallengeStreak)
        .With("DailyChallengeOldStreak", state.DailyChallengeOldStreak)
        .With("DailyChallengeRePurchaseCount", state.DailyChallengeRePurchaseCount)
        .With("DailyRewardStreak", state.DailyRewardStreak)
        .With("TotalExp", state.TotalExp)
        .With("CurrentLevel", state.CurrentLevel)
        .With("CurrentExp", state.CurrentExp)
        .With("LastLevelCashedOut", state.LastLevelCashedOut)
        .With("ReceivedAdFreeViaGemPack", state.ReceivedAdFreeViaGemPack)
        .With("PurchasedAdFree", state.PurchasedAdFree)
        .With("PlayerLocale", state.Preferences.PlayerLocale)
        .With("ObtainedCollectables", state.CollectionUserState.ObtainedCollectables)
        .WithMedals(publicData)
        .With("ChatPermissionLevel", publicData.ChatPermissionLevel);

    public static EventData WithOpenMatches(this EventData data, IReadOnlyDictionary<string, int> counts)
    {
        // Each text is both the key looked up in the counts and the key written to the event, so
        // renaming one changes both.
        string[] open = ["ActivePvPMatches", "ReceivedPvPInvites", "SentPvPInvites"];
        string[] over = ["UnclaimedFinishedPvPMatches", "PvPRematches"];
        // With open counts of 2, 1 and 3 and finished ones of 4 and 0, OpenPvPMatchCount is 6 and
        // TotalPvPMatchCount is 10.
        return data
            .Each(open, (all, key, _) => all.With(key, Count(key)))
            .With("OpenPvPMatchCount", open.Sum(Count))
            .Each(over, (all, key, _) => all.With(key, Count(key)))
            .With("TotalPvPMatchCount", open.Concat(over).Sum(Count));

        // A key missing from the counts is 0, so it is still reported and the sums go through.
        int Count(string key) => counts.GetValueOrDefault(key);
    }

    /// <summary>
    /// A leaderboard event counts once its joined code differs from the default, a journey only
    /// after one completed round. Leaderboard keys come first.
    /// </summary>
    private static IEnumerable<string> EventsEntered(QvPrivateUserStateData state) =>
    [
        .. state.LeaderboardEventUserStates.Where(entry => entry.Value.JoinedDictionaryCode != default).Select(entry => entry.Key),
        .. state.JourneysProgressUserStates.Where(entry => entry.Value.RoundsCompleted >= 1).Select(entry => entry.Key),
    ];
}
