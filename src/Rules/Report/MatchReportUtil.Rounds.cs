using Base;

namespace Global;

public static partial class MatchReportUtil
{
    /// <summary>Fills a rebuilt report with what the room knows of both players.</summary>
    public static void AddH2HPlayedRounds(
        MatchReport report, IReadOnlyList<RoundData> ourRounds, IReadOnlyList<RoundData> theirRounds)
    {
        var (ours, theirs) = (ourRounds.Count, theirRounds.Count);
        Log.Info($"AddH2HPlayedRounds(). ourRounds.Count: {ours}    theirRounds.Count: {theirs}");
        report.RoundData1.AddRange(ourRounds.Select(FromRoom));
        report.RoundData2.AddRange(theirRounds.Select(FromRoom));
    }

    /// <summary>Adds the opponent's rounds that the report doesn't have yet.</summary>
    public static void AddMissedRounds(MatchReport report, IReadOnlyList<RoundData> theirRounds) =>
        report.RoundData2.AddRange(theirRounds.Skip(report.RoundData2.Count).Select(Copy));

    /// <summary>Whether a report tells the same story as its room, where the opponent may be further on.</summary>
    public static bool ValidateLocalMatchReport(
        MatchReport report, IReadOnlyList<RoundData> ourRounds, IReadOnlyList<RoundData> theirRounds) =>
        report.RoundData1.Count == ourRounds.Count
        && report.RoundData1.Zip(ourRounds).All(IsSame)
        && report.RoundData2.Zip(theirRounds).All(IsSame);

    private static bool IsSame((RoundData Stored, RoundData InRoom) round) =>
        round.Stored.Word == round.InRoom.Word && round.Stored.Score == round.InRoom.Score;

    private static RoundData FromRoom(RoundData round) => string.IsNullOrEmpty(round.Word)
        ? new RoundData { Word = round.Word, DrawnTileCount = round.DrawnTileCount }
        : new RoundData
        {
            Word = round.Word.ToUpperInvariant(),
            Score = round.Score,
            Row = round.Row,
            DrawnTileCount = round.DrawnTileCount,
        };

    private static RoundData Copy(RoundData round) => new()
    {
        Word = round.Word,
        Score = round.Score,
        Row = round.Row,
        DrawnTileCount = round.DrawnTileCount,
    };
}
