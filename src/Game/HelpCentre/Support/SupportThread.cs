using BrastelApi;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>What the service has of the conversation with support, and what the player has written since.</summary>
public sealed class SupportThread
{
    private readonly List<Draft> drafts = [];

    public event Action? Changed;

    public IReadOnlyList<SupportMessage> Messages { get; private set; } = [];

    public IReadOnlyList<Draft> Drafts => drafts;

    private static IQueueExecutor Line => Brastel.Instance!.QueueExecutor;

    public void Refresh() => Ask(new SupportConversationRequest(), (_, _) => { });

    public void Write(SupportMessageRequest request)
    {
        request.CountOnce();
        drafts.Add(new Draft(request));
        Send(drafts[^1]);
    }

    /// <summary>However often a draft is sent, the service keeps it once.</summary>
    public void Send(Draft draft)
    {
        (draft.IsUnsent, draft.IsOneTooMany) = (!ConnectionManager.HasConnection, false);
        if (!draft.IsUnsent)
        {
            Ask(draft.Request, (isStored, error) =>
            {
                draft.IsUnsent = !(isStored && drafts.Remove(draft));
                draft.IsOneTooMany = MorlenConnector.Utils.IsServerError(error, ServerError.TOO_MANY_REQUESTS);
            });
        }

        Changed?.Invoke();
    }

    /// <summary>What waits behind other requests for a service that is away gets no answer at all.</summary>
    public void NoteOutage()
    {
        if (drafts.Exists(draft => !draft.IsUnsent))
        {
            drafts.ForEach(draft => draft.IsUnsent = true);
            Changed?.Invoke();
        }
    }

    private void Ask(Request<SupportConversationResponse> request, Action<bool, Error?> answered) => Line.QueueRequest(
        request,
        (reply, error) =>
        {
            Messages = reply?.messages ?? Messages;
            answered(reply != null, error);
            Changed?.Invoke();
        },
        limitedRetries: true,
        retryLimit: 1);

    public sealed class Draft(SupportMessageRequest request)
    {
        public SupportMessageRequest Request => request;

        public bool IsUnsent { get; set; }

        /// <summary>The service takes no more of them today.</summary>
        public bool IsOneTooMany { get; set; }
    }
}
