/*
 * Writes what a match did to both players' ratings to the log, at error level throughout.
 * LogRankings gathers the data from the room and the core player data, and Describe turns each
 * list of updates into one text.
 */
using Backend;
using Base;
using BrastelApi;
using MorlenConnector;

namespace MatchMain;

/// <summary>For a developer who wonders what a match did to the ratings.</summary>
public static class RankingUtil
{
    public static void LogRankings(QvRoom room)
    {
        var mine = room.GetMyUpdatedRankings();
        var me = Brastel.Instance?.GetInterface<UserMethods>()?.CorePlayerData;
        Log.Error($"Match Status: {room.GetStatus()}. rankings count: {mine.Count}");
        Log.Error(Describe(me?.GetUsername(), me?.GetUserId(), mine));
        // Both checks must pass, so without an opponent only the player's own ratings are logged.
        if (room.HasOpponent() && room.GetOpponent() is { } opponent)
        {
            Log.Error(Describe(opponent.Username, opponent.UserId, room.GetOpponentUpdatedRankings()));
        }
    }

    /// <summary>
    /// An empty list leaves just the heading. Invariant formatting keeps the decimal sign of the
    /// ratings the same on every device.
    /// </summary>
    private static string Describe(string? name, long? userId, List<RankingUpdate> updates) =>
        $". NEW RANKING for {name}({userId}): " + string.Concat(updates.Select(update => FormattableString.Invariant(
            $"{update.rankingNamespace}  {update.templateName}  {update.applicationId} BEFORE: {update.ratingBefore}   . AFTER: {update.ratingAfter}\n\r")));
}
