/*
 * Takes two newcomers through one shared table, from the first terms to a rematch. Play is the
 * script, and its order matters, because nearly every step waits for what the other player has
 * just done. The link that Invite reads from the clipboard passes from Robin's game to Kim's, and
 * the account name then lets Robin search for her. Learn, TakeName, PlayRound and Chat leave a
 * player ready for the next step by waiting for the guide, for popups or for the turn.
 */
using Engine;
using Game.Social;
using Global;

namespace Journeys;

/// <summary>
/// Robin has just learned the game and invites Kim, who begins with that invitation. While she still learns, Robin finds her
/// by name and challenges her. They are friends, play, chat, and play again.
/// </summary>
public sealed class FirstEvening : Journey
{
    public override void Play(Table table)
    {
        table.IsShared = true;
        var host = new Duellist(table.JoinAsNewcomer().AcceptTermsAndLanguage());
        var robin = host.Player;
        Learn(robin);
        var link = Invite(robin);
        TakeName(robin, "Robin");

        var guest = new Duellist(table.JoinAsNewcomer("Kim"));
        var kim = guest.Player;
        // The link comes in before Kim accepts the terms, so it has to be kept until there is an
        // account to befriend Robin with.
        IncomingLinks.Receive(link);
        kim.AcceptTermsAndLanguage();
        // PlayerName may still be null here, and null compared with true keeps the wait going.
        // Once a '#' is in it, the search below can use the name.
        kim.Until("Kim has an account", () => kim.Account.PlayerName?.Contains('#') == true);
        host.Search(kim.Account.PlayerName!);
        robin.Tap("Found/Add");
        robin.Until("a match is offered", () => robin.Reads("How about a match right away?"));
        robin.Tap("Confirm");
        PlayRound(host);

        Learn(kim);
        // Robin's challenge is already out, yet no match report counts until Kim accepts it
        // further down.
        kim.Expect("nobody else came before Robin", GameModel.getInstance().activeMatchReports.Count == 0);
        kim.Expect("the invitation has made Robin a friend", FriendsListController.Instance.IsFriend(robin.Account.PlayerName!));
        TakeName(kim, "Kim");
        guest.TapCard("ChallengeCard", "Accept");
        PlayRound(guest);
        guest.AwaitTurn();
        Chat(kim, "Hello Robin");
        robin.Until("Robin reads it", () => robin.Reads("Hello Robin"));
        host.AwaitTurn();
        robin.Until("her new name stands over the open match", () => robin.Reads("Kim"), 40);

        // Round 1 went from Robin to Kim. Even rounds now begin with Kim and odd ones with Robin,
        // so whoever closes a round opens the next: Kim, Robin, then Robin, Kim.
        for (var round = 2; round <= 5; round++)
        {
            var (first, second) = round % 2 == 0 ? (guest, host) : (host, guest);
            PlayRound(first);
            PlayRound(second);
        }

        host.AwaitResult();
        guest.AwaitResult();
        kim.Tap("OutroNewGame");
        // Robin waits for Kim's invitation before tapping the same button, so that the second tap
        // meets her rematch. The equal RoomId shows that it did.
        host.AwaitInvite();
        robin.Tap("OutroNewGame");
        host.AwaitTurn();
        robin.Expect("they play the same rematch", host.Report.RoomId == guest.Report.RoomId);
    }

    private static void Learn(Player player)
    {
        var pupil = new Pupil(player) { IsInAHurry = true };
        pupil.FollowUntil("the guide has shown everything", () => pupil.IsFree);
    }

    /// <summary>The guide still has tips for both.</summary>
    private static void PlayRound(Duellist duellist)
    {
        var player = duellist.Player;
        duellist.AwaitTurn();
        // The pause comes before the check, because a tip that has not opened yet would pass for
        // silence.
        player.Wait(1);
        new Pupil(player).FollowUntil("the guide is silent", () =>
            !TutorialManager.Instance.IsGuiding && !PopupManager.IsPopupOpen && player.Sees("WildcardConfirmation/Use") == null);
        duellist.PlayRound();
    }

    /// <summary>
    /// Copies the invitation and returns its last piece after a space. From "Come and play Quintle
    /// with me! " and the link, the link is left, so it must end the text and hold no space.
    /// </summary>
    private static string Invite(Player player)
    {
        player.Tap("SocialTab");
        player.Wait(0.5f);
        player.Tap(player.Stage.Root.FindAll<ExternalLinkItem>().First().Object);
        player.Tap("Copy");
        var link = Clipboard.Current.Text.Split(' ')[^1];
        player.Press(Key.Escape);
        return link;
    }

    /// <summary>
    /// Renames the player and claims the gift. The gift comes with the first change of name, so a
    /// second call for the same player would look for a gift that isn't there. The '#' in the check
    /// keeps "Robin" from being satisfied by a longer name such as "Robinson#".
    /// </summary>
    private static void TakeName(Player player, string name)
    {
        player.Tap(TutorialTerms.TAG_AREA_HOME_PROFILE);
        player.Tap("ChangeName");
        player.Tap("Pencil");
        player.Type(name);
        player.Tap("Typing/Use");
        player.Until("the name is taken", () => player.Account.PlayerName!.StartsWith(name + "#", StringComparison.Ordinal));
        player.Tap("Gift/Claim");
        player.Until("the gems have come", () => !PopupManager.IsPopupOpen);
    }

    private static void Chat(Player player, string words)
    {
        player.Tap("ChatButton");
        player.Wait(0.5f);
        player.Tap("ChatField");
        player.Type(words);
        player.Press(Key.Enter);
        player.Wait(0.3f);
        // Closes the chat, so that the player's next steps find the match in front.
        player.Press(Key.Escape);
    }
}
