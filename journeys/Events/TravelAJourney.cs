/*
 * Plays two rounds of a planned journey, the first winnable with any word and the second out of
 * reach. The plan is edited before Robin joins; then the popup leads to the map, the first round
 * is won and its chest counted, and the second is entered from the event card instead and lost.
 * The chest count lives through the whole story, so the last check covers both rounds.
 */
using Global;
using static Journeys.Traveller;

namespace Journeys;

/// <summary>From the popup at home over the first bridge, with the prize on the way; a lost round is played again.</summary>
public sealed class TravelAJourney : Journey
{
    public override void Play(Table table)
    {
        table.AnnouncesEvents = true;
        table.PlanJourney(rounds =>
        {
            // These replace the first two configured rounds and leave the others alone, which is
            // why the texts still count to 9.
            rounds[0] = Round(EasyRound + """, "NodeLocation": 1, "DisplayReward": true, "Rewards": [{"Currency": 5, "Amount": 1}] """);
            rounds[1] = Round(""" "GamePlayType": 1, "ScoreTarget": 9000, "NodeLocation": 2 """);
        });
        var robin = table.Join(prepared: Traveller.Prepared);
        robin.CloseAllUntil("the journey is announced", () => robin.Sees("GoToJourney") != null);
        robin.Tap("GoToJourney");
        robin.Wait(1);
        var map = SlidesScript.getInstance().GetCurrentSlide<MapEventSlide>()!;
        robin.Expect("the map opens at its goal", map.Scroll.Scrolled.Y == 0);
        robin.Until("the first round can be played", () => robin.Sees("JourneyRound_1/PlayRound") != null);
        // Scrolled.Y was 0 at the goal, so the start lies at the other end: what is left of the
        // range must be under 200.
        robin.Expect("it has scrolled to the start", map.Scroll.Range.Y - map.Scroll.Scrolled.Y < 200 && Progress.SeenTooltip);

        var chests = 0;
        // Listening begins before the round is played, and a chest popup counts only while a slide
        // is open.
        PopupManager.Instance!.OnPopupDisplayed += popup =>
            chests += popup == PopupTypes.CurrencyChestPopup && SlidesScript.IsSlideOpen ? 1 : 0;
        robin.PlayRound();
        robin.CloseAllUntil("the next round can be played", () => robin.Sees("JourneyRound_2/PlayRound") != null);
        robin.Expect("the chest on the way has opened", chests == 1 && robin.Reads("Stages 1/9"));

        robin.Tap("MapEventSlide/Back");
        robin.CloseAllUntil("the map has gone", () => !SlidesScript.IsSlideOpen && !PopupManager.IsPopupOpen);
        robin.Tap("areaEventsTab");
        robin.Until("the card counts the round", () => robin.Sees("EventsView/JourneysEventCard")?.Get<JourneysEventCard>()!.Rounds.Label == "1/9");
        robin.Tap("EventsView/JourneysEventCard");
        robin.PlayRound();
        robin.CloseAllUntil("the lost round can be played again", () => robin.Sees("JourneyRound_2/PlayRound") != null);
        // Exactly [0, 1] means that the lost round left no second entry.
        robin.Expect("nothing was given twice", chests == 1 && Progress.EventRoundsPlayed is [0, 1]);
    }
}
