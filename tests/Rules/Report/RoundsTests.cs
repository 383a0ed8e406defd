/*
 * Checks how rounds from outside are judged, merged into a report and compared with it, and how
 * seeds follow from a date. Cat and Skipped are shared by the tests, so no code under test may
 * change them.
 */
using Base;
using Global;

namespace Rules.Tests.Report;

public class RoundsTests
{
    private static readonly RoundData Cat = new() { Word = "CAT", Row = 1, Score = 9, DrawnTileCount = 7 };
    private static readonly RoundData Skipped = new() { DrawnTileCount = 7 };

    /// <summary>
    /// Cat already holds row 1 and Skipped holds none. A word needs a free row from 0 to 4 with
    /// room for its letters, so CATS fails on the 3 squares of row 0. Without a word the row does
    /// not matter.
    /// </summary>
    [Theory]
    [InlineData("CAT", 0, true)]
    [InlineData(null, -1, true)]
    [InlineData(null, 2, true)]
    [InlineData("CAT", -1, false)]
    [InlineData("CAT", 5, false)]
    [InlineData("CAT", -2, false)]
    [InlineData("CATS", 0, false)]
    [InlineData("CAT", 1, false)]
    public void A_round_from_outside_must_fit_the_board(string? word, int row, bool fits) =>
        Assert.Equal(fits, new RoundData { Word = word, Row = row }.FitsBoard([3, 4, 5, 6, 7], [Cat, Skipped]));

    [Fact]
    public void A_report_is_rebuilt_from_its_room_and_catches_up_with_it()
    {
        using var world = new World().Enter();
        var report = new MatchReport();
        MatchReportUtil.AddH2HPlayedRounds(report, [Played("cat", 9), Skipped], [Cat]);
        Assert.Equal(["CAT", null], report.RoundData1.Select(round => round.Word));
        Assert.Equal((-1, 7), (report.RoundData1[1].Row, report.RoundData1[1].DrawnTileCount));

        // The list holds the opponent's whole match, but the report already knows Cat, so one
        // round is added.
        MatchReportUtil.AddMissedRounds(report, [Cat, Skipped]);
        Assert.Equal(["CAT", null], report.RoundData2.Select(round => round.Word));
    }

    [Fact]
    public void A_report_that_tells_another_story_than_its_room_is_found_out()
    {
        var report = new MatchReport { RoundData1 = [Cat, Skipped], RoundData2 = [Cat] };
        // The room may be ahead of the report, here by one round of the opponent. The next check
        // shows that the report may not be ahead of the room.
        Assert.True(MatchReportUtil.ValidateLocalMatchReport(report, [Cat, Skipped], [Cat, Skipped]));
        Assert.False(MatchReportUtil.ValidateLocalMatchReport(report, [Cat], [Cat]));
        Assert.False(MatchReportUtil.ValidateLocalMatchReport(report, [Cat, Skipped], [Played("Cat", 9)]));
        Assert.False(MatchReportUtil.ValidateLocalMatchReport(report, [Played("CAT", 8), Skipped], []));
    }

    [Fact]
    public void Everybody_has_the_same_seed_on_the_same_day()
    {
        using var world = new World().Enter();
        var lateInMarch = new DateTimeOffset(2024, 3, 1, 23, 59, 0, TimeSpan.Zero);
        // March 1 is day 31 + 29 + 1 = 61 of a leap year. One minute before midnight UTC shows
        // that the day does not depend on the local time zone.
        Assert.Equal(61 * 2024, MatchReportUtil.GetDailySeed(lateInMarch.ToUnixTimeMilliseconds()));
        // The low 32 bits of the ticks, 0x80000001, are -2147483647 as a signed number; without
        // the sign that is 0x7FFFFFFF.
        Assert.Equal(0x7FFFFFFF, MatchReportUtil.GetSimpleSeed(new DateTime(0x1_8000_0001)));
    }

    private static RoundData Played(string word, int score) => new() { Word = word, Row = 1, Score = score };
}
