/*
 * Keeps one ChatThread for each conversation the service has confirmed and a separate list of
 * those still being started, and tells listeners when either changes. An overview, whether stored
 * or fetched, passes through HandleNewOverview, which creates missing threads, refetches outdated
 * ones and drops those no longer listed. Single threads arrive through GetChatThread or a push and
 * end in HandleGet. Init must run before Start and OnLogin, because it hooks up the reconnect
 * handler. ShowCopies empties both collections when the user id changes.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// The player's conversations: shown at once from the last copies, then brought up to date at login, after a break
/// in the line and whenever the service says that one has changed.
/// </summary>
public sealed class ChatMethods : BrastelMethods<ChatBrastelRequests>
{
    private const string Tag = "ChatMethods";
    private const float AutomaticRefreshInterval = 60;
    private const int FetchedAtOnce = 20;

    /// <summary>
    /// Threads without an id from the service, which is why they can't be keys in chatThreads. A
    /// reply moves them over; a refused one stays here until ShowCopies clears the list for another
    /// player.
    /// </summary>
    private readonly List<ChatThread> predictedChatThreads = [];
    private readonly OrderedDictionary<ChatThreadId, ChatThread> chatThreads = [];
    /// <summary>
    /// Starts at 0, so ShowCopies does nothing while GetUserId returns 0.
    /// </summary>
    private long player;
    private CachedRequestObservableHandler<ChatRequests.RequestGetChatThread, CacheableChatThread>? observed;

    /// <summary>Raised after each login, and when all threads that were out of date have been fetched, or one that was unknown.</summary>
    public event Action? OnOverviewRefresh;

    /// <summary>
    /// Raised for a thread that is new here, started here, fetched by GetChatThread, pushed, or
    /// refetched after a reconnect. A known thread that RefreshAll refetches reports only through
    /// its own OnUpdate.
    /// </summary>
    public event Action<ChatThread>? OnIndvidualChatThreadUpdated;

    public bool IsAutomaticRefreshEnabled => observed is { IsPaused: false };

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        ClientPushHandler.Reconnected += CatchUp;
    }

    public override void Start() => ShowCopies();

    public override void OnLogin(LoginResult loginResult)
    {
        ShowCopies();
        RefreshAll();
        // A second login would otherwise leave the handler of the first one running beside the new
        // one.
        observed?.Destroy();
        observed = new(
            QueueExecutor,
            MorlenCache,
            ClientPushHandler,
            new ChatThreadObservablePath(),
            path => new ChatRequests.RequestGetChatThread { chatThreadId = ConvertToChatThreadId(path) },
            (_, reply) => HandlePushed(reply!),
            path => GetCachedChatThread(ConvertToChatThreadId(path)),
            AutomaticRefreshInterval);
    }

    public override void Update() => observed?.Update();

    public void PauseAutomaticRefresh() => observed?.Pause();

    public void ResumeAutomaticRefresh() => observed?.Unpause();

    public CacheableChatThreadOverviewList? GetCachedOverviewChatThreads() =>
        MorlenCache.GetCacheEntry<CacheableChatThreadOverviewList>(CacheableChatThreadOverviewList.GetCachedIdentifier());

    public CacheableChatThread? GetCachedChatThread(long chatThreadId) =>
        MorlenCache.GetCacheEntry<CacheableChatThread>(CacheableChatThread.GetCachedIdentifier(chatThreadId));

    /// <summary>
    /// Sends the stored overview along with the question; the answer then goes the same way as a
    /// stored copy, but with thread events.
    /// </summary>
    public Promise RefreshAll() =>
        Requests.GetChatOverview(GetCachedOverviewChatThreads()).Then(overview => HandleNewOverview(overview, raiseThreadEvents: true));

    /// <summary>
    /// Takes over the list of threads, and fetches those that have changed since the last copy. Of very many only the newest:
    /// the others wait until somebody wants to read them.
    /// </summary>
    public void HandleNewOverview(CacheableChatThreadOverviewList reply, bool raiseThreadEvents) =>
        HandleNewOverview(reply, raiseThreadEvents, refreshed: null);

    private void HandleNewOverview(CacheableChatThreadOverviewList reply, bool raiseThreadEvents, Action<ChatThread>? refreshed)
    {
        // Works on what DoCache returns, not on the reply itself. Without a list all confirmed
        // threads go, predicted ones stay, and no event is raised.
        if (MorlenCache.DoCache<CacheableChatThreadOverviewList>(reply)?.ChatThreads is not { } overview)
        {
            chatThreads.Clear();
            return;
        }

        var changed = new List<(long Time, ChatThread Thread)>();
        foreach (var entry in overview)
        {
            var id = new ChatThreadId(entry.ChatThreadId);
            var copy = GetCachedChatThread(entry.ChatThreadId);
            if (!chatThreads.TryGetValue(id, out var thread))
            {
                chatThreads[id] = thread = new ChatThread(Requests, MorlenCache, entry, copy);
                if (raiseThreadEvents)
                {
                    OnIndvidualChatThreadUpdated?.Invoke(thread);
                }
            }

            // Compares with the stored copy, not with the thread object. A copy from 1000 against
            // an entry from 1500 is behind; equal times are not, and no copy at all counts as
            // behind.
            if (copy == null || copy.LastUpdated < entry.LastUpdated)
            {
                thread.IsBehind = true;
                changed.Add((entry.LastUpdated, thread));
            }
        }

        // With 50 changed threads the 20 newest are fetched; the other 30 keep IsBehind until
        // something refreshes or updates them.
        var fetching = changed.OrderByDescending(one => one.Time).Take(FetchedAtOnce).Select(one => one.Thread).ToList();
        // Set before the first Refresh, so that an early answer can't bring the count to 0 too
        // soon. Finally counts failures too, so one failed fetch doesn't hold back
        // OnOverviewRefresh.
        var missing = fetching.Count;
        fetching.ForEach(thread => thread.Refresh().Then(() => refreshed?.Invoke(thread)).Finally(() =>
        {
            if (--missing == 0)
            {
                OnOverviewRefresh?.Invoke();
            }
        }));

        var listed = overview.Select(entry => new ChatThreadId(entry.ChatThreadId)).ToHashSet();
        // ToArray copies the keys first, because removing from the dictionary while enumerating
        // its keys would throw.
        foreach (var id in chatThreads.Keys.Where(id => !listed.Contains(id)).ToArray())
        {
            chatThreads.Remove(id);
        }

        // When something has changed, the countdown above raises the event, so this covers only
        // the case with nothing to fetch.
        if (raiseThreadEvents && changed.Count == 0)
        {
            OnOverviewRefresh?.Invoke();
        }
    }

    /// <summary>
    /// A known thread is returned without asking the service, even when it is behind; call Refresh
    /// on it for the latest messages.
    /// </summary>
    public Promise<ChatThread> GetChatThread(ChatThreadId id) =>
        chatThreads.TryGetValue(id, out var thread)
            ? Promise<ChatThread>.Resolved(thread)
            : Requests.GetChatThread(id.LongId, GetCachedChatThread(id.LongId))
                .Select(reply => HandleGet(MorlenCache.DoCacheOrFail<CacheableChatThread>(reply)));

    public ChatThread HandleGet(CacheableChatThread reply)
    {
        var id = new ChatThreadId(reply.ChatThreadId);
        if (chatThreads.TryGetValue(id, out var thread))
        {
            // Updates the existing object in place, so that those who subscribed to its OnUpdate
            // keep hearing of it.
            thread.Update(reply);
        }
        else
        {
            chatThreads[id] = thread = new ChatThread(Requests, MorlenCache, reply);
        }

        OnIndvidualChatThreadUpdated?.Invoke(thread);
        return thread;
    }

    public List<ChatThread> GetAllChatThreads() => [.. chatThreads.Values, .. predictedChatThreads];

    public List<ChatThread> GetChatThreadsWithUser(long userId) =>
        [.. GetAllChatThreads().Where(thread => thread.Participants.Contains(userId))];

    /// <summary>
    /// Null counts threads of all types; predicted threads are included.
    /// </summary>
    public int GetUnreadMessages(string? type = null) =>
        GetAllChatThreads().Where(thread => type == null || thread.Type == type).Sum(thread => thread.GetUnreadMessages());

    public ChatThread StartNewChatThread(StartNewChatParameter start)
    {
        var thread = new ChatThread(Requests, MorlenCache, start);
        Requests.StartNewChatThread(start).Then(
            reply =>
            {
                predictedChatThreads.Remove(thread);
                // Resolves the thread's id, which releases the messages that were written while it
                // had none.
                thread.Update(reply);
                chatThreads[new ChatThreadId(reply.ChatThreadId)] = thread;
            },
            error =>
            {
                Utils.LogError(Tag, error);
                thread.Refuse(error);
            });
        predictedChatThreads.Add(thread);
        OnIndvidualChatThreadUpdated?.Invoke(thread);
        return thread;
    }

    /// <summary>
    /// Once for each player. A match that is open goes on listening to its thread, of which the copies may know nothing yet.
    /// </summary>
    private void ShowCopies()
    {
        // The login of the same player leaves the collections alone, so thread objects that are in
        // use survive it.
        if (player == Requests.GetUserId())
        {
            return;
        }

        player = Requests.GetUserId();
        chatThreads.Clear();
        predictedChatThreads.Clear();
        if (GetCachedOverviewChatThreads() is { } copy)
        {
            // This can already send requests, for listed threads whose copy is missing or older
            // than the stored overview.
            HandleNewOverview(copy, raiseThreadEvents: false);
        }
    }

    /// <summary>
    /// The id is the third segment of the path; anything but a number there makes long.Parse throw.
    /// </summary>
    private static long ConvertToChatThreadId(ObservablePath path) => long.Parse(path.Path[2]);

    /// <summary>What was missed is told as its push would have been.</summary>
    private void CatchUp() => Requests.GetChatOverview(GetCachedOverviewChatThreads()).Then(overview =>
        HandleNewOverview(overview, raiseThreadEvents: false, thread => OnIndvidualChatThreadUpdated?.Invoke(thread)));

    /// <summary>Somebody who waits for a first message listens only to the overview.</summary>
    private void HandlePushed(CacheableChatThread reply)
    {
        // Must be read before HandleGet, which stores the thread and would make it look known.
        var isNew = !chatThreads.ContainsKey(new ChatThreadId(reply.ChatThreadId));
        HandleGet(reply);
        if (isNew)
        {
            OnOverviewRefresh?.Invoke();
        }
    }
}
