/*
 * Keeps conversations and answers requests about them, reading inside database.Read and writing
 * inside database.Change. Start and Send both store through Say and then answer with Thread, which
 * rebuilds the conversation as the caller may see it. Membership is the gate: it looks a thread up
 * by its id together with the caller's, and Say does not repeat that check, so it has to come
 * first. News of a message is told inside the same change that stores it.
 */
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
    /// <summary>Who is shown as the sender of a message of the system.</summary>
    private const long NoPlayer = -1;

    public void Map(Routes routes)
    {
        routes.Add<ChatRequests.RequestAllMyChatThreads, CacheableChatThreadOverviewList>(Overview).Apart();
        routes.Add<ChatRequests.RequestGetChatThread, CacheableChatThread>(Read).Apart();
        routes.Add<ChatRequests.RequestStartNewChatThread, CacheableChatThread>(Start);
        routes.Add<ChatRequests.RequestSendMessageToThread, CacheableChatThread>(Send);
        routes.Add<ChatRequests.RequestMarkThreadAsRead, Response>(MarkRead);
    }

    /// <summary>
    /// Null fails the pattern too, so whatever comes back has at least one character; text of
    /// nothing but spaces passes. Length counts UTF-16 units, so an emoji uses up two or more of
    /// the limit.
    /// </summary>
    public static string CheckMessage(string? text) => text is { Length: > 0 and <= Limits.MessageLength }
        ? text
        : throw Refused.Bad($"A message has 1 to {Limits.MessageLength} characters.");

    private CacheableChatThreadOverviewList Overview(ChatRequests.RequestAllMyChatThreads request, Caller caller) =>
        database.Read(tables =>
        {
            var list = new CacheableChatThreadOverviewList
            {
                ChatThreads = [.. tables.Chats.Of(caller.Id, Limits.ChatsListed).Select(thread => new ChatThreadStripped
                {
                    ChatThreadId = thread.Id,
                    Type = thread.Type,
                    LastUpdated = thread.Updated,
                    ThreadMemberUserIdsList = tables.Chats.Members(thread.Id),
                })],
            };
            // The whole list is built before it is weighed against the client's timestamp, so an
            // unchanged list saves sending, not reading.
            return Freshness.Mark(list, request.cacheTimestamp)
                ? list
                : Freshness.StillGood(new CacheableChatThreadOverviewList(), list);
        });

    private CacheableChatThread Read(ChatRequests.RequestGetChatThread request, Caller caller) => database.Read(tables =>
    {
        var thread = Thread(tables, request.chatThreadId, caller);
        // Thread has already put the reply through Mark, so only the comparison is left. A client
        // that is up to date gets a thread that starts out with just its id, not the messages
        // again.
        return thread.cacheTimestamp != request.cacheTimestamp
            ? thread
            : Freshness.StillGood(new CacheableChatThread { ChatThreadId = thread.ChatThreadId }, thread);
    });

    private Task<CacheableChatThread> Start(ChatRequests.RequestStartNewChatThread request, Caller caller) => database.Change(tables =>
    {
        // The caller counts as a member, and duplicates go before the count: caller 7 naming 9, 9
        // and 7 gives 7, 9. Sorting makes the same people the same list, whoever of them starts.
        var members = request.recipientUserIds.AtMost(Limits.ChatMembers).Append(caller.Id).Distinct().Order().ToList();
        if (members.Count is < 2 or > Limits.ChatMembers)
        {
            throw Refused.Bad("A chat needs somebody to talk to, but no crowd.");
        }

        // Checked before a thread is looked for or made, so one unknown id refuses the whole
        // request.
        if (members.Exists(member => tables.Players.Find(member) == null))
        {
            throw new Refused(ServerError.USER_NOT_FOUND);
        }

        // A thread these members already have is used again. The rules in NewThread about blocks,
        // friends and the number of chats therefore hold only for a new one.
        var threadId = tables.Chats.FindByMembers(members, caller.Id) ?? NewThread(tables, members, caller);
        // A request sent again finds the thread of the first time and skips Say, so its message
        // isn't stored twice. An empty message just opens the thread.
        if (tables.Attempts.IsFirst(caller.Id, request) && !string.IsNullOrEmpty(request.message))
        {
            Say(tables, threadId, request.message, request.system, caller);
        }

        return Thread(tables, threadId, caller);
    });

    private Task<CacheableChatThread> Send(ChatRequests.RequestSendMessageToThread request, Caller caller) => database.Change(tables =>
    {
        // Called for its refusal alone, before anything is stored.
        _ = Membership(tables, request.chatThreadId, caller);
        if (tables.Attempts.IsFirst(caller.Id, request))
        {
            Say(tables, request.chatThreadId, request.message, request.system, caller);
        }

        return Thread(tables, request.chatThreadId, caller);
    });

    private Task<Response> MarkRead(ChatRequests.RequestMarkThreadAsRead request, Caller caller) => database.Change(tables =>
    {
        _ = Membership(tables, request.chatThreadId, caller);
        tables.Chats.MarkRead(request.chatThreadId, caller.Id);
        // The news goes to the reader alone, because reading changes only what this player has
        // seen.
        News.Tell(tables, caller.Id, News.ChatThread(request.chatThreadId), caller);
        return new Response { status = CachedResponse.Fresh };
    });

    /// <summary>Anybody may write to anybody, but only friends are drawn into a group.</summary>
    private static long NewThread(Tables tables, List<long> members, Caller caller)
    {
        RefuseBlocked(tables, members, caller);
        // The follow must point at the caller: for 7 to start a group with 8 and 9, both 8 and 9
        // must follow 7. Whom 7 follows doesn't matter. A talk of two skips this.
        if (members.Count > 2 && !members.TrueForAll(member => member == caller.Id || tables.Follows.Has(member, caller.Id)))
        {
            throw Refused.Bad("Not all of them know the player.");
        }

        return tables.Chats.StartedBy(caller.Id) < Limits.ChatsStarted
            ? tables.Chats.Start(members.Count == 2 ? ChatThreadRow.Direct : ChatThreadRow.Group, members, caller.Id, Utils.GetEpochTimestamp())
            : throw Refused.Bad("Those are too many chats.");
    }

    private static void RefuseBlocked(Tables tables, List<long> members, Caller caller)
    {
        if (members.Exists(member => tables.Blocks.Between(member, caller.Id)))
        {
            throw new Refused(Refused.Blocked);
        }
    }

    /// <summary>A block ends the talk of two. In a group the others still listen, and only who blocked hears nothing.</summary>
    private static void Say(Tables tables, long threadId, string? text, bool system, Caller caller)
    {
        var members = tables.Chats.Members(threadId);
        // Asked at each message, since a block may be newer than the thread.
        if (members.Count <= 2)
        {
            RefuseBlocked(tables, members, caller);
        }

        // CheckMessage throws before the message is added, so refused text is neither stored nor
        // told to anybody.
        tables.Chats.AddMessage(threadId, caller.Id, system, CheckMessage(text), Utils.GetEpochTimestamp());
        foreach (var member in members.Where(member => !tables.Blocks.Has(member, caller.Id)))
        {
            News.Tell(tables, member, News.ChatThread(threadId), caller);
        }
    }

    /// <summary>
    /// Blocks and seen marks go by the real SenderId, also where a system message is shown with
    /// NoPlayer. With Seen at 40, message 41 is unseen unless the caller wrote it or has blocked
    /// its sender.
    /// </summary>
    private static CacheableChatThread Thread(Tables tables, long threadId, Caller caller)
    {
        var row = Membership(tables, threadId, caller);
        var blocked = tables.Blocks.Of(caller.Id).ToHashSet();

        // What two said before the block stays, for a report.
        var messages = tables.Chats.Messages(row.Id, Limits.MessagesKept)
            .Where(message => row.Type == ChatThreadRow.Direct || !blocked.Contains(message.SenderId));
        var thread = new CacheableChatThread
        {
            ChatThreadId = row.Id,
            Type = row.Type,
            LastUpdated = row.Updated,
            MembersList = tables.Chats.Members(row.Id),
            MessagesList = [.. messages.Select(message => new ChatThreadMessage
            {
                Message = message.Text,
                SenderUserId = message.System ? NoPlayer : message.SenderId,
                Timestamp = message.Time,
                SeenByRequestingUser = message.Id <= row.Seen || message.SenderId == caller.Id || blocked.Contains(message.SenderId),
            })],
        };
        // No client timestamp is given here: Start and Send return the thread in any case, and
        // Read compares afterwards.
        Freshness.Mark(thread, null);
        return thread;
    }

    /// <summary>
    /// A missing thread and one the caller isn't in give the same refusal, so the reply doesn't
    /// tell which it was.
    /// </summary>
    private static ChatThreadRow Membership(Tables tables, long threadId, Caller caller) =>
        tables.Chats.Find(threadId, caller.Id) ?? throw Refused.NotFound("Chat thread");
}
