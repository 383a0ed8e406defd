/*
 * Declares what users of the road may set, ask and queue, while QueueExecutor does the work.
 * Receivers run inside Update, so nothing is sent or answered unless it is called regularly.
 * Requests that need a login are held back until QueueWaitingForLogin is called after one.
 */
namespace MorlenConnector;

/// <summary>The road to the service, for those who only use it.</summary>
public interface IQueueExecutor
{
    event Action? ForceUpgradeReceivedEvent;

    string ApiUrl { get; }
    long UserId { get; set; }
    string? Session { get; }
    string? Platform { get; set; }
    string? OSVersion { get; set; }
    string? DeviceModel { get; set; }
    string? Version { get; set; }
    string? Locale { get; set; }
    string? TimeZoneId { get; set; }
    int ApplicationID { get; }
    string ApplicationKey { get; }
    HttpExecutor Executor { get; }
    string? UserAgent { get; set; }
    string? AdvertisingId { get; set; }
    string? DeviceId { get; set; }
    string? ClientGeneratedId { get; set; }
    string? AttributionProviderId { get; set; }
    IPersistence? Persistence { get; }
    bool Stop { get; }
    ApplicationActivityStatus ApplicationActivityStatus { get; }
    bool LogHTTPBodies { get; set; }
    /// <summary>
    /// QueueExecutor counts its named queues here, not the requests in them.
    /// </summary>
    int QueueSize { get; }

    void QueueWaitingForLogin();

    void UpdateApplicationActivity(ApplicationActivityStatus newApplicationActivityStatus, bool sendRequestChange);

    void Update();

    void ListenToRequests(ResponseListener listener, params Type[] requestClasses);

    void QueueRequest<T>(Request<T> request) where T : class, new();

    void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver) where T : class, new();

    void QueueRequestFirst<T>(Request<T> request, RequestReceiver<T>? receiver) where T : class, new();

    void QueueRequest<T>(Request<T> request, RequestReceiver<T>? receiver, bool limitedRetries, int retryLimit)
        where T : class, new();

    void QueuePersistedRequests();

    /// <summary>
    /// Leaves out the requests under way and those that wait for a login.
    /// </summary>
    int GetRequestsOut();

    /// <summary>
    /// Clearing the jobs drops them without a word to their receivers.
    /// </summary>
    void Logout(bool clearJobs, bool clearListeners);
}
