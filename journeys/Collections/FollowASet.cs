/*
 * Gives Robin a card of two sets while the ocean journey alone runs, and opens the hub. From there
 * it goes down to the set and an album, back up with Escape, and on to the map by the set's own
 * button.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>While a set's journey runs, the hub leads through the set and one of its albums to the map.</summary>
public sealed class FollowASet : Journey
{
    public override void Play(Table table)
    {
        table.RunOnlyJourney("JourneyOcean");
        var robin = table.Join(prepared: Traveller.Prepared);
        robin.Until("the events are there", () => QuintleHappeningsMethods.Get()!.Initialised);
        // Both sets get a card, so Pumpkin can't be missing from those in progress just for want
        // of one.
        foreach (var tile in new[] { "Pearl", "Pumpkin" })
        {
            UserStateUtil.Data.Shards[RewardUtil.GetUnlockable(tile)!.ShardsToUnlock[0].ConsumableID] = 1;
        }

        SlidesScript.getInstance().ShowTilesHub();
        robin.Wait(0.6f);
        robin.Picture("hub");
        robin.Expect("only the set that can be won now is in progress", robin.Reads("Pearl") && !robin.Reads("Pumpkin"));
        var end = JourneysMatchEventMethods.Get().GetActiveHappening()!.EndTimeUtc;
        // An event that ends at midnight has an end date one day past its last day: with an end at
        // 0:00 on the 8th, a banner should not name the 8th.
        robin.Expect("no banner names the day after the last", !robin.Reads(end.ToShortDateStringCultureDependent()));
        robin.Tap("SetBanner");
        robin.Tap("SetTile4");
        robin.Until("the album is in front", () => robin.Reads("Mermaid"));
        robin.Press(Key.Escape);
        robin.Wait(0.3f);
        // Full opacity is asked for too, so the set has to be faded in and not merely be the
        // current popup.
        robin.Expect("the set is back", PopupManager.Instance!.CurrentPopup is { Name: "TileThemedSetPopupController", Opacity: 1 });
        robin.Tap("TileThemedSetPopupController/GoToEvent");
        robin.Until("the map is open", () => SlidesScript.getInstance().IsShowing(SlideType.Journeys));
    }
}
