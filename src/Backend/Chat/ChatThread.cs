using Base;
using MorlenConnector;

namespace BrastelApi;

public readonly record struct ChatThreadId(long LongId);

/// <summary>What a new thread begins with.</summary>
public sealed record StartNewChatParameter(
    List<long> Recipients,
    string? FirstMessage,
    bool FirstMessageAsSystemMessage = false,
    bool TryFindExistingChatThread = true,
    string? Type = null);

/// <summary>A conversation. One that was started here can be written to before the service has heard of it.</summary>
public sealed class ChatThread
{
    private readonly ChatBrastelRequests requests;
    private readonly MorlenCache cache;

    private readonly Promise<ChatThreadId> ready = new("chat thread");

    /// <summary>A thread of which only the overview, and perhaps an older copy, is known.</summary>
    public ChatThread(ChatBrastelRequests requests, MorlenCache cache, ChatThreadStripped entry, CacheableChatThread? copy)
        : this(requests, cache, entry.Type, entry.ThreadMemberUserIdsList)
    {
        ready.Resolve(new ChatThreadId(entry.ChatThreadId));
        if (copy != null)
        {
            Update(copy);
        }
    }

    public ChatThread(ChatBrastelRequests requests, MorlenCache cache, CacheableChatThread reply)
        : this(requests, cache, reply.Type, reply.MembersList) => Update(reply);

    /// <summary>A thread that is being started.</summary>
    public ChatThread(ChatBrastelRequests requests, MorlenCache cache, StartNewChatParameter start)
        : this(requests, cache, start.Type, start.Recipients)
    {
        if (start.FirstMessage != null)
        {
            AddLocally(start.FirstMessage, start.FirstMessageAsSystemMessage);
        }
    }

    private ChatThread(ChatBrastelRequests requests, MorlenCache cache, string? type, List<long>? participants)
    {
        this.requests = requests;
        this.cache = cache;
        Type = type;
        Participants = [.. participants ?? []];
    }

    public event Action<ChatThread>? OnUpdate;

    /// <summary>Null until the service knows the thread.</summary>
    public ChatThreadId? Id => ready.IsResolved ? ready.Value : null;

    /// <summary>Settles when the service has accepted or refused the thread.</summary>
    public Promise<ChatThreadId> Confirmed => ready;

    public string? Type { get; }

    public List<long> Participants { get; private set; }

    public List<ChatMessage> Messages { get; private set; } = [];

    /// <summary>The service has news of it that nobody has asked for yet.</summary>
    public bool IsBehind { get; internal set; }

    /// <summary>The service's time of the last change, in milliseconds since 1970.</summary>
    public long LastUpdated { get; private set; }

    public void Update(CacheableChatThread reply)
    {
        Participants = [.. reply.MembersList ?? []];
        Messages = [.. (reply.MessagesList ?? []).Select(message => new ChatMessage(message)), .. Messages.Where(message => message.IsRefused)];
        ready.Resolve(new ChatThreadId(reply.ChatThreadId));
        (LastUpdated, IsBehind) = (reply.LastUpdated, false);
        OnUpdate?.Invoke(this);
    }

    public Promise Refresh() => Id is { } id
        ? requests.GetChatThread(id.LongId, cache.GetCacheEntry<CacheableChatThread>(CacheableChatThread.GetCachedIdentifier(id.LongId)))
            .Then(HandleRefresh)
        : Promise.Resolved();

    public Promise MarkAsRead()
    {
        if (Id is not { } id)
        {
            return Promise.Resolved();
        }

        Messages.ForEach(message => message.MarkSeen());
        var copy = cache.GetCacheEntry<CacheableChatThread>(CacheableChatThread.GetCachedIdentifier(id.LongId));
        if (copy?.MessagesList is { } messages)
        {
            messages.ForEach(message => message.SeenByRequestingUser = true);
            cache.DoCache<CacheableChatThread>(copy);
        }

        OnUpdate?.Invoke(this);
        return requests.MarkThreadAsRead(id.LongId);
    }

    /// <summary>The message shows at once; the promise settles when the service has it, or never will.</summary>
    public Promise SendMessage(string message, bool system = false)
    {
        var written = AddLocally(message, system);
        var sent = new Promise();
        sent.Catch(_ => written.IsRefused = true);
        ready.Then(
            id => { requests.SendMessageToThread(id.LongId, message, system).Then(HandleRefresh).Then(sent.Resolve, sent.Reject); },
            sent.Reject);
        return sent;
    }

    /// <summary>Forgets one refused message of that text, as it will be sent again.</summary>
    public void Withdraw(string message) => Messages.Remove(Messages.Find(refused => refused.IsRefused && refused.Message == message)!);

    public Promise SendSystemMessage(string message) => SendMessage(message, system: true);

    /// <summary>The unseen messages at the end. What the service refused stands behind them and doesn't count.</summary>
    public int GetUnreadMessages() => Messages.AsEnumerable().Reverse().SkipWhile(message => message.IsRefused).TakeWhile(message => !message.Seen).Count();

    /// <summary>The service refused to start the thread: what waits to be sent never will be.</summary>
    internal void Refuse(Exception error) => ready.Reject(error);

    private void HandleRefresh(CacheableChatThread reply) => Update(cache.DoCacheOrFail<CacheableChatThread>(reply));

    private ChatMessage AddLocally(string text, bool system)
    {
        var sender = system ? ChatMessage.SystemSender : requests.GetUserId();
        var message = new ChatMessage(text, sender, MorlenConnector.Utils.GetEpochTimestamp(), seen: true);
        Messages.Add(message);
        return message;
    }
}
