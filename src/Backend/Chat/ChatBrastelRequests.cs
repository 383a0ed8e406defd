/*
 * Builds the chat requests and sends them through the inherited Send, keeping no threads itself.
 * The two reads take the caller's earlier copy and put its cache keys on the request, while
 * sending a message or starting a thread needs no copy.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

public sealed class ChatBrastelRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    /// <summary>
    /// A caller without an earlier copy passes null.
    /// </summary>
    public Promise<CacheableChatThreadOverviewList> GetChatOverview(CacheableChatThreadOverviewList? copy) =>
        Send(new ChatRequests.RequestAllMyChatThreads().CopyCacheKeys(copy));

    public Promise<CacheableChatThread> GetChatThread(long chatThreadId, CacheableChatThread? copy) =>
        Send(new ChatRequests.RequestGetChatThread { chatThreadId = chatThreadId }.CopyCacheKeys(copy));

    public Promise<CacheableChatThread> SendMessageToThread(long chatThreadId, string message, bool system) =>
        Send(new ChatRequests.RequestSendMessageToThread { chatThreadId = chatThreadId, message = message, system = system }.CountOnce());

    /// <summary>
    /// The promise carries no thread, so a caller that holds a copy has to mark its messages as
    /// seen itself.
    /// </summary>
    public Promise MarkThreadAsRead(long chatThreadId) =>
        Send(new ChatRequests.RequestMarkThreadAsRead { chatThreadId = chatThreadId });

    public Promise<CacheableChatThread> StartNewChatThread(StartNewChatParameter start) =>
        Send(new ChatRequests.RequestStartNewChatThread
        {
            message = start.FirstMessage,
            system = start.FirstMessageAsSystemMessage,
            recipientUserIds = start.Recipients,
            tryFindExistingThread = start.TryFindExistingChatThread,
        }.CountOnce());

    public long GetUserId() => QueueExecutor.UserId;
}
