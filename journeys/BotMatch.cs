namespace Journeys;

/// <summary>A new player presses "Play" and beats the bot, or not: five rounds, then the result, then home.</summary>
public sealed class BotMatch : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Tap("Play");
        var robot = new WordRobot(robin);
        robot.PlayRound();
        robin.Wait(0.5f);
        robin.Picture("first-word");
        robot.PlayMatch();
        robin.Wait(6);
        robin.Picture("result");
        robin.Tap("OutroHome");
        robin.Until("the home screen", () => robin.Sees("Play") != null);
        robin.Expect("the match is over", robin.Sees("RunningMatch") == null);
    }
}
