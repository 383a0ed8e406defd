namespace Journeys;

/// <summary>
/// Robin lays a good word while the service is away, and Kim none. When it is back, days later, both have missed the round:
/// that word counts for neither.
/// </summary>
public sealed class BothTooLate : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        robin.AwaitTurn();
        robin.PlayRound(longest: 2);
        kim.Accept();
        kim.AwaitTurn();
        kim.PlayRound();
        robin.AwaitTurn();

        table.StopService();
        robin.PlayRound();
        robin.Player.Expect("Robin's word lies there", robin.Report.RoundData1.Count == 2);
        table.Skip(TimeSpan.FromDays(8));
        table.StartService();
        robin.AwaitResult();
        kim.AwaitResult();
        kim.Player.Expect("both see the same words", robin.Card(1) == kim.Card(2) && robin.Card(2) == kim.Card(1));
        kim.Player.Expect("both name the same winner", robin.Report.WinnerId == kim.Report.WinnerId);
    }
}
