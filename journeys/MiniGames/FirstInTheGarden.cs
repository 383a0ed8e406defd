/*
 * Goes through the mini game's first visit in one sitting: two popups lead to the map, a first try
 * is resigned after its lesson, and a second try is won. One Player and one Gardener serve
 * throughout, and each step needs the screen that the step before has left. The stored progress is
 * read after both tries, because resigning must leave the lesson uncompleted while the win must
 * complete it.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>From the popup at home to the first level and its lesson, which comes again until the level is won.</summary>
public sealed class FirstInTheGarden : Journey
{
    private static int Tickets => InventoryController.Instance.GetCurrencyAmount(EventCurrencies.MiniGameTicket, MiniGameTickets.ItemId);

    public override void Play(Table table)
    {
        table.AnnouncesEvents = true;
        table.RunOnlyEvent("miniGame");
        var robin = table.Join(prepared: new() { Level = Gardener.OpenAtLevel });
        var gardener = new Gardener(robin);
        robin.Tap("MiniGamesIntroPopup/Continue");
        robin.Tap("MiniGamesExplanationPopup/Continue");
        // The ten tickets are the stock from which the next check counts: 10 before PlayRound, 9
        // after it.
        robin.CloseAllUntil("ten tickets and the map are there", () => Tickets == 10 && CanPlay(robin));

        robin.Tap("PlayRound");
        gardener.AwaitTiles();
        robin.Expect("a ticket is spent", Tickets == 9);
        // Stops at the wait step, so that the two clicks below fall into the middle of the lesson.
        gardener.FollowLesson(until: step => step is RuruVeze.WaitStep);
        gardener.Click(gardener.Free[0]);
        gardener.Click(gardener.Free[0]);
        gardener.FollowLesson();
        robin.Expect("two clicks after the first three count", gardener.Rack.Count == 2);
        robin.Tap("Menu");
        robin.Tap("Resign");
        robin.Tap("Leave");
        robin.CloseAllUntil("the map is back", () => CanPlay(robin));
        robin.Expect("the lesson isn't over", gardener.Progress.CompleteTutorialLevels.Count == 0);

        robin.Tap("PlayRound");
        gardener.AwaitTiles();
        robin.Expect("the lesson comes again", gardener.Game.Tutorial.CurrentStep != null);
        robin.Picture("lesson");
        gardener.FollowLesson();
        gardener.Win();
        robin.Picture("won");
        robin.CloseAllUntil("the next level can be played", () => CanPlay(robin));
        // The list pattern asks for exactly one entry, so a lesson noted twice would fail too.
        robin.Expect("the level and its lesson are done", gardener.Progress is { Level: 1, CompleteTutorialLevels: [0] });
        robin.Picture("map");
        robin.EscapeUntil("the toast is at home", () => !SlidesScript.IsSlideOpen && Find.First<MiniGameToastController>() != null);
    }

    private static bool CanPlay(Player player) => player.Sees("PlayRound") is { } play && player.IsOpen(play);
}
