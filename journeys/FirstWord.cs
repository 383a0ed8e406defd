namespace Journeys;

/// <summary>A new player presses "Play" and lays the first word; the opponent answers, and the next round begins.</summary>
public sealed class FirstWord : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Tap("Play");
        var robot = new WordRobot(robin);
        robot.PlayRound();
        robin.Until("round 2", () => MatchModel.getInstance() is { currentRound: 2, IsItMyGo: true }, 60);
        robin.Wait(1.5f);
        robin.Picture("round-2");
    }
}
