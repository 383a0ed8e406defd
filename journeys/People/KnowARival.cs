/*
 * Gives Robin a first win over Kim and follows what comes of it: a badge, the score and chart
 * behind the portrait, a friendship and a new match. AwaitResult returns the number of badges,
 * which is checked for loser and winner. The second match is left after Kim's first word, so that
 * the cards of both must name Robin as the one to move.
 */
namespace Journeys;

/// <summary>Robin's first win over Kim brings a badge. Her portrait leads to their history, and from there to the next match.</summary>
public sealed class KnowARival : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        kim.TapCard("ChallengeCard", "Accept");
        robin.PlayRound();
        robin.Player.Until("Kim is awaited", () => robin.IsWaiting);
        robin.GoHome();
        kim.PlayRound();
        kim.AwaitTurn();
        // Kim gives up in the second round, after both have played the first, so the win is
        // Robin's whatever the words were.
        kim.GiveUp();
        kim.Player.Expect("a loss brings no badge", kim.AwaitResult() == 0);
        robin.TapCard("RoomMatch", "See result");
        robin.Player.Expect("the first win brings one", robin.AwaitResult() == 1);
        kim.Player.Tap("OutroHome");
        robin.Player.Tap("OutroHome");

        robin.AwaitCard("FriendCard", "Rematch");
        robin.Player.Tap("FriendCard/Profile");
        robin.Player.Until("both sides are shown", () => robin.Player.Sees("Rivals") != null);
        // The viewer's own wins come first.
        robin.Player.Expect("with their wins", robin.Player.Sees("Rivals/Wins")!.Find<Engine.Text>()!.Content == "1 : 0");
        robin.Player.Expect("and the chart", robin.Player.Sees("RivalAverage") != null);
        // One win stands as 1 of 5 on one badge, while the others are still at 0.
        robin.Player.Expect(
            "each badge says what comes next", robin.Player.Reads("1 / 5") && robin.Player.Reads("0 / 1") && robin.Player.Reads("0 / 500"));
        robin.Player.Wait(0.5f);
        robin.Player.Tap("TheirBadges");
        // "1 / 5" was on the screen a moment ago as Robin's progress, so its absence shows that
        // the badges have changed sides.
        robin.Player.Expect("Kim has no win yet", !robin.Player.Reads("1 / 5"));

        robin.Player.Tap("Actions/Friendship");
        // Deny turns down what the popup asks, not the friendship: Kim is a friend right after it.
        robin.Player.Tap("Deny");
        robin.Player.Until("she is a friend now", () => robin.Player.Reads("Remove"));
        robin.Player.Tap("Actions/Match");
        kim.TapCard("ChallengeCard", "Accept");
        kim.PlayRound();
        kim.Player.Until("Robin is awaited", () => kim.IsWaiting);
        kim.GoHome();
        robin.AwaitTurn();
        // Robin goes home without playing, so the move stays open and both cards can be compared.
        robin.GoHome();
        kim.AwaitCard("RoomMatch", "Robin’s move");
        robin.AwaitCard("RoomMatch", "Your move");
    }
}
