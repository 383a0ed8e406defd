/*
 * Plays a one-stage journey to its goal and restarts the game at two moments: when the goal is
 * offered, and once its claim is counted. Both local functions work on the captured player, which
 * Restart replaces, so later steps speak to the new game. The purse and the counters are compared
 * only at the end, after the map was opened once more.
 */
using Global;
using static Journeys.Traveller;

namespace Journeys;

/// <summary>The goal's prize is paid once: killed before the claim, killed right after it, and opened again when all is done.</summary>
public sealed class FinishAJourney : Journey
{
    private const int Gems = 500;

    public override void Play(Table table)
    {
        table.PlanJourney(rounds =>
        {
            rounds.Clear();
            rounds.Add(Round(EasyRound + """, "NodeLocation": 2 """));
            rounds.Add(Round($$""" "NodeLocation": 3, "Rewards": [{"Currency": 2, "Amount": {{Gems}}}] """));
        });
        var robin = table.Join(prepared: Traveller.Prepared with { Gems = 0 });
        robin.Tap("JourneysToastController");
        // Kept from here because the toast is gone after the claim, and the map must then be
        // opened by its happening.
        var journey = GameModel.getInstance().CurrentHappeningData!;
        robin.PlayRound();
        AwaitGoal();

        Restart();
        robin.Tap("JourneysToastController");
        AwaitGoal();
        robin.Tap("JourneysCompletedPopup/Continue");
        robin.Until("the prize is claimed", () => Progress.TotalMapCompletions == 1);
        robin.Expect("the toast has gone", robin.Sees("JourneysToastController") == null);

        Restart();
        robin.CloseAllUntil("the gems have come", () => Purse.Gems.Amount >= Gems && !PopupManager.IsPopupOpen);
        JourneysMatchEventMethods.Get().OpenFromHome(journey);
        robin.Wait(4);
        robin.Expect("the map is open, and offers nothing", robin.Reads("Stages 1/1") && !PopupManager.IsPopupOpen);
        // Between 500 and 999 gems leaves room for small gifts from elsewhere, while a second
        // payment would reach 1000.
        robin.Expect("all was counted once", Purse.Gems.Amount < 2 * Gems && UserStateUtil.Data.TotalJourneysEventsCompleted == 1);

        void AwaitGoal() => robin.CloseAllUntil("the goal is reached", () => robin.Sees("JourneysCompletedPopup") != null);

        void Restart()
        {
            robin = table.Join(dataFolder: table.Kill(robin));
            robin.Until("the player is home", () => HomeScreen.getInstance() != null, 60);
            robin.Until("the events are there", () => QuintleHappeningsMethods.Get()!.Initialised);
        }
    }
}
