/*
 * Plays out the chat between Robin and Kim, two players joined to one QuickTable. All tests but
 * the one about an empty match begin with Meet, which brings both into a running match, and then
 * act as one player and look as the other. ChatController.Instance belongs to whichever player
 * acted last, so the order of calls on robin and kim decides whose chat is meant. What passes
 * through the service is awaited with Until.
 */
using Global;
using Global.ChatSystem.UI;
using Journeys;

namespace Game.Tests.Chat;

public sealed class ChatTests : IDisposable
{
    private readonly QuickTable table = new();

    /// <summary>
    /// Read anew at each use: inside kim.Until it is Kim's controller, straight after Meet it is
    /// Robin's.
    /// </summary>
    private static ChatController Chat => ChatController.Instance!;

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(1, 1, -1, "ChatButton", PopupTypes.None)]
    [InlineData(0, 1, -1, "ChatExplanation", PopupTypes.ChatChecklist)]
    [InlineData(1, 1, 2, "ChatExplanation", PopupTypes.ChatChecklist)]
    [InlineData(1, 0, -1, "ChatButton", PopupTypes.GenericMessage)]
    public void The_chat_opens_only_between_two_who_may(int mine, int theirs, int matchesRequired, string button, PopupTypes told)
    {
        // Changed before Meet, so that both players join with the setting. With -1 the two may
        // talk in their first match, with 2 Robin gets the checklist instead.
        table.EditSetting("ChatSettings", settings => settings["ChatRivalryMatchesRequired"] = matchesRequired);
        var (robin, _) = Meet(mine, theirs);
        robin.Tap(button);
        // Both halves hang on the expected popup: None demands an open chat, any other demands
        // that it stayed shut.
        Assert.Equal((told, told == PopupTypes.None), (PopupManager.Instance!.CurrentPopupType, SlidesScript.getInstance().ChatIsVisible));
    }

    [Fact]
    public void What_is_said_before_the_thread_exists_arrives_in_its_order_and_only_the_newest_are_shown()
    {
        table.EditSetting("ChatSettings", settings => settings["MessageHistoryLimit"] = 2);
        var (robin, kim) = Meet();
        Array.ForEach(["hi", "hi", "ok"], Chat.SendChat);
        kim.Until("all have come", () => Chat.Thread.UnreadCount == 3);
        Assert.Equal(["hi", "hi", "ok"], Chat.Thread.Messages.Select(message => message.Message));

        kim.Tap("ChatButton");
        // The limit of 2 cuts the bubbles and not the thread: three messages were unread, two are
        // drawn, and opening the page still brings the unread count to 0.
        Assert.Equal(2, Bubbles(kim).Count);
        Assert.Equal(0, Chat.Thread.UnreadCount);
        Assert.Null(robin.Sees("ChatPreview"));
    }

    [Fact]
    public void A_message_that_the_service_refuses_is_marked_and_the_chat_lives_on()
    {
        var (robin, kim) = Meet();
        robin.Tap("ChatButton");
        var messages = SlidesScript.getInstance().GetChatMessageManager()!;
        messages.SendMessageFromSelf(new string('x', 3000));
        robin.Tolerate("A message has");
        robin.Until("it is marked", () => Bubbles(robin)[0].IsUnsent);

        messages.SendMessageFromSelf("hello");
        // The list pattern asks for exactly one message, so the refused text must not have reached
        // Kim.
        kim.Until("the next one arrives", () => Chat.Thread.Messages is [{ Message: "hello" }]);

        robin.Tap("CloseChat");
        // The page must be gone before the next send: with the page open a refusal marks the
        // bubble, with it closed the refusal is told in words.
        robin.Until("the chat is closed", () => robin.Sees("ChatPage") == null);
        Chat.SendChat(new string('x', 3000));
        robin.Until("a refusal that comes late is told too", () => robin.Reads("Your message couldn’t be sent."));
    }

    [Fact]
    public void That_nobody_is_there_is_said_until_somebody_comes()
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        robin.AwaitTurn();
        robin.Player.Tap("NoChat");
        Assert.True(robin.Player.Reads("Nobody is there"));

        kim.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        robin.Player.Until("there is a chat", () => robin.Player.Sees("ChatButton") != null);
        Assert.False(robin.Player.Reads("Nobody is there"));
    }

    [Fact]
    public void History_never_pops_up()
    {
        var (_, kim) = Meet();
        Chat.SendChat("hello");
        kim.Until("it pops up", () => kim.Sees("ChatPreview") != null);

        var back = Duellist.Join(table, "Kim", dataFolder: table.Kill(kim));
        back.Rejoin();
        back.Player.Until("the match is back", () => ChatController.Instance is { ChatInitialized: true });
        back.Player.Wait(1);
        // The old message still counts as unread, yet no preview may show; the second of waiting
        // gives one time to appear.
        Assert.Equal((1, null), (Chat.NewMessageAlert.Count.Number, back.Player.Sees("ChatPreview")));
    }

    [Fact]
    public void What_was_read_in_the_chat_pops_up_no_more()
    {
        var (robin, kim) = Meet();
        Array.ForEach(["one", "two"], Chat.SendChat);
        kim.Until("both have come", () => Chat.NewMessageAlert.Count.Number == 2 && kim.Sees("ChatPreview") != null);
        kim.Tap("ChatPreview");
        kim.Wait(4);
        // Kim acted last, so without Enter the message would go out from Kim's own controller.
        robin.Enter();
        Chat.SendChat("three");
        kim.Until("it is read", () => Bubbles(kim).Count == 3);
        kim.Tap("CloseChat");
        kim.Wait(1);
        Assert.Null(kim.Sees("ChatPreview"));
    }

    [Fact]
    public void Words_at_the_result_count_on_its_own_chat_button()
    {
        var (robin, kim) = Meet();
        new Duellist(kim).GiveUp();
        new Duellist(robin).AwaitResult();
        Assert.Null(robin.Sees("OutroChat/Unread"));

        kim.Enter();
        Chat.SendChat("Again?");
        robin.Until("they are counted", () => robin.Sees("OutroChat/Unread") != null);
        robin.Tap("OutroChat");
        robin.Until("they are read", () => robin.Sees("OutroChat/Unread") == null);
    }

    /// <summary>
    /// Needs the chat page open, since Sees gives null for what is not on the screen.
    /// </summary>
    private static List<ChatBubble> Bubbles(Player player) => [.. player.Sees("Messages")!.FindAll<ChatBubble>()];

    private static Prepared Permitted(int level) =>
        Duellist.Prepared with { Document = _ => UserStateUtil.PublicData.ChatPermissionLevel = level };

    /// <summary>
    /// Both players must have reached their turn before a test goes on. Robin is awaited last,
    /// which makes a Chat.SendChat right after Meet come from Robin.
    /// </summary>
    private (Player Robin, Player Kim) Meet(int robinsPermission = 1, int kimsPermission = 1)
    {
        var robin = Duellist.Join(table, "Robin", Permitted(robinsPermission));
        var kim = Duellist.Join(table, "Kim", Permitted(kimsPermission));
        robin.Challenge(kim.Id);
        kim.Accept();
        kim.AwaitTurn();
        robin.AwaitTurn();
        return (robin.Player, kim.Player);
    }
}
