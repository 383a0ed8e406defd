/*
 * Runs a conversation during a match, from the first greeting to a report that cuts it off. Say
 * and Bubbles do the typing and counting, and the counts on both sides show that messages are
 * neither lost nor doubled. After Kim's report the match is given up, so that Robin can ask for a
 * rematch and be refused.
 */
using Engine;
using Global;
using Global.ChatSystem.UI;

namespace Journeys;

/// <summary>Two players talk during their match, until one has had enough, reports the other and is not challenged again.</summary>
public sealed class QuickChat : Journey
{
    public override void Play(Table table)
    {
        var (challenger, guest) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        var (robin, kim) = (challenger.Player, guest.Player);
        challenger.Challenge(guest.Id);
        guest.Accept();
        guest.AwaitTurn();

        robin.Tap("ChatButton");
        robin.Wait(0.5f);
        robin.Tap("Say hello");
        robin.Tap("ChatField");
        Say(robin, "<b>ok</b>");
        // The same words twice: a repeated message must not be taken for a duplicate. With the
        // greeting that makes three.
        Say(robin, "<b>ok</b>");
        kim.Until("the first words pop up", () => kim.Sees("ChatPreview") != null);
        kim.Until("three are unread", () => ChatController.Instance!.NewMessageAlert.Count.Number == 3);
        kim.Picture("preview");
        kim.Tap("ChatPreview");
        kim.Wait(0.5f);
        kim.Expect("they are shown as they were typed", Bubbles(kim) == 3 && kim.Reads("<b>ok</b>"));
        kim.Tap("Say goodLuck");
        // Looks inside the messages alone, so the phrase standing elsewhere on the screen would
        // prove nothing.
        robin.Until("the answer comes", () => robin.Sees("Messages")!.FindAll<Text>().Any(text => text.Content == "Good luck!"));
        // Robin's three and Kim's answer.
        robin.Expect("nothing stands twice", Bubbles(robin) == 4);
        robin.Picture("chat");

        kim.Tap("ChatOptions");
        kim.Tap("Report");
        kim.Wait(0.5f);
        kim.Sees("Reasons")!.Get<Game.Widgets.DropDown>()!.Chosen = 3;
        kim.Wait(0.1f);
        kim.Tap("Reason");
        kim.Type("Too much markup");
        kim.Wait(0.5f);
        kim.Tap("Submit");
        kim.Tap("ReportCompletePopup/Continue");
        // The report alone has blocked Robin, as the offer to unblock shows; the refused rematch
        // rests on this.
        kim.Until("the chat is closed to Robin", () => kim.Sees("Unblock") != null);
        kim.Tap("BackToMatch");
        kim.Until("the match is back", () => SlidesScript.getInstance().isEmpty);

        robin.Tap("CloseChat");
        challenger.GiveUp();
        robin.Tap("OutroNewGame");
        robin.Until("the rematch is refused", () => robin.Reads("This player doesn’t take challenges from you."));
    }

    /// <summary>
    /// The chat field must have been tapped before, since this types into whatever has the focus.
    /// </summary>
    private static void Say(Player player, string words)
    {
        player.Type(words);
        player.Press(Key.Enter);
        player.Wait(0.1f);
    }

    /// <summary>
    /// Counts the bubbles of both players. The message list must be on the screen.
    /// </summary>
    private static int Bubbles(Player player) => player.Sees("Messages")!.FindAll<ChatBubble>().Count();
}
