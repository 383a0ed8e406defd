/*
 * Moves the clock to shortly before a journey's end, then holds a live round open until that end
 * has passed. The report and the progress are checked after the match, and the map must still
 * offer a round, whose button now only leads to the notice that the event is over.
 */
using Global;

namespace Journeys;

/// <summary>A live round is played, and the journey's time runs out meanwhile: the round counts, and the next one leads home.</summary>
public sealed class JourneyEndsInAMatch : Journey
{
    public override void Play(Table table)
    {
        table.PlanJourney(rounds => rounds[0]!["GamePlayType"] = (int)GamePlayType.Instant);
        var robin = table.Join(prepared: Traveller.Prepared);
        robin.Until("the journey is on", JourneysMatchEventMethods.Get().HasActiveHappening);
        var journey = JourneysMatchEventMethods.Get().GetActiveHappening()!;
        // Leaves 40 seconds: with two hours to go, the clock moves by 1:59:20. That is enough to
        // open the map and begin the round.
        table.Skip(HappeningsTimeUtil.TimeUntilEnds(journey) - TimeSpan.FromSeconds(40));
        robin.Wait(1);
        robin.CloseAllUntil("nothing is in the way", () => !PopupManager.IsPopupOpen);
        robin.Tap("JourneysToastController");
        robin.Tap("PlayRound");
        robin.Until("the game warns", () => robin.Reads("ends in a few minutes"));
        robin.CloseAllUntil("the warning has gone", () => !PopupManager.IsPopupOpen);

        robin.PlayRound(meanwhile: () => robin.Until("the time is up", () => HappeningsTimeUtil.TimeUntilEnds(journey) < TimeSpan.Zero, 60));
        var (report, progress) = (Hand.Report, UserStateUtil.Data.JourneysProgressUserStates[journey.Id!]);
        var won = report.TotalScore1 > report.TotalScore2;
        robin.Expect("it was a match at the service", report.MatchType == Global.MatchType.eventOnline && report.TotalScore2 > 0);
        // The round is listed as played whether it was won or lost, but only a win completes it
        // and records an opponent.
        robin.Expect("it counts", progress.EventRoundsPlayed is [0] && (!won || progress is { RoundsCompleted: 1, EventOpponents.Count: 1 }));

        robin.CloseAllUntil("a round is offered", () => robin.Sees("PlayRound") != null && !PopupManager.IsPopupOpen);
        robin.Picture("after-the-end");
        robin.Tap("PlayRound");
        robin.Until("the game says that it is over", () => robin.Reads("This event is over"));
        robin.Tap(PopupManager.Instance!.CurrentPopup!.Find("Continue")!);
        robin.CloseAllUntil("the player is home", () => !SlidesScript.IsSlideOpen);
        // The new journey must start at the very moment the old one ended, so there is no gap
        // between them.
        robin.Expect("the next journey is on", JourneysMatchEventMethods.Get().GetActiveHappening()?.StartTimeUtc == journey.EndTimeUtc);
    }
}
