/*
 * Overwrites one member of a stored bot match with damaged or unusual JSON, restarts the game and
 * checks that the match is either resumed or dropped with one error. The live reports are written
 * through WireJson, edited as a JSON tree and put back under "ActiveMatches" before
 * KillAndRestart. Either way a match is then played to its end, so damage that shows only later is
 * noticed too.
 */
using System.Text.Json.Nodes;
using Global;
using MorlenConnector;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class DamageTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData("RoundData1", "null", false)]
    [InlineData("RoundData2", "[null]", false)]
    [InlineData("RoundData2", """[{"Word":"AT","Row":0},{"Word":"AT","Row":9}]""", false)]
    [InlineData("RoundData2", """[{"Word":"zq","Row":0}]""", true)]
    [InlineData("BoardRows", "[null]", false)]
    [InlineData("BoardRows", """[{"TileTypes":[0]}]""", false)]
    [InlineData("BoardRows", "[]", true)]
    [InlineData("LetterSequences", "[[null]]", false)]
    [InlineData("LetterSequences", "[]", true)]
    [InlineData("CurrentLetters", "null", false)]
    [InlineData("CurrentLetters", "\"a?1\"", false)]
    [InlineData("CurrentHint", """{"Word":null,"Row":2,"RevealCount":9}""", true)]
    [InlineData("SwapCost", "[-1]", true)]
    [InlineData("RoomId", "null", true)]
    public void A_damaged_match_goes_on_or_is_set_aside_alone(string member, string value, bool goesOn)
    {
        // This undamaged neighbour must outlive the restart but not count as running, since
        // SingleOrDefault below throws on two matches.
        Matches.AddMatchReport("other", new MatchReport { RoomId = "other", Version = MatchReport.MinimumVersion, MatchType = MatchType.standAloneOffline });
        table.StartBotMatch();
        table.Play();
        table.UntilMyTurn();
        var stored = JsonNode.Parse(WireJson.Write(GameModel.getInstance().activeMatchReports))!;
        // Parsing "null" yields a null node, which is stored as an explicit JSON null, not as a
        // missing member.
        stored[Report.RoomId!]![member] = JsonNode.Parse(value);
        LocalStore.Current.Put("ActiveMatches", stored.ToJsonString());

        table.KillAndRestart();
        var match = Matches.RunningMatches.SingleOrDefault();
        Assert.Equal((goesOn, goesOn ? 0 : 1), (match != null, table.Errors.Count()));
        Assert.Contains("other", GameModel.getInstance().activeMatchReports.Keys);
        Action goOn = match == null ? () => Matches.StartBotMatch() : () => Matches.Resume(match);
        goOn();
        table.UntilMyTurn();
        while (!IsOver)
        {
            table.Play();
            table.Until(() => IsMyTurn || IsOver);
        }

        // Counted again after the last word, because playing on must add no error to the one from
        // loading.
        Assert.Equal(goesOn ? 0 : 1, table.Errors.Count());
    }
}
