namespace Journeys;

/// <summary>In round 3, after a swap, the game is closed, later killed; each time the match goes on where it was.</summary>
public sealed class LeaveAndResume : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        var (hand, robot) = (new Hand(robin), new WordRobot(robin));
        hand.PlayBot();
        robot.PlayRound();
        robot.PlayRound();
        hand.AwaitTurn();
        robin.Tap("Swap");
        hand.AwaitTurn();
        robin.Picture("left");
        var match = Match(robin);

        table.Leave(robin);
        robin = Resume(table, robin.DataFolder, match);
        robin.Picture("resumed");

        new Hand(robin).Spell(Hand.Letters[..2]);
        robin = Resume(table, table.Kill(robin), match);
        new WordRobot(robin).PlayMatch();
        robin.Expect("the whole match counts", Hand.Report.RoundData1.Count == 5);
    }

    private static Player Resume(Table table, string dataFolder, string match)
    {
        var robin = table.Join(dataFolder: dataFolder);
        new Hand(robin).AwaitTurn();
        robin.Expect($"the match is as it was: {match}, not {Match(robin)}", Match(robin) == match);
        return robin;
    }

    /// <summary>Everything that a player would notice: words, letters and what the next swap costs.</summary>
    private static string Match(Player player)
    {
        var match = MatchModel.getInstance();
        var swaps = player.Sees("Swap")!.FindAll<SwapSlot>().Count(slot => slot.ActiveContainer.Active);
        return $"{string.Join(' ', match.GetPlayedWords(1))} / {string.Join(' ', match.GetPlayedWords(2))} / {Hand.Letters} / {swaps} free swaps";
    }
}
