/*
 * Keeps hold of the one thread between the two players and passes its changes on. Initialize sets
 * the ids and looks for a thread, and looks again at each overview refresh until one is held.
 * SendChatMessage writes to that thread or, if there is none, starts one. Both ways end in
 * GotChatThread, which sets the preview mark, subscribes to updates and reports the first one
 * through OnChatThreadManagerUpdate.
 */
using BrastelApi;
using ThreadMessage = BrastelApi.ChatMessage;

namespace Global.ChatSystem;

/// <summary>
/// The conversation of the match's two players: it finds the thread that they share, or starts one with the first
/// message.
/// </summary>
public sealed class ChatThreadManager : SceneComponent
{
    private ChatThread? chatThread;
    private int messagesSent;
    private long openedAt;

    /// <summary>The thread has changed; with its unread messages and its id.</summary>
    public event Action<List<ThreadMessage>, long>? OnChatThreadManagerUpdate;

    /// <summary>The service didn't take this text.</summary>
    public event Action<string>? MessageRefused;

    public long LocalPlayerID { get; private set; }

    public long OtherPlayerID { get; private set; }

    /// <summary>
    /// A thread that was just started has no id until the service confirms it. It is hidden here
    /// until then, and ThreadId is 0.
    /// </summary>
    public ChatThread? GetChatThread => chatThread is { Id: not null } ? chatThread : null;

    public long ThreadId => chatThread?.Id?.LongId ?? 0;

    public int UnreadCount => chatThread?.GetUnreadMessages() ?? 0;

    public List<ThreadMessage> Messages => chatThread?.Messages ?? [];

    private static ChatMethods Chats => Brastel.Instance!.Get<ChatMethods>()!;

    public void Initialize(long playerId, long opponentId)
    {
        ChatDebug.Log($"Initializing ChatThreadManager with users {playerId} & {opponentId}");
        (LocalPlayerID, OtherPlayerID, messagesSent) = (playerId, opponentId, 0);
        // GotChatThread compares message times with this moment, in Unix milliseconds, so it must
        // be set before the first LookForThread.
        openedAt = new DateTimeOffset(ServerTimeUtil.GetServerTime()).ToUnixTimeMilliseconds();
        Chats.OnOverviewRefresh += WhileAlive(LookForThread);
        LookForThread();
    }

    public void SendChatMessage(string message)
    {
        // Counts attempts: a message that is refused later stays in the number.
        messagesSent++;
        if (chatThread != null)
        {
            chatThread.SendMessage(message).Catch(_ => Refuse(message));
        }
        else
        {
            RequestNewThread(message);
        }
    }

    public void MarkAsRead()
    {
        if (chatThread is { } thread && UnreadCount > 0)
        {
            // The refresh waits for the service's answer, so that it fetches the thread as read.
            // On failure the thread just stays unread, with a line in the log.
            thread.MarkAsRead()
                .Then(() => { thread.Refresh(); })
                .Catch(error => ChatDebug.Log($"Thread {ThreadId} stays unread: {error.Message}"));
        }
    }

    /// <summary>For testers: the thread is shown, and its changes aren't listened to.</summary>
    public void ForceChatThread(ChatThread thread)
    {
        ChatDebug.Log($"Forcing the chat thread ID to {thread.Id?.LongId}");
        chatThread = thread;
    }

    public void SendAnalyticsDataAndReset()
    {
        AnalyticsInterface.Instance.ChatMessagesSentThisGame(OtherPlayerID, messagesSent);
        messagesSent = 0;
    }

    private ChatThread? FindMostRecentChatThread() =>
        Chats.GetChatThreadsWithUser(OtherPlayerID).Where(thread => thread.Id != null).MaxBy(thread => thread.LastUpdated);

    private void LookForThread()
    {
        // This runs again with every overview refresh. The first check keeps a thread that is
        // already held from being replaced or subscribed to twice.
        if (chatThread != null || FindMostRecentChatThread() is not { } found)
        {
            return;
        }

        if (found.IsBehind)
        {
            // A thread that is behind is brought up to date first and then looked for again, so
            // GotChatThread sets the preview mark from its full messages.
            found.Refresh().Then(WhileAlive(LookForThread));
        }
        else
        {
            ChatDebug.Log($"    - Found a chat thread with ID: {found.Id?.LongId}");
            GotChatThread(found);
        }
    }

    private void RequestNewThread(string firstMessage)
    {
        ChatDebug.Log("Requesting a new chat thread, couldn't find an existing one");
        // The field is set before the confirmation, so a second message typed meanwhile goes into
        // this same thread instead of starting another, and LookForThread stops searching.
        var started = chatThread = Chats.StartNewChatThread(new StartNewChatParameter([OtherPlayerID], firstMessage, Type: "direct"));
        started.Confirmed.Then(
            _ => GotChatThread(started),
            _ =>
            {
                // Empty again, so that the next message or overview refresh can try anew.
                chatThread = null;
                Refuse(firstMessage);
            });
    }

    /// <summary>
    /// Sets the mark to the last message not later than openedAt. With openedAt at 1000 and
    /// messages at 900 and 1100 the mark is 900, and the one at 1100 is still news. With no earlier
    /// message it is 0.
    /// </summary>
    private void GotChatThread(ChatThread thread)
    {
        chatThread = thread;
        ChatDebug.Log($"Got chat thread with thread ID: {ThreadId} (There are {thread.Messages.Count} messages)");

        // What was said before the player came is history; the first words of a new thread are news.
        MessageCountCache.SetTimeOfLastPreviewedMessage(
            ThreadId, thread.Messages.LastOrDefault(message => message.Timestamp <= openedAt)?.Timestamp ?? 0);
        // The answer can come after the match's scene has gone; then there is nobody to tell.
        if (this.Alive())
        {
            thread.OnUpdate += WhileAlive<ChatThread>(ChatThreadUpdated);
            Chats.ResumeAutomaticRefresh();
            ChatThreadUpdated(thread);
        }
    }

    private void Refuse(string message)
    {
        if (this.Alive())
        {
            MessageRefused?.Invoke(message);
        }
    }

    private void ChatThreadUpdated(ChatThread thread)
    {
        // Updates of a thread that has since been replaced are ignored.
        if (thread == chatThread)
        {
            // Refused messages are dropped before counting from the end: of 10 messages with 1
            // refused and 3 unread, the last 3 of the remaining 9 are passed on.
            OnChatThreadManagerUpdate?.Invoke([.. thread.Messages.Where(message => !message.IsRefused).TakeLast(UnreadCount)], ThreadId);
        }
    }
}
