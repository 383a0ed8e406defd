/*
 * Queues the opponent's unseen messages for one bubble and shows the player's own words in
 * another. OnChatThreadUpdated picks the news by sender and time, moves the thread's mark in
 * MessageCountCache on and starts ShowOpponentChat, which empties the queue.
 */
using ThreadMessage = BrastelApi.ChatMessage;

namespace Global.ChatSystem;

/// <summary>Lets the opponent's new messages pop up over the match, one after the other and each only once.</summary>
public sealed class ChatPreviewBubbleManager : SceneComponent
{
    private const float ShowOpponentChatTime = 3;
    private const float TimeBetweenChat = 0.5f;
    private const float ShowOurChatTime = 2;
    private const float TimeBetweenChatPressAndShowOurChat = 0.25f;

    private readonly Queue<string> messagesToShow = new();

    public required ChatMessageContainer OpponentBubble { get; init; }

    public required ChatMessageContainer MyBubble { get; init; }

    /// <summary>Shows the player's own words below their face.</summary>
    public IEnumerable<Wait?> DisplayPlayerChat(string message)
    {
        yield return Wait.Seconds(TimeBetweenChatPressAndShowOurChat);
        MyBubble.DisplayChatMessage(message);
        yield return Wait.Seconds(ShowOurChatTime);
        MyBubble.HideChatMessage();
    }

    public void OnChatThreadUpdated(List<ThreadMessage> unread, long threadId)
    {
        var (me, previewed) = (MatchController.getInstance().MyUserId, MessageCountCache.GetTimeOfLastPreviewedMessage(threadId));
        var news = unread.FindAll(message => message.SenderUserId != me && message.Timestamp > previewed);
        // While the opponent is blocked the mark stays where it was, so these messages can still
        // count as news once the block is gone.
        if (news.Count == 0 || ChatBlockManager.IsOpponentBlocked())
        {
            return;
        }

        // The mark moves before the open chat is checked, so that what is read there doesn't pop
        // up later. The last entry is taken as the newest.
        MessageCountCache.SetTimeOfLastPreviewedMessage(threadId, news[^1].Timestamp);
        if (SlidesScript.getInstance().IsShowing(SlideType.Chat))
        {
            // The player reads them there.
            return;
        }

        news.ForEach(message => messagesToShow.Enqueue(message.Message ?? ""));
        // Two loops must not share the queue and the bubble. The message on display has already
        // left the queue, so the next one replaces it at once.
        StopAll();
        Run(ShowOpponentChat());
    }

    /// <summary>The player has read in the chat what still waits.</summary>
    public void ForgetWaiting() => messagesToShow.Clear();

    private IEnumerable<Wait?> ShowOpponentChat()
    {
        // Two waiting messages take 2 * (3 + 0.5) = 7 seconds.
        while (messagesToShow.TryDequeue(out var message))
        {
            OpponentBubble.DisplayChatMessage(message);
            yield return Wait.Seconds(ShowOpponentChatTime);
            OpponentBubble.HideChatMessage();
            yield return Wait.Seconds(TimeBetweenChat);
        }
    }
}
