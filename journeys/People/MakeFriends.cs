/*
 * Brings Robin and Kim together through the search and then watches the cards on their home
 * screens. The two take turns at being the one who sits at home while the other moves, and the
 * waits given Promptly check that the card follows by itself. A refusal that is broken off must
 * leave the challenge as it was.
 */
using Global;

namespace Journeys;

/// <summary>
/// Robin finds Kim by name and challenges her. She nearly declines, then plays. Whoever sits at home sees the card
/// change within two seconds, without a click.
/// </summary>
public sealed class MakeFriends : Journey
{
    /// <summary>
    /// The limit in seconds for a change to reach a player who does nothing.
    /// </summary>
    private const float Promptly = 2;

    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Player.Tap("SocialTab");
        // Searching in capitals shows that the case of a name doesn't matter.
        robin.Search(kim.Player.Account.PlayerName!.ToUpperInvariant());
        robin.Player.Wait(0.5f);
        robin.Player.Tap("Found/Add");
        robin.Player.Until("a match is offered", () => robin.Player.Reads("How about a match right away?"));
        robin.Player.Tap("Confirm");

        kim.AwaitCard("ChallengeCard", "Accept", Promptly);
        // Place 0 is the first card. As long as no card is seen, or IsOnline is null, the
        // condition is false and the wait goes on.
        kim.Player.Until("it comes first, from one who is online", () => kim.Player.Sees("ChallengeCard") is { Place: 0 } card
            && card.Get<ChallengeTileItem>()!.Card.IsOnline == true, Promptly);
        kim.Player.Expect("following is one-sided", FriendsListController.Instance.FriendUserIds.Count == 0);
        robin.PlayRound();
        robin.Player.Until("Kim is awaited", () => robin.IsWaiting);
        robin.GoHome();
        robin.AwaitCard("RoomMatch", "Kim’s move");

        kim.Player.Tap("ChallengeCard/Reject");
        // Reject merely opens a question. Closing that leaves the challenge standing, so Accept
        // still works on the next line.
        kim.Player.Tap("DeclineDecisionPopup/Close");
        kim.TapCard("ChallengeCard", "Accept");
        kim.PlayRound();
        robin.AwaitCard("RoomMatch", "Your move", Promptly);

        // Kim's first word closed round 1, so this one opens round 2 and Robin is awaited.
        kim.PlayRound();
        kim.Player.Until("Robin is awaited", () => kim.IsWaiting);
        kim.GoHome();
        kim.AwaitCard("RoomMatch", "Robin’s move");
        kim.Player.Expect("the challenge has become that card", kim.Player.Sees("ChallengeCard") == null);

        robin.Player.Tap("SocialTab");
        robin.Player.Wait(0.5f);
        robin.TapCard("RoomMatch", "Your move");
        robin.PlayRound();
        kim.AwaitCard("RoomMatch", "Your move", Promptly);
    }
}
