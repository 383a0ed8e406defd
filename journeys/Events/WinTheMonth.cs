/*
 * Follows one player through a month's ranking, from the intro to the medal. Robin scores by
 * playing a match, Kim gets a single point so that there is a rival below, and both the world's
 * list and the language's list must name Robin. Then time jumps past the end of the month, where
 * the final popup has to survive a visit to a player's page and three visits to the shop before it
 * is claimed. A second return shows that the claim can't be repeated. League, Purse and
 * UserStateUtil are static and speak for whoever is at the table, so the order of joining, leaving
 * and entering matters.
 */
using Engine;
using Global;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>A match counts for the month's ranking; when the month is over its winner gets a medal, once.</summary>
public sealed class WinTheMonth : Journey
{
    public override void Play(Table table)
    {
        table.AnnouncesEvents = true;
        table.RunOnlyEvent("globalLeaderboard");
        var robin = table.Join(prepared: new Prepared { Level = 7 });
        robin.Tap("GlobalLeaderboardIntroPopup/Continue");
        robin.Tap("GotIt");
        robin.Wait(1);
        robin.EscapeUntil("home is free", () => robin.Sees("Play") is { } play && robin.IsOpen(play));
        // Kept now because the length of the later jump is worked out from this happening.
        var month = League.GetActiveHappening()!;

        robin.PlayAMatch();
        robin.Wait(3);
        var kim = table.Join("Kim", new Prepared { Level = 7 });
        kim.UntilEventsAreKnown();
        // Committed while Kim is at the table, so the point is Kim's; a single point leaves first
        // place to Robin's match.
        League.CommitValueToLeaderboards(1);
        kim.Wait(1);
        table.Leave(kim);

        robin.Enter();
        robin.EscapeUntil("the toast can be pressed", () => Find.First<GlobalLeaderboardToastController>() is { } toast && robin.IsOpen(toast.Object));
        robin.Tap(Find.First<GlobalLeaderboardToastController>()!.Object);
        robin.Until("the world's list names Robin", () => robin.Reads("June") && robin.Reads("World") && robin.Reads("Robin"));
        robin.Until("and Kim, who has come since", () => robin.Reads("Kim"));
        robin.Wait(0.5f);
        robin.Tap("Selector/Next");
        // The list of the world names Robin too, so "World" must be gone before the name proves
        // anything about the language.
        robin.Until("so does that of the language", () => robin.Reads("English") && !robin.Reads("World") && robin.Reads("Robin"));

        // ReturnAfter hands back the player to go on with, so the variable has to be replaced.
        robin = robin.ReturnAfter(HappeningsTimeUtil.TimeUntilEnds(month) + TimeSpan.FromHours(2));
        robin.EscapeUntil("the final lists are shown", () => PopupManager.Instance!.CurrentPopup?.Get<GlobalLeaderboardEndedPopup>() != null);
        robin.Wait(1);
        robin.Tap(Find.First<GlobalLeaderboardView>()!.PlayerItem.Object);
        robin.Wait(1);
        robin.Expect("the popup makes way for a player's page", robin.Sees("GlobalLeaderboardEndedPopup") == null && SlidesScript.IsSlideOpen);
        // For each balance one Escape must close the shop alone and leave the page beneath it
        // open.
        foreach (var balance in new[] { "Tickets", "Gems", "Coins" })
        {
            robin.Tap("Balances/" + balance);
            robin.Until("the shop comes over that page", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.MiniShop);
            robin.Wait(1);
            robin.Picture("shop");
            robin.Press(Key.Escape);
            robin.Wait(1);
            robin.Picture("page");
            robin.Expect("which is there again", SlidesScript.IsSlideOpen && !PopupManager.IsPopupOpen);
        }
        robin.Press(Key.Escape);
        robin.Until("it is back, unclaimed", () => robin.Sees("GlobalLeaderboardEndedPopup") != null && League.HasRewardHappening(out _));
        // Read before the claim, since the payment is recognised only by the sum having grown.
        var gems = Purse.Gems.Amount;
        robin.Tap("GlobalLeaderboardEndedPopup/Claim");
        robin.EscapeUntil("the prizes are paid", () => Purse.Gems.Amount > gems && !PopupManager.IsPopupOpen);
        // Two firsts from one month, one for each list, and no other medals.
        robin.Expect("with gold in the world and in the language", UserStateUtil.PublicData.CollectionEventMedals is [2, 0, 0]);

        robin = robin.ReturnAfter(TimeSpan.FromMinutes(5));
        robin.UntilEventsAreKnown();
        robin.Expect("the month owes nothing more", !League.HasRewardHappening(out _));
    }
}
