using Global;
using static Journeys.Traveller;

namespace Journeys;

/// <summary>
/// The service goes away as a live round is begun, and the player gives up waiting and closes the window. The next day
/// begins at home, and the round has its opponent.
/// </summary>
public sealed class LiveRoundInAnOutage : Journey
{
    public override void Play(Table table)
    {
        table.PlanJourney(rounds => rounds[0] = Round(""" "GamePlayType": 3, "AIDifficulty": 0.7, "NodeLocation": 1 """));
        var robin = table.Join(prepared: Traveller.Prepared);
        robin.Tap("JourneysToastController");
        robin.Until("the round can be played", () => robin.Sees("JourneyRound_1/PlayRound") != null);
        table.StopService();
        robin.Tap("PlayRound");
        robin.UntilScene(SceneNames.MatchIntro);
        table.Leave(robin);
        table.StartService();

        robin = table.Join(dataFolder: robin.DataFolder);
        robin.UntilScene(SceneNames.Home);
        robin.Until("the events are there", () => QuintleHappeningsMethods.Get()!.Initialised);
        robin.Wait(30);
        robin.Expect("the player is left in peace", robin.Stage.Scenes.Active == SceneNames.Home);

        robin.CloseAllUntil("the journey can be opened", () => robin.Sees("JourneysToastController") != null && !PopupManager.IsPopupOpen);
        robin.Tap("JourneysToastController");
        robin.PlayRound(() =>
        {
            var match = GameModel.getInstance().currentMatchReport!;
            robin.Expect("somebody plays against Robin", match is { Opponent: not OpponentType.None, IsOfflineMatch: false });
            robin.Expect("and has a name", LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().DisplayName is { Length: > 0 });
        });
        robin.Expect("the round was counted", Progress.EventRoundsPlayed is [0]);
    }
}
