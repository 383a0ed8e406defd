/*
 * Ranks Kim and Robin in one cup, moves the clock past its end and has Robin claim the prize. The
 * game is killed right after the claim and joined again from the same folder. The sum due is
 * worked out before the claim, so that a lost payment and a double one both show.
 */
using Engine;
using Global;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>Two players meet in the cup's ranking. When it is over the winner is paid once, though the game dies at the claim.</summary>
public sealed class ClimbACup : Journey
{
    public override void Play(Table table)
    {
        table.IsShared = true;
        table.RunOnlyEvent("highscore");
        var kim = table.Join("Kim", new Prepared { Level = 7 });
        kim.UntilEventsAreKnown();
        var cup = Cups.GetActiveHappening()!;
        // Kim's score of 1 is entered without a match, low enough for Robin's played match to beat
        // it.
        kim.Score(cup, 1);
        kim.OpenCup();
        kim.Tap("FirstHere/Invite");
        kim.UntilPopup<ShareLinkPopup>();
        kim.Press(Key.Escape);

        var robin = table.Join("Robin", new Prepared { Level = 7, Gems = 0 });
        robin.OpenCup();
        robin.Tap("PlayEvent");
        robin.PlayToTheEnd();
        robin.CloseAllUntil("the page ranks both", () => robin.Sees("PlayEvent") != null && robin.Reads("Kim") && robin.Reads("Robin"));
        robin.Expect("Robin leads", HappeningRoomMethods.GetMyPosition(Cups.GetHappeningRoom(cup)) == 1);
        kim.Until("Kim sees Robin too", () => kim.Reads("Robin"));
        table.Leave(kim);

        robin.Enter().EscapeUntil("home is free", () => !SlidesScript.IsSlideOpen && !PopupManager.IsPopupOpen);
        // Five minutes past the end the cup is over but the prizes are still being settled. The
        // player that comes back replaces the old one, which must not be used any more.
        robin = robin.ReturnAfter(HappeningsTimeUtil.TimeUntilEnds(cup) + TimeSpan.FromMinutes(5));
        robin.Wait(3);
        var prize = Cups.GetEventContent<LeaderboardEventConfiguration>(cup)!.LeaderboardConfigs![0].Rewards;
        // Only the gems among the first place's rewards are added to what Robin holds: with 0 held
        // and a prize of 50 gems, 50 are due.
        var due = Purse.Gems.Amount + prize.Where(reward => reward.Currency == EventCurrencies.Gem).Sum(reward => reward.Amount);
        robin.Tap("areaEventsTab");
        robin.Tap("Finished");
        robin.Until("the page speaks of the prizes", () => robin.Reads("Prizes are on their way"));
        // Another hour takes the page from waiting to the result.
        table.Skip(TimeSpan.FromHours(1));
        robin.UntilPopup<LeaderboardFinishedPopup>();
        robin.Expect("the place is named", Find.First<LeaderboardFinishedPopup>()!.Description.Content.Contains("1st"));
        robin.Expect("the page says no more that they will come", !robin.Reads("Prizes are on their way"));
        robin.Tap("LeaderboardFinishedPopup/Claim");
        robin.UntilPopup<LeaderboardRewardPopup>();

        // Kill hands back the data folder, so the new game starts from what had been written by
        // then.
        robin = table.Join(dataFolder: table.Kill(robin)).AtHome();
        // The amount must match exactly. Prizes paid twice would overshoot it and never satisfy
        // the wait.
        robin.EscapeUntil($"{due} gems are there", () => Purse.Gems.Amount == due && !PopupManager.IsPopupOpen);
        robin.Tap("areaEventsTab");
        robin.Wait(3);
        robin.Expect("nothing is offered or paid again", Find.First<LeaderboardFinishedPopup>() == null && robin.Account.Gems == due);
    }
}
