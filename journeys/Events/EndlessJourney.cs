/*
 * Plans a map of two rounds and marks the first as completed, so that the goal can be claimed
 * without a match. The claim is made with the service stopped, and the gems are looked for in the
 * account only after it is back. The map is then opened again, and the service is stopped under
 * it. The steps build on each other: progress, purse and the state of the service carry over from
 * one to the next.
 */
using Global;
using static Journeys.Traveller;

namespace Journeys;

/// <summary>
/// The service goes away on an endless journey. The goal can be claimed all the same, and pays when it is back; the map
/// begins again, and closes when its live round loses the service.
/// </summary>
public sealed class EndlessJourney : Journey
{
    private const int Gems = 500;

    public override void Play(Table table)
    {
        table.PlanJourney(rounds =>
        {
            // The last round is the goal and is not played, so these two make a map of one stage,
            // which the title shows as 0/1 later on.
            rounds.Clear();
            rounds.Add(Round(""" "GamePlayType": 3, "NodeLocation": 2 """));
            rounds.Add(Round($$""" "NodeLocation": 3, "Rewards": [{"Currency": 2, "Amount": {{Gems}}}] """));
        });
        table.EditSetting("JourneySkyGarden", map => (map["NeverEnding"], map["DisplayMapCompletionCountInTitle"]) = (true, true));
        var robin = table.Join(prepared: Traveller.Prepared with { Gems = 0 });
        robin.Until("the journey is on", JourneysMatchEventMethods.Get().HasActiveHappening);
        var journey = JourneysMatchEventMethods.Get().GetActiveHappening()!;
        var progress = JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(journey, false);
        (progress.RoundsCompleted, progress.WasLastRoundCompleted) = (1, true);
        robin.Tap("JourneysToastController");
        robin.UntilPopup<JourneysCompletedPopup>();

        table.StopService();
        robin.Until("the game notices", () => !ConnectionManager.HasConnection, 120);
        robin.Tap("JourneysCompletedPopup/Continue");
        robin.Until("the prize is promised", () => robin.Reads("Your prize is safe"));
        robin.EscapeUntil("home is free", () => !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen);
        table.StartService();
        robin.UntilConnected();
        // The purse began at zero, so exactly 500 means one payment; a second would make 1000, and
        // the wait would fail.
        robin.EscapeUntil("the gems have come", () => robin.Account.Gems == Gems && !PopupManager.IsPopupOpen);

        robin.Tap("JourneysToastController");
        robin.Until("the second chapter begins", () => robin.Reads("Sky Garden · Chapter 2") && robin.Reads("Stages 0/1") && robin.Sees("PlayRound") != null);
        table.StopService();
        robin.Until("the map gives up", () => !SlidesScript.IsSlideOpen && Engine.Find.First<OfflineErrorPopup>() != null, 120);
    }
}
