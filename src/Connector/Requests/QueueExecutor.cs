using Base;
using Kov.Core.Utils;

namespace MorlenConnector;

/// <summary>Hears of every reply to a class of requests.</summary>
public delegate void ResponseListener(Type request, object response);

/// <summary>
/// The one road to the service. Requests wait in named queues, each of which sends one at a time; all callers are
/// answered inside <see cref="Update"/>.
/// </summary>
public sealed class QueueExecutor(string apiUrl, string applicationKey, IPersistence? persistence, HttpExecutor executor, WireSecrets secrets)
{
    private const int UnusedRetryLimit = 3;

    private readonly Queue<(RawRequest Request, InternalRequestReceiver? Receiver)> waitingForLogin = new();
    private readonly Dictionary<Type, List<ResponseListener>> listeners = [];
    private List<Queue> queues = [];

    /// <summary>The service demands a newer version of the game; nothing more is sent.</summary>
    public event Action? ForceUpgradeReceivedEvent;

    /// <summary>Where the service is; changes when it was started anew elsewhere.</summary>
    public string ApiUrl { get; set; } = apiUrl;

    public string ApplicationKey => applicationKey;
    public int ApplicationID => 0;
    public IPersistence? Persistence => persistence;
    public HttpExecutor Executor => executor;

    public long UserId { get; set; }
    public string? Session { get; set; }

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

    public bool Stop { get; set; }

    /// <summary>Adds what the service said to the log where it can't be understood.</summary>
    public bool LogHTTPBodies { get; set; }

    public ApplicationActivityStatus ApplicationActivityStatus { get; private set; } = new();

    public int QueueSize => queues.Count;

    /// <summary>Whether an answer of the service is still to come.</summary>
    public bool IsWaitingForAnswer => queues.Exists(queue => queue.IsBusy);

    private bool IsLoggedOut => UserId == 0 || string.IsNullOrEmpty(Session);

    public int GetRequestsOut() => queues.Sum(queue => queue.GetRequestsOut());

    public void QueueRequest<T>(Request<T> request) where T : class, new() => QueueRequest(request, null);

    public void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver) where T : class, new() =>
        QueueRequest(request, receiver, false, UnusedRetryLimit);

    public void QueueRequestFirst<T>(Request<T> request, RequestReceiver<T>? receiver) where T : class, new() =>
        QueueRequest(request, receiver, false, UnusedRetryLimit, addFirstInQueue: true);

    /// <summary>With limited retries, a lost connection reaches the receiver after that many attempts more.</summary>
    public void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver, bool limitedRetries, int retryLimit) where T : class, new() =>
        QueueRequest(request, receiver, limitedRetries, retryLimit, addFirstInQueue: false);

    public void ListenToRequests(ResponseListener listener, params Type[] requestClasses)
    {
        foreach (var requestClass in requestClasses)
        {
            if (!listeners.TryGetValue(requestClass, out var known))
            {
                listeners[requestClass] = known = [];
            }

            known.Add(listener);
        }
    }

    public void UpdateApplicationActivity(ApplicationActivityStatus newApplicationActivityStatus, bool sendRequestChange)
    {
        ApplicationActivityStatus = newApplicationActivityStatus;
        if (sendRequestChange && !IsLoggedOut)
        {
            QueueRequest(new RequestUpdateOnlinePresence());
        }
    }

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        // New queues have to wait for the next frame, and a logout drops the old ones at once.
        var (known, count) = (queues, queues.Count);
        for (var i = 0; i < count && known == queues && !Stop; i++)
        {
            known[i].Update();
        }
    }

    public void QueueWaitingForLogin()
    {
        while (!IsLoggedOut && waitingForLogin.TryDequeue(out var waiting))
        {
            Place(waiting.Request, waiting.Receiver, addFirstInQueue: false);
        }
    }

    /// <summary>Puts what an earlier run left unsent ahead of everything else, in its old order.</summary>
    public void QueuePersistedRequests()
    {
        if (persistence == null || IsLoggedOut)
        {
            return;
        }

        persistence.Remove($"persisted_requests_{UserId}");
        var stored = PersistedRequests.Load(persistence, UserId).Requests;
        foreach (var request in stored.AsEnumerable().Reverse().Where(request => !IsOnItsWay(request)).ToArray())
        {
            if (!Place(request, null, addFirstInQueue: true))
            {
                Forget(request);
            }
        }
    }

    public void Logout(bool clearJobs, bool clearListeners)
    {
        UserId = 0;
        Session = "";
        if (clearJobs)
        {
            queues = [];
            waitingForLogin.Clear();
        }

        if (clearListeners)
        {
            foreach (var known in listeners.Values)
            {
                known.Clear();
            }
        }
    }

    /// <summary>Opens the line on which the service speaks first, as the player who is logged in.</summary>
    public PushConnection ListenToPushes()
    {
        var hello = CreateRawRequest(new RequestPushListen());
        Sign(hello);
        var address = new UriBuilder(ApiUrl + "push") { Scheme = ApiUrl.StartsWith("https:") ? "wss" : "ws" };
        return new PushConnection(address.Uri, PushFrame.Seal(secrets.Key, hello.RequestData), secrets.Key);
    }

    private void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver, bool limitedRetries, int retryLimit, bool addFirstInQueue)
        where T : class, new()
    {
        var raw = CreateRawRequest(request);
        raw.LimitedRetries = limitedRetries;
        raw.RetryLimit = retryLimit;
        if (Place(raw, (response, error) => Receive(raw, response, error, receiver), addFirstInQueue) && raw.Persisted)
        {
            Remember(raw);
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
        if (IsLoggedOut && request.RequiresLogin)
        {
            waitingForLogin.Enqueue((request, receiver));
            return true;
        }

        var queue = queues.Find(known => known.QueueId == request.QueueId);
        if (queue == null)
        {
            queues.Add(queue = new Queue(request.QueueId));
        }

        if (!request.AllowDuplicate && queue.ContainsRequest(request))
        {
            return false;
        }

        queue.QueueJob(new QueueJob(request, Send, transfer => End(request, receiver, transfer)), addFirstInQueue);
        return true;
    }

    private bool IsOnItsWay(RawRequest request) =>
        queues.Exists(queue => queue.Holds(request)) || waitingForLogin.Any(waiting => waiting.Request == request);

    private ExecuteResponse Send(RawRequest request)
    {
        Sign(request);
        var serialized = Morlen.SerializeRequest(request, secrets.Key);
        var headers = new Dictionary<string, string>
        {
            ["Content-Type"] = "application/json",
            ["User-Agent"] = UserAgent ?? "",
            ["payload-session"] = Encryption.ByteArrayToHexString(serialized.EncryptionSalt),
            ["X-Morlen-GZIP-Compression"] = "True",
        };
        return new ExecuteResponse(executor.Request(ApiUrl + request.URI, serialized.EncryptedBody, headers), serialized);
    }

    /// <summary>Says who sends the request, and when.</summary>
    private void Sign(RawRequest request)
    {
        request.userId = UserId;
        request.session = Session;
        request.localTimestamp = Utils.GetLocalEpochTimestamp().ToString();
        request.localTimeZone = TimeZoneId ?? Clock.Current.Zone.Id;
        Morlen.SignRequest(request, secrets.SigningConstant);
    }

    private void End(RawRequest request, InternalRequestReceiver? receiver, ExecuteResponse transfer)
    {
        using var response = transfer.Response;
        App.Current.NetworkReachable = !response.Error;
        if (response.Error)
        {
            Retry(request, receiver);
        }
        else if (response.Status == 500)
        {
            var error = ReadError(request, transfer);
            if (Utils.IsServerError(error, ServerError.FORCE_UPGRADE))
            {
                ForceUpgradeReceivedEvent?.Invoke();
                Stop = true;
            }
            else
            {
                Forget(request);
            }

            receiver?.Invoke(null, error);
        }
        else if (response.Status != 200)
        {
            Forget(request);
            receiver?.Invoke(null, new ConnectorError($"invalid status code ({response.Status}", ConnectorErrorReason.InvalidHTTPStatusCode));
        }
        else
        {
            Forget(request);
            receiver?.Invoke(transfer, null);
        }
    }

    private void Retry(RawRequest request, InternalRequestReceiver? receiver)
    {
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

        if (!Place(request, receiver, addFirstInQueue: true))
        {
            Forget(request);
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

    private void Receive<T>(RawRequest request, ExecuteResponse? transfer, Error? error, RequestReceiver<T>? receiver) where T : class, new()
    {
        if (transfer == null)
        {
            Answer(receiver, default, error);
            return;
        }

        T? reply;
        try
        {
            reply = transfer.Response.Body.Length == 0
                ? new T()
                : Morlen.DeserializeResponse<T>(transfer.Request.EncryptionKey, transfer.Request.EncryptionSalt, transfer.Response.Body);
        }
        catch (Exception)
        {
            CoreLogger.LogError($"An error occurred when deserializing a response body ({request.URI})");
            Answer(receiver, default, new ConnectorError("Failed to deserialize response body.", ConnectorErrorReason.DeserializationError));
            return;
        }

        Answer(receiver, reply, null);
        if (request.RequestType != null && reply != null && listeners.TryGetValue(request.RequestType, out var known))
        {
            foreach (var listener in known.ToArray())
            {
                Guard(() => listener(request.RequestType, reply), "listener", listener);
            }
        }
    }

    private static void Answer<T>(RequestReceiver<T>? receiver, T? reply, Error? error)
    {
        if (receiver != null)
        {
            Guard(() => receiver(reply, error), "receiver", receiver);
        }
    }

    private static void Guard(Action call, string kind, Delegate callee)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            CoreLogger.LogError($"An error occured when executing a request {kind} ({callee.Method.DeclaringType?.Name}.{callee.Method.Name})");
            CoreLogger.LogError(error.ToString());
        }
    }

    private void Remember(RawRequest request) => ChangeStored(stored => stored.Add(request));

    private void Forget(RawRequest request)
    {
        if (request.Persisted)
        {
            ChangeStored(stored => stored.Remove(request));
        }
    }

    private void ChangeStored(Action<List<RawRequest>> change)
    {
        // The player is known before the login, so what is done without a connection isn't lost either.
        if (persistence == null || UserId == 0)
        {
            return;
        }

        var stored = PersistedRequests.Load(persistence, UserId);
        change(stored.Requests);
        stored.Save(persistence, UserId);
    }
}
