/*
 * Runs a chat between two players in one match, each with their own screen, and then lets Robin
 * block, unblock and block Kim again. The bubble counts carry through the whole scene, so a
 * message added or removed early changes the numbers expected later. Say sends a line and Bubbles
 * reads what stands in the open chat. At the end Robin gives up, to show what a block and an open
 * chat do to the result.
 */
using Engine;
using Global.ChatSystem.UI;

namespace Journeys;

/// <summary>The guide greets an empty chat, faces and stickers stand in it, and nothing passes a block until it is lifted.</summary>
public sealed class ChatAndBlock : Journey
{
    public override void Play(Table table)
    {
        var (challenger, guest) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        var (robin, kim) = (challenger.Player, guest.Player);
        robin.TakePortrait("fox");
        challenger.Challenge(guest.Id);
        guest.Accept();
        guest.AwaitTurn();

        robin.Tap("ChatButton");
        robin.Until("the guide greets", () => robin.Reads("Say hello!"));
        robin.Wait(0.5f);
        robin.Type("مرحبا 👋");
        robin.Press(Key.Enter);
        robin.Wait(0.3f);
        // Ten letters over the limit: 450 arrive, so below a run of 450 is found and one of 451
        // isn't.
        Say(robin, new string('w', 460));
        robin.Until("the guide has left", () => !robin.Reads("Say hello!"));

        kim.Until("two are unread", () => ChatController.Instance!.NewMessageAlert.Count.Number == 2);
        kim.Tap("ChatPreview");
        kim.Until("one face stands beside both", () => kim.Sees("Messages/Speaker").Shows(Game.Widgets.Portrait.AsPicture("fox")));
        kim.Expect("they have a date and times", kim.Reads("Today") && Bubbles(kim).TrueForAll(bubble => bubble.Time.Content != ""));
        kim.Expect("they are as typed, up to the limit", kim.Reads("مرحبا 👋") && kim.Reads(new string('w', 450)) && !kim.Reads(new string('w', 451)));
        kim.Wait(0.5f);
        kim.Tap("Say hello");
        Say(kim, ":cool:");
        // Two bubbles from Robin, Kim's tapped greeting and her sticker make four.
        robin.Until("the sticker comes", () => robin.Sees("Messages/Sticker") != null && Bubbles(robin).Count == 4);

        robin.Tap("ChatOptions");
        robin.Tap("Block");
        robin.Until("the panel replaces the chat", () => robin.Reads("You blocked Kim") && robin.Sees("ChatField") == null);
        // Has to come before the message, whose refusal is expected here.
        kim.Tolerate("blocked");
        Say(kim, "Hello?");
        kim.Until("that is marked as not sent", () => Bubbles(kim)[^1].IsUnsent);

        robin.Tap("Unblock");
        robin.Wait(0.5f);
        robin.Expect("the chat is back without it", Bubbles(robin).Count == 4);
        // The unsent message is still Kim's last bubble; sending it again makes the fifth on
        // Robin's side.
        kim.Tap(Bubbles(kim)[^1].RetryButton.Object);
        robin.Until("now it arrives", () => Bubbles(robin).Count == 5);

        robin.Tap("ChatField");
        robin.Press(Key.Escape);
        robin.Until("one Escape leaves the chat", () => robin.Sees("ChatPage") == null);
        // Robin has left the chat, so the sticker shows in the preview of the match instead of as
        // a bubble.
        Say(kim, ":wow:");
        robin.Until("a sticker pops up as its picture", () => robin.Sees("ChatPreview/Sticker") != null && !robin.Reads(":wow:"));

        robin.Tap("ChatButton");
        robin.Tap("ChatOptions");
        robin.Tap("Block");
        robin.Until("Kim is blocked again", () => robin.Reads("You blocked Kim"));
        // Pressed at once, without a wait, to meet the menu while it closes; the second round
        // waits 1 first and covers the quiet case.
        robin.Press(Key.Escape);
        robin.Until("Escape leads back to the match, though the menu is still closing", () => robin.Sees("ChatPage") == null);
        robin.Tap("ChatButton");
        robin.Wait(1);
        robin.Press(Key.Escape);
        robin.Until("and so it does later", () => robin.Sees("ChatPage") == null);
        challenger.GiveUp();
        robin.Until("the result is shown", () => robin.Sees("OutroNewGame") is { } onwards && robin.IsOpen(onwards), 60);
        robin.Expect("no rematch is offered with whom the player has blocked", !robin.Reads("Rematch"));

        // Kim's chat has stayed open since her greeting. The wait gives a badge time to appear too
        // early, and her Escape then clears the way for it.
        kim.Wait(4);
        kim.Expect("Kim, who still chats, sees no badge before the result", kim.Sees("RivalryBadgePopup") == null);
        kim.Press(Key.Escape);
        kim.Until("but after it", () => kim.Sees("RivalryBadgePopup") != null, 4);
    }

    private static void Say(Player player, string words)
    {
        player.Tap("ChatField");
        player.Type(words);
        player.Press(Key.Enter);
        player.Wait(0.3f);
    }

    /// <summary>
    /// Needs the chat open, since without Messages there is nothing to search. The list is a
    /// snapshot, so conditions call this anew each time.
    /// </summary>
    private static List<ChatBubble> Bubbles(Player player) => [.. player.Sees("Messages")!.FindAll<ChatBubble>()];
}
