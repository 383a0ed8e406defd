using MorlenConnector;
using Service.Http;
using Service.Push;
using Service.Store;

namespace Service.Social;

/// <summary>
/// Conversations. Every reply about a thread holds all its messages, because clients replace what they have by it. Nobody
/// else asks for news of a chat by the clock, so every message is told to the others at once.
/// </summary>
public sealed class Chat(Database database)
{
    private const string Direct = "direct";
    private const string Group = "group";
    private const int MostMembers = 50;
    private const int LongestMessage = 2000;
    private const int MostMessages = 500;

    /// <summary>Who speaks where no player does.</summary>
    private const long NoPlayer = -1;

    public void Map(Routes routes)
    {
        routes.Add<ChatRequests.RequestAllMyChatThreads, CacheableChatThreadOverviewList>(Overview);
        routes.Add<ChatRequests.RequestGetChatThread, CacheableChatThread>(Read);
        routes.Add<ChatRequests.RequestStartNewChatThread, CacheableChatThread>(Start);
        routes.Add<ChatRequests.RequestSendMessageToThread, CacheableChatThread>(Send);
        routes.Add<ChatRequests.RequestMarkThreadAsRead, Response>(MarkRead);
    }

    private CacheableChatThreadOverviewList Overview(ChatRequests.RequestAllMyChatThreads request, Caller caller) =>
        database.Read(tables =>
        {
            var list = new CacheableChatThreadOverviewList
            {
                ChatThreads = [.. tables.Chats.Of(caller.Id).Select(thread => new ChatThreadStripped
                {
                    ChatThreadId = thread.Id,
                    Type = thread.Type,
                    LastUpdated = thread.Updated,
                    ThreadMemberUserIdsList = tables.Chats.Members(thread.Id),
                })],
            };
            return Freshness.Mark(list, request.cacheTimestamp)
                ? list
                : Freshness.StillGood(new CacheableChatThreadOverviewList(), list);
        });

    private CacheableChatThread Read(ChatRequests.RequestGetChatThread request, Caller caller) => database.Read(tables =>
    {
        var thread = Thread(tables, request.chatThreadId, caller);
        return thread.cacheTimestamp != request.cacheTimestamp
            ? thread
            : Freshness.StillGood(new CacheableChatThread { ChatThreadId = thread.ChatThreadId }, thread);
    });

    private Task<CacheableChatThread> Start(ChatRequests.RequestStartNewChatThread request, Caller caller) => database.Change(tables =>
    {
        var members = request.recipientUserIds.AtMost(MostMembers).Append(caller.Id).Distinct().Order().ToList();
        if (members.Count is < 2 or > MostMembers)
        {
            throw Refused.Bad("A chat needs somebody to talk to, but no crowd.");
        }

        if (members.Exists(member => tables.Players.Find(member) == null))
        {
            throw new Refused(ServerError.USER_NOT_FOUND);
        }

        var isFirst = IsFirst(tables, request, caller);
        var existing = request.tryFindExistingThread || !isFirst ? tables.Chats.FindByMembers(members) : null;
        var threadId = existing
            ?? tables.Chats.Start(members.Count == 2 ? Direct : Group, members, Utils.GetEpochTimestamp());
        if (isFirst && !string.IsNullOrEmpty(request.message))
        {
            Say(tables, threadId, request.message, request.system, caller);
        }

        return Thread(tables, threadId, caller);
    });

    private Task<CacheableChatThread> Send(ChatRequests.RequestSendMessageToThread request, Caller caller) => database.Change(tables =>
    {
        _ = Membership(tables, request.chatThreadId, caller);
        if (IsFirst(tables, request, caller))
        {
            Say(tables, request.chatThreadId, request.message, request.system, caller);
        }

        return Thread(tables, request.chatThreadId, caller);
    });

    private Task<Response> MarkRead(ChatRequests.RequestMarkThreadAsRead request, Caller caller) => database.Change(tables =>
    {
        _ = Membership(tables, request.chatThreadId, caller);
        tables.Chats.MarkRead(request.chatThreadId, caller.Id);
        News.Tell(tables, caller.Id, News.ChatThread(request.chatThreadId), caller);
        return new Response { status = CachedResponse.Fresh };
    });

    private static bool IsFirst(Tables tables, Request request, Caller caller) =>
        tables.Attempts.IsFirst(caller.Id, request.RequestId, Utils.GetEpochTimestamp());

    /// <summary>Who blocked the sender isn't disturbed.</summary>
    private static void Say(Tables tables, long threadId, string? text, bool system, Caller caller)
    {
        if (string.IsNullOrEmpty(text) || text.Length > LongestMessage)
        {
            throw Refused.Bad($"A message has 1 to {LongestMessage} characters.");
        }

        tables.Chats.AddMessage(threadId, system ? NoPlayer : caller.Id, text, Utils.GetEpochTimestamp());
        foreach (var member in tables.Chats.Members(threadId).Where(member => !tables.Blocks.Has(member, caller.Id)))
        {
            News.Tell(tables, member, News.ChatThread(threadId), caller);
        }
    }

    private static CacheableChatThread Thread(Tables tables, long threadId, Caller caller)
    {
        var row = Membership(tables, threadId, caller);
        var thread = new CacheableChatThread
        {
            ChatThreadId = row.Id,
            Type = row.Type,
            LastUpdated = row.Updated,
            MembersList = tables.Chats.Members(row.Id),
            MessagesList = [.. tables.Chats.Messages(row.Id, MostMessages).Select(message => new ChatThreadMessage
            {
                Message = message.Text,
                SenderUserId = message.SenderId,
                Timestamp = message.Time,
                SeenByRequestingUser = message.Id <= row.Seen || message.SenderId == caller.Id,
            })],
        };
        Freshness.Mark(thread, null);
        return thread;
    }

    private static ChatThreadRow Membership(Tables tables, long threadId, Caller caller) =>
        tables.Chats.Find(threadId, caller.Id) ?? throw Refused.NotFound("Chat thread");
}
