/*
 * Clears the announcement of a collection, plays matches until five things are found, and waits
 * until the prizes for them are paid. Then it opens the progress from the toast and compares the
 * number shown with the saved one.
 */
using Engine;
using Global;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>The collection is announced, a match brings its things home, and the first prize is paid.</summary>
public sealed class CollectInAMatch : Journey
{
    public override void Play(Table table)
    {
        table.AnnouncesEvents = true;
        table.RunOnlyEvent("collection");
        var robin = table.Join(prepared: new Prepared { Level = 7 });
        robin.UntilPopup<CollectionPopup>();
        robin.Tap("CollectionPopup/Continue");
        robin.Tap("GotIt");
        robin.EscapeUntil("the toast is there", () => Find.First<CollectionToastController>() != null && !PopupManager.IsPopupOpen);

        // A function and not a value, so that every use reads the state as it is by then.
        var collected = () => UserStateUtil.Data.CollectionUserState;
        // Stops after four matches at the latest. With 3 things from the first and 4 from the
        // second it ends at 7; if four matches bring fewer than 5, the check below fails.
        for (var matches = 0; matches < 4 && collected().ObtainedCollectables < 5; matches++)
        {
            robin.PlayAMatch();
            robin.Wait(3);
            robin.EscapeUntil("home is free", () => robin.Sees("Play") is { } play && robin.IsOpen(play));
        }

        var happening = Collection.GetActiveHappening()!;
        robin.Expect("things were collected", collected().ObtainedCollectables >= 5);
        // The last tier paid must be the last one passed, with nothing still owed and no popup in
        // the way of the tap on the toast.
        robin.EscapeUntil(
            "every prize on the way is paid",
            () => collected().LastRewardTierCashedOut == Collection.GetPreviousCollectionTier(happening)
                && UserStateUtil.Data.Owed is [] && !PopupManager.IsPopupOpen);
        robin.Tap(Find.First<CollectionToastController>()!.Object);
        robin.UntilPopup<CollectionProgressPopup>();
        robin.Expect("the progress is shown", robin.Reads($"{collected().ObtainedCollectables} / "));
    }
}
