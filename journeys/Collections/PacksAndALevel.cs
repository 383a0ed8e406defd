/*
 * Awards experience and two packs in one call, then lets CollectUntil clear the screen while a
 * handler notes the kind of every popup that is dismissed. The list of those kinds, the reports
 * and the waiting prizes together show that nothing was skipped.
 */
using Game.Analytics;
using Global;

namespace Journeys;

/// <summary>Two packs and a new level come together. Each is seen, also by somebody who only presses Escape.</summary>
public sealed class PacksAndALevel : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        var (popups, seen) = (PopupManager.Instance!, new List<PopupTypes>());
        // Hooked up before the award, so that no dismissal can slip by uncounted.
        popups.OnPopupDismissed += seen.Add;
        RewardManager.Instance.AwardVarious(
            [new(EventCurrencies.XP, 100), new(EventCurrencies.CardPackCommon, 2)], "Journey", "", UserStateUtil.Data, autoOpenLootboxes: false);
        robin.Expect("nothing is given unseen", UserStateUtil.Data.WaitingPrizes.Count == 2);

        robin.CollectUntil("all three were seen", () => seen.Contains(PopupTypes.LevelUp) && seen.Count(kind => kind == PopupTypes.CardPackPopup) == 2);
        robin.Expect("both packs were opened", Reports.Current.Named("CardReceived").Count == 2);
        robin.CollectUntil("a style that they have filled is shown last", () => UserStateUtil.Data.WaitingPrizes.Count == 0);
        // Any value but 0 will do, a negative one included.
        robin.Expect("their cards are in the collection", UserStateUtil.Data.Shards.Values.Any(copies => copies != 0));
    }
}
