using MatchMain;

namespace Journeys;

/// <summary>
/// Five words that fill their lines: each gives the blossom a petal, and the last brings 100 points. In the next match
/// the first word is short, so the blossom goes.
/// </summary>
public sealed class FullCard : Journey
{
    private const string GoodLetters = "STAINER";

    private static QuintleMeterScript Blossom => QuintleMeterScript.getInstance();

    public override void Play(Table table)
    {
        var robin = table.Join();
        var hand = new Hand(robin);
        var robot = new WordRobot(robin);
        hand.PlayWith(GoodLetters);
        for (var round = 1; round <= 5; round++)
        {
            robot.PlayRound();
            robin.Wait(4.2f);
            robin.Picture($"petal-{round}");
            robin.Expect($"the blossom shows after word {round}", Blossom.IsMeterActive);
        }

        robin.Until("the match has ended", () => Hand.IsOver, 60);
        robin.Expect("the card is full", Hand.Report.HasRoldo1);
        robin.Expect("it brought 100 points", Hand.Report.TotalScore1 == Hand.Report.RoundData1.Sum(round => round.Score) + 100);
        robin.Wait(4);
        robin.Picture("result");
        robin.Expect("the result names it", robin.Sees("Feats/Quintle") != null && robin.Sees("Feats/Record") == null);
        robin.Tap("OutroHome");

        hand.PlayWith(GoodLetters);
        robot.PlayRound(longest: 2);
        robin.Until("the blossom goes", () => !Blossom.IsMeterActive);
        robin.Picture("no-blossom");
    }
}
