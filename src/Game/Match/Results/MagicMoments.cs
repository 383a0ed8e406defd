/*
 * Checks a finished report against a table of named conditions and sends the id of each one that
 * holds to tracking. Of does the checking and DoMagicOnMatchReport the sending, while LogMagic
 * also serves callers that have an id of their own. The event's rules come from GameModel and not
 * from the report, so the match's event must still be the current one.
 */
using Kov.Core.Tracking;

/// <summary>Tells which moments of a match were special.</summary>
internal static class MagicMoments
{
    public static void LogMagic(string id) => TrackingApi.Trackmagic(id, "");

    /// <summary>The classic card: five lines of three to seven letters.</summary>
    public static bool IsClassicBoard(EventConfigurationBase? configuration) =>
        configuration?.BoardRows is { Count: 5 } rows && !rows.Where((row, i) => row.TileTypes.Count != i + 3).Any();

    public static void DoMagicOnMatchReport(MatchReport report)
    {
        foreach (var moment in Of(report))
        {
            LogMagic(moment);
        }
    }

    public static IEnumerable<string> Of(MatchReport report)
    {
        // Null when no event is current. isClassic is then false, which keeps configuration! below
        // from being reached.
        var configuration = GameModel.getInstance().CurrentEventConfig;
        var isClassic = IsClassicBoard(configuration);
        (string Id, bool IsSo)[] moments =
        [
            ("Quintle", report.HasRoldo1),
            ("Seven", report.RoundData1.Exists(round => round.Word?.Length == 7)),
            ("Winner", report.IsWon()),
            ("PyWord300", isClassic && report.RoundData1.Exists(round => round.Score >= 300)),
            ("PyPvp500", isClassic && configuration!.EventGameType == EventGameType.Standard && report.TotalScore1 >= 500),
            ("Tot1000", configuration is LeaderboardEventConfiguration { LeaderboardType: LeaderBoardTypes.AdditiveScore }
                && report.TotalScore1 >= 1000),
        ];
        return moments.Where(moment => moment.IsSo).Select(moment => moment.Id);
    }
}
