/*
 * Makes two players alike, checks that each is suggested to the other, and lets both issue a
 * challenge. Robin's goes out from a card and must reach Kim marked as a suggestion; Kim's goes
 * out from the carousel while Robin's is still unanswered. Both must land in the same room.
 */
using Global;

namespace Journeys;

/// <summary>Two who play alike are suggested to each other. One challenges from the card, the other from the carousel: they meet.</summary>
public sealed class PickedForYou : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        Duellist.MakeAlike(robin, kim);
        foreach (var (player, other) in new[] { (robin.Player, "Kim"), (kim.Player, "Robin") })
        {
            var cards = player.Enter().Stage.Root.FindAll<JustForYouTileItem>().Where(card => !card.IsVacant).ToList();
            // The pattern wants exactly one filled card whose note isn't empty; a second
            // suggestion would fail as well.
            player.Expect("the other is suggested, with a reason", cards is [{ Card.Note.Content.Length: > 0 } card] && card.DisplayName == other);
        }

        robin.TapCard("SuggestionCard", "Challenge");
        kim.Player.Until("the home tab counts the challenge", () => GameShell.getInstance().GetBadgeAlertLevel(BadgeType.Home) == 1, 2);
        kim.Player.Expect("it is known as a suggested one", kim.AwaitInvite().IsJustForYou());

        // Swipes until the banner is within 10 of the middle: at 120 it goes on, at 4 it stops. A
        // banner that isn't seen counts as endlessly far away. After ten swipes without success
        // the Expect inside fails, which keeps the loop from running for ever.
        for (var swipes = 0; Math.Abs(kim.Player.Sees("JFYBanner")?.Box.CanvasMiddle.X ?? float.MaxValue) > 10; swipes++)
        {
            kim.Player.Expect("the suggestion comes round", swipes < 10);
            kim.Player.Drag(new(60, 380), new(-60, 380), 0.1f);
            kim.Player.Wait(1);
        }

        kim.Player.Tap("JFYBanner/Action");
        kim.AwaitTurn();
        robin.AwaitTurn();
        robin.Player.Expect("who challenge each other play one match", robin.Report.RoomId == kim.Report.RoomId);
    }
}
