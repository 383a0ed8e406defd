namespace MorlenConnector;

public static class ChatRequests
{
    [API("chatthread/getAllMyChatThreads", queueId = "chatthread", allowDuplicate = false)]
    public sealed class RequestAllMyChatThreads : CacheableRequest<CacheableChatThreadOverviewList>;

    [API("chatthread/getChatThread", queueId = "chatthread")]
    public sealed class RequestGetChatThread : CacheableRequest<CacheableChatThread>
    {
        public long chatThreadId { get; set; }
    }

    [API("chatthread/startNewChatThread", queueId = "chatthread", persisted = true)]
    public sealed class RequestStartNewChatThread : CacheableRequest<CacheableChatThread>
    {
        public string? message { get; set; }

        /// <summary>The other members.</summary>
        public List<long>? recipientUserIds { get; set; }

        /// <summary>Go on in the thread that these members already have.</summary>
        public bool tryFindExistingThread { get; set; }

        /// <summary>The message comes from the game, not from the player.</summary>
        public bool system { get; set; }
    }

    [API("chatthread/sendMessageToThread", queueId = "chatthread", persisted = true)]
    public sealed class RequestSendMessageToThread : CacheableRequest<CacheableChatThread>
    {
        public long chatThreadId { get; set; }

        public string? message { get; set; }

        /// <summary>The message comes from the game, not from the player.</summary>
        public bool system { get; set; }
    }

    [API("chatthread/markThreadAsRead", queueId = "chatthread")]
    public sealed class RequestMarkThreadAsRead : Request<Response>
    {
        public long chatThreadId { get; set; }
    }
}
