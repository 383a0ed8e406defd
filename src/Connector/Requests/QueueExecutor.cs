/*
 * Carries requests to the service and their answers back. QueueRequest fills in the device's data
 * and hands the request to Place, which puts it in the queue of its QueueId or, while a needed
 * login is missing, in waitingForLogin. Update drives the queues: a job goes out through Send and
 * comes back to End, which answers the receiver, retries, or keeps the request for the next login.
 * Persisted requests also stay in the Outbox until their outcome is final. After a login the owner
 * must call QueueWaitingForLogin and QueuePersistedRequests, as nothing here does.
 */
using Base;
using Kov.Core.Utils;

namespace MorlenConnector;

/// <summary>
/// The one road to the service. Requests wait in named queues, each of which sends one at a time; all callers are
/// answered inside <see cref="Update"/>.
/// </summary>
public sealed class QueueExecutor(string apiUrl, string applicationKey, IPersistence? persistence, HttpExecutor executor, WireSecrets secrets)
    : IQueueExecutor
{
    /// <summary>
    /// Only fills the parameter: Retry reads the limit just for requests with limited retries.
    /// </summary>
    private const int UnusedRetryLimit = 3;

    private readonly List<(RawRequest Request, InternalRequestReceiver? Receiver)> waitingForLogin = [];
    private readonly Replies replies = new();
    /// <summary>
    /// Keyed by request URI. Entries must be there before QueuePersistedRequests runs, or the
    /// stored requests go out with no receiver.
    /// </summary>
    private readonly Dictionary<string, Func<RawRequest, InternalRequestReceiver>> lateReceivers = [];
    /// <summary>
    /// Replaced by a logout, not emptied, so that the loop in Update can tell by reference that its
    /// list is out of date.
    /// </summary>
    private List<Queue> queues = [];
    private bool wasUnanswered;

    /// <summary>The service demands a newer version of the game; nothing more is sent.</summary>
    public event Action? ForceUpgradeReceivedEvent;

    /// <summary>The service no longer knows the session. What needs one waits for the next login.</summary>
    public event Action? SessionLost;

    /// <summary>Where the service is; changes when it was started anew elsewhere.</summary>
    public string ApiUrl { get; set; } = apiUrl;

    public string ApplicationKey => applicationKey;
    public int ApplicationID => 0;
    public IPersistence? Persistence => persistence;
    public HttpExecutor Executor => executor;

    public Login Login { get; } = new();
    public long UserId { get => Login.UserId; set => Login.UserId = value; }
    /// <summary>
    /// Empty, not null, while nobody is logged in, because MoveTo turns a missing session into an
    /// empty string.
    /// </summary>
    public string? Session => Login.Session;
    public bool IsLoggedIn => Login.State == LoginState.LoggedIn;
    public bool Stop => Login.State == LoginState.Outdated;

    /// <summary>
    /// Most of these values are copied into a request when it is queued, so a later change doesn't
    /// reach those that wait. TimeZoneId and UserAgent are read at each sending instead.
    /// </summary>
    public string? Platform { get; set; }
    public string? OSVersion { get; set; }
    public string? DeviceModel { get; set; }
    public string? Version { get; set; }
    public string? Locale { get; set; }
    public string? TimeZoneId { get; set; }
    public string? UserAgent { get; set; }
    public string? AdvertisingId { get; set; }
    public string? DeviceId { get; set; }
    public string? ClientGeneratedId { get; set; }
    public string? AttributionProviderId { get; set; }
    public bool Premium { get; set; }

    /// <summary>Adds what the service said to the log where it can't be understood.</summary>
    public bool LogHTTPBodies { get; set; }

    public ApplicationActivityStatus ApplicationActivityStatus { get; private set; } = new();

    public int QueueSize => queues.Count;

    /// <summary>Whether an answer of the service is still to come.</summary>
    public bool IsWaitingForAnswer => !Stop && queues.Exists(queue => queue.IsBusy);

    /// <summary>Requests wait, and the last one had to be given up. The service may still be there, and ask for patience.</summary>
    public bool IsHeldUp => wasUnanswered && IsWaitingForAnswer;

    /// <summary>
    /// Holds no state of its own, so a new one each time will do; it finds the player's entry by
    /// the UserId of the moment.
    /// </summary>
    private Outbox Outbox => new(persistence, Login);

    public int GetRequestsOut() => queues.Sum(queue => queue.GetRequestsOut());

    public void QueueRequest<T>(Request<T> request) where T : class, new() => QueueRequest(request, null);

    public void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver) where T : class, new() =>
        QueueRequest(request, receiver, false, UnusedRetryLimit);

    public void QueueRequestFirst<T>(Request<T> request, RequestReceiver<T>? receiver) where T : class, new() =>
        QueueRequest(request, receiver, false, UnusedRetryLimit, addFirstInQueue: true);

    /// <summary>With limited retries, a lost connection reaches the receiver after that many attempts more.</summary>
    public void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver, bool limitedRetries, int retryLimit) where T : class, new() =>
        QueueRequest(request, receiver, limitedRetries, retryLimit, addFirstInQueue: false);

    /// <summary>Whether such a request is still unanswered. Who only wants fresh data then needs no second one.</summary>
    public bool IsAsking<TRequest>() =>
        queues.Exists(queue => queue.Holds(typeof(TRequest))) || waitingForLogin.Exists(waiting => waiting.Request.RequestType == typeof(TRequest));

    public void ListenToRequests(ResponseListener listener, params Type[] requestClasses) => replies.Listen(listener, requestClasses);

    /// <summary>Takes the answers to such requests that an earlier run left unsent: whoever made them is gone.</summary>
    public void TakeLateAnswers<TRequest, T>(Action<T> take) where TRequest : Request<T>, new() where T : class, new() =>
        lateReceivers[new TRequest().GetAttribute().uri] = request => (transfer, error) => replies.Receive<T>(request, transfer, error, (reply, _) =>
        {
            // A request without a usable reply is passed over, so take never gets null.
            if (reply != null)
            {
                take(reply);
            }
        });

    public void UpdateApplicationActivity(ApplicationActivityStatus newApplicationActivityStatus, bool sendRequestChange)
    {
        ApplicationActivityStatus = newApplicationActivityStatus;
        if (sendRequestChange && IsLoggedIn)
        {
            QueueRequest(new RequestUpdateOnlinePresence());
        }
    }

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        // New queues have to wait for the next frame, and a logout drops the old ones at once.
        var (known, count) = (queues, queues.Count);
        // An answer that demands an upgrade sets Stop, and the queues after it aren't touched even
        // in this frame.
        for (var i = 0; i < count && known == queues && !Stop; i++)
        {
            known[i].Update();
        }
    }

    public void QueueWaitingForLogin()
    {
        if (IsLoggedIn)
        {
            // The login check above matters here: without a login, Place would add to the very
            // list that is being walked, and ForEach would throw.
            waitingForLogin.ForEach(waiting => Place(waiting.Request, waiting.Receiver, addFirstInQueue: false));
            waitingForLogin.Clear();
        }
    }

    /// <summary>Puts what an earlier run left unsent ahead of everything else, in its old order.</summary>
    public void QueuePersistedRequests()
    {
        if (!IsLoggedIn)
        {
            return;
        }

        // Outbox reads persisted_requests2_, so what lies under this key is removed unread.
        persistence?.Remove($"persisted_requests_{UserId}");
        // Each one goes to the front, hence the reversal: A, B, C are placed as C, B, A and wait
        // as A, B, C. ToArray finishes the check of what is on its way before the first Place
        // changes the queues.
        foreach (var request in Outbox.Requests.Reverse().Where(request => !IsOnItsWay(request)).ToArray())
        {
            if (!Place(request, lateReceivers.GetValueOrDefault(request.URI)?.Invoke(request), addFirstInQueue: true))
            {
                Forget(request);
            }
        }
    }

    public void Logout(bool clearJobs, bool clearListeners)
    {
        // With UserId 0 the outbox takes no changes, so the player's stored requests outlast the
        // logout even when the jobs are cleared. In Outdated, MoveTo does nothing, and state and
        // session stay.
        UserId = 0;
        Login.MoveTo(LoginState.LoggedOut);
        if (clearJobs)
        {
            // The jobs under way go with the old queues, which nobody updates any more.
            queues = [];
            waitingForLogin.Clear();
        }

        if (clearListeners)
        {
            replies.ClearListeners();
        }
    }

    /// <summary>Opens the line on which the service speaks first, as the player who is logged in.</summary>
    public PushConnection ListenToPushes()
    {
        // The hello carries the user and session of this moment, so another login needs a new
        // connection. ApiUrl is joined to the word as it is and must bring its own final slash.
        var hello = CreateRawRequest(new RequestPushListen());
        Sign(hello);
        var address = new UriBuilder(ApiUrl + "push") { Scheme = ApiUrl.StartsWith("https:") ? "wss" : "ws" };
        return new PushConnection(address.Uri, PushFrame.Seal(secrets.Key, hello.RequestData), secrets);
    }

    private void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver, bool limitedRetries, int retryLimit, bool addFirstInQueue)
        where T : class, new()
    {
        var raw = CreateRawRequest(request);
        raw.LimitedRetries = limitedRetries;
        raw.RetryLimit = retryLimit;
        // An equal request that waits already makes Place return false; this one is then neither
        // stored nor answered. One that waits for a login counts as placed and is stored at once,
        // provided that the player is known.
        if (Place(raw, (response, error) => replies.Receive(raw, response, error, receiver), addFirstInQueue) && raw.Persisted)
        {
            Outbox.Add(raw);
        }
    }

    private RawRequest CreateRawRequest<T>(Request<T> request) where T : class, new()
    {
        request.platform = Platform;
        request.deviceModel = DeviceModel;
        request.osVersion = OSVersion;
        request.version = Version;
        request.locale = Locale;
        request.premium = Premium;
        // The executor's value wins where there is one; otherwise the request keeps its own. The
        // caller's object itself is changed.
        request.advertisingId = AdvertisingId ?? request.advertisingId;
        request.deviceId = DeviceId ?? request.deviceId;
        request.clientGeneratedId = ClientGeneratedId ?? request.clientGeneratedId;
        request.attributionProviderId = AttributionProviderId ?? request.attributionProviderId;
        request.applicationId = ApplicationID;
        request.applicationKey = ApplicationKey;
        request.applicationActivityStatus = ApplicationActivityStatus;
        return Morlen.CreateRawRequest(request);
    }

    /// <summary>Queues a request, or lets it wait for a login. False when an equal one waits already.</summary>
    private bool Place(RawRequest request, InternalRequestReceiver? receiver, bool addFirstInQueue)
    {
        // No search for duplicates here: it comes when QueueWaitingForLogin places the request
        // again.
        if (!IsLoggedIn && request.RequiresLogin)
        {
            waitingForLogin.Add((request, receiver));
            return true;
        }

        var queue = queues.Find(known => known.QueueId == request.QueueId);
        if (queue == null)
        {
            queues.Add(queue = new Queue(request.QueueId));
        }

        // Compares URI and Json with the waiting jobs only, so an equal request may be queued
        // while the first is under way.
        if (!request.AllowDuplicate && queue.ContainsRequest(request))
        {
            return false;
        }

        // A retry makes a new job around the same RawRequest, which is how the count of its
        // retries lasts.
        queue.QueueJob(new QueueJob(request, receiver, Send, transfer => End(request, receiver, transfer)), addFirstInQueue);
        return true;
    }

    private bool IsOnItsWay(RawRequest request) =>
        queues.Exists(queue => queue.Holds(request)) || waitingForLogin.Any(waiting => waiting.Request == request);

    private ExecuteResponse Send(RawRequest request)
    {
        // Signed at each sending, not when queued, so a request that waited or is retried carries
        // the present user, session and time. KeepForNextLogin relies on this stamp.
        Sign(request);
        var serialized = Morlen.SerializeRequest(request, secrets.Key);
        var headers = new Dictionary<string, string>
        {
            ["Content-Type"] = "application/json",
            ["User-Agent"] = UserAgent ?? "",
            ["payload-session"] = Encryption.ByteArrayToHexString(serialized.EncryptionSalt),
            ["X-Morlen-GZIP-Compression"] = "True",
        };
        // The serialized request travels with the answer because ReadError needs its key and salt
        // to decrypt an error.
        return new ExecuteResponse(executor.Request(ApiUrl + request.URI, serialized.EncryptedBody, headers), serialized);
    }

    /// <summary>Says who sends the request, and when.</summary>
    private void Sign(RawRequest request)
    {
        request.userId = UserId;
        request.session = Session;
        request.protocol = Envelope.Protocol;
        request.localTimestamp = Utils.GetLocalEpochTimestamp().ToString();
        request.localTimeZone = TimeZoneId ?? Clock.Current.Zone.Id;
        // Comes last, since a field set afterwards would not be part of what was signed.
        Morlen.SignRequest(request, secrets.SigningConstant);
    }

    /// <summary>
    /// Sorts the outcomes: no answer is retried, a lost session waits for a login, and the others
    /// reach the receiver.
    /// </summary>
    private void End(RawRequest request, InternalRequestReceiver? receiver, ExecuteResponse transfer)
    {
        // The response is disposed on return, so receivers must read what they need during the
        // call.
        using var response = transfer.Response;
        wasUnanswered = response.Error;
        Login.NoteLine(hasAnswered: !response.Error, transfer.AskedAt);
        if (response.Error)
        {
            Retry(request, receiver);
        }
        else if (response.Status == 500)
        {
            var error = ReadError(request, transfer);
            // Only a request that needs a login is kept for the next one; the same error on any
            // other goes to its receiver. The early return leaves the receiver waiting and the
            // stored copy in place.
            if (request.RequiresLogin && Utils.IsServerError(error, ServerError.INVALID_SESSION))
            {
                KeepForNextLogin(request, receiver);
                return;
            }

            if (Utils.IsServerError(error, ServerError.FORCE_UPGRADE))
            {
                // The request isn't forgotten here, so a persisted one stays stored for a later
                // run. Handlers run before the state changes and still see Stop as false.
                ForceUpgradeReceivedEvent?.Invoke();
                Login.MoveTo(LoginState.Outdated);
            }
            else
            {
                Forget(request);
            }

            receiver?.Invoke(null, error);
        }
        else if (response.Status != 200)
        {
            // Any other status is final: no retry, and no stored copy is kept.
            Forget(request);
            receiver?.Invoke(null, new ConnectorError($"invalid status code ({response.Status}", ConnectorErrorReason.InvalidHTTPStatusCode));
        }
        else
        {
            // Forgotten before the receiver runs: if that throws, the queue only logs it, and an
            // answered request would otherwise stay stored and be sent again.
            Forget(request);
            receiver?.Invoke(transfer, null);
        }
    }

    private void Retry(RawRequest request, InternalRequestReceiver? receiver)
    {
        // A limit of 1 means two sendings: the first failure raises Retries from 0 to 1, the
        // second finds 1 >= 1 and gives up. Without limited retries it goes on for as long as no
        // answer comes.
        if (request.LimitedRetries && request.Retries >= request.RetryLimit)
        {
            Forget(request);
            receiver?.Invoke(null, new ConnectorError(
                $"max({request.QueueId}) ({request.RetryLimit}) retries reached for {ApiUrl + request.URI}, aborting!!",
                ConnectorErrorReason.ConnectionLost));
            return;
        }

        if (request.LimitedRetries)
        {
            request.Retries++;
        }

        // The front keeps the order, as the later ones of this queue haven't been sent. If an
        // equal request was queued meanwhile, that one remains and this one is dropped.
        if (!Place(request, receiver, addFirstInQueue: true))
        {
            Forget(request);
        }
    }

    /// <summary>Each queue keeps its order, also one whose refusal comes only after the new login.</summary>
    private void KeepForNextLogin(RawRequest request, InternalRequestReceiver? receiver)
    {
        // The refusal is for an older session: sent under A and refused after a login gave B, the
        // request only needs to be signed and sent again.
        if (IsLoggedIn && request.session != Session)
        {
            Retry(request, receiver);
            return;
        }

        // It was sent before those still waiting in its queue, so it goes ahead of them. Refusals
        // that come when the login is already gone stop here, and SessionLost isn't raised again.
        waitingForLogin.Insert(0, (request, receiver));
        if (IsLoggedIn)
        {
            Login.MoveTo(LoginState.LoggedOut);
            // Takes the others along, which would otherwise go out with an empty session. This
            // precedes SessionLost, so a handler that logs in at once finds them all in
            // waitingForLogin.
            waitingForLogin.AddRange(
                queues.SelectMany(queue => queue.TakeThoseThatNeedLogin()).Select(job => (job.RawRequest, job.Receiver)));
            SessionLost?.Invoke();
        }
    }

    private ServerError ReadError(RawRequest request, ExecuteResponse transfer)
    {
        var (body, key, vector) = (transfer.Response.Body, transfer.Request.EncryptionKey, transfer.Request.EncryptionSalt);
        try
        {
            return Morlen.DeserializeErrorResponse(key, vector, body);
        }
        catch (Exception)
        {
            // What the service said gets into the log and the error message only when
            // LogHTTPBodies allows it; either way the caller gets a ServerError and no exception.
            if (!LogHTTPBodies)
            {
                return Morlen.CreateInternalServerError("Unknown server error; could not deserialize response body.");
            }

            var text = System.Text.Encoding.UTF8.GetString(body);
            CoreLogger.LogError($"Received Response({request.QueueId})({ApiUrl + request.URI}): invalid error body={text}");
            return Morlen.CreateInternalServerError(
                "The response body could not be deserialized. Interpreted as an UTF8 string, the response body was: " + text);
        }
    }

    /// <summary>
    /// Called wherever a request's outcome is final. A persisted request that misses this call is
    /// sent again by QueuePersistedRequests in a later run.
    /// </summary>
    private void Forget(RawRequest request)
    {
        if (request.Persisted)
        {
            Outbox.Remove(request);
        }
    }
}
