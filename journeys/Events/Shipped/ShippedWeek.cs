using Base;
using Global;

namespace Journeys;

/// <summary>A week of the shipped calendar, played from its pages. Each match and each prize is held to what was promised.</summary>
public sealed class ShippedWeek(QuickTable table, int week, TextWriter pages)
{
    private const int MostMatches = 60;

    private readonly Person robin = new(table, "Robin", wit: 7, pages)
    {
        Past = new Prepared { Level = week % 2 == 0 ? 8 : 20, Tickets = 5 },
    };

    public void Play()
    {
        var at = robin.Arrive();
        at.Do(Travel);
        robin.Leave(at);
    }

    private static JourneysMatchEventMethods Journeys => JourneysMatchEventMethods.Get();

    /// <summary>To the goal; some rounds are lost first.</summary>
    private void Travel(Sitting at)
    {
        var journey = Journeys.GetActiveHappening()!;
        var map = Journeys.GetEventContent<MapEventConfiguration>(journey)!;
        var progress = () => Journeys.GetCreateJourneysProgressUserState(journey, false);
        var goal = map.RoundConfigurations.Count - 1;
        at.Player.Expect("the journey has a card", at.OpenEvent(QVEventType.Journey));
        for (var matches = 0; progress().RoundsCompleted < goal; matches++)
        {
            at.Player.Expect("the goal comes nearer", matches < MostMatches);
            if (!at.AwaitMap())
            {
                at.GoHome();
                at.Player.Expect("the journey has a card", at.OpenEvent(QVEventType.Journey) && at.AwaitMap());
            }

            var promise = MapPromise.Read(at.Player);
            var round = promise.Round;
            at.Player.Expect($"round {round} is on", round == progress().RoundsCompleted);
            at.Start("PlayRound");
            at.Player.Until("the match has begun", () => Hand.IsMyTurn);
            promise.CheckMatch(at.Player);
            robin.Wit = (week + round) % 4 == 0 && !progress().EventRoundsPlayed.Contains(round) ? 2 : 7;
            at.GoOnUntil("the match is over", () => !at.IsInMatch, staysOnPage: true);
            var won = progress().RoundsCompleted > round;
            pages.WriteLine($"{map.EventName} round {round + 1} {promise}: {Hand.Report.TotalScore1}:{Hand.Report.TotalScore2} {(won ? "won" : "lost")}");
        }

        at.GoHome();
        at.Player.Expect("the goal's prize is claimed", Journeys.IsCompleted(journey));
    }
}
