using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// The service's own log of what happens in the game. Events are sent in batches and survive the end of the program;
/// nothing is sent before something new happens.
/// </summary>
public sealed class EventMethods : BrastelMethods<EventRequests>
{
    private const int SendIntervalSeconds = 30;
    private const int PersistIntervalSeconds = 15;

    private EventPages unsent = null!;
    private long lastSend = Now;
    private long lastPersist = Now;
    private string sessionId = "";

    /// <summary>While this says no, events stay on this machine; of too many the oldest are forgotten.</summary>
    public Func<bool> MaySend { get; set; } = () => true;

    // A calendar that the player or the end of summer time sets back must not hold events up.
    private static long Now => (long)Clock.Current.RealTime;

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        unsent = new EventPages(Persistence);
    }

    public override void OnLogout(bool clearPersistence)
    {
        if (clearPersistence)
        {
            unsent = new EventPages(Persistence);
        }
    }

    public override void Start() => StartSession();

    public override void OnApplicationFocus(bool hasFocus)
    {
        base.OnApplicationFocus(hasFocus);
        if (hasFocus)
        {
            StartSession();
            return;
        }

        LogCustomEvent("AppSessionEnd", TrackVars.Create());
        unsent.Save();
    }

    public void LogCustomEvent(string eventName, TrackVars trackVars)
    {
        trackVars.Add("sessionId", sessionId).Add("messageUUID", Guid.NewGuid().ToString());
        unsent.Add(new BatchedEventData(eventName, MorlenConnector.Utils.ToKeyValueArray(trackVars.BackingMap)!));
        if (Now - lastSend > SendIntervalSeconds && MaySend())
        {
            SendPage();
        }
        else if (Now - lastPersist > PersistIntervalSeconds)
        {
            lastPersist = Now;
            unsent.Save();
        }
    }

    /// <summary>After a long outage each new event takes one more along, so that none holds the game up.</summary>
    private void SendPage()
    {
        // An older version of the game kept them all on one.
        foreach (var events in unsent.First.Chunk(EventPages.Length))
        {
            Requests.LogCustomEvents([.. events]);
        }

        unsent.RemoveFirst();
        if (unsent.IsEmpty)
        {
            lastSend = Now;
        }
    }

    private void StartSession()
    {
        sessionId = Guid.NewGuid().ToString();
        LogCustomEvent("AppSessionStart", TrackVars.Create());
    }
}

public sealed class EventRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public void LogCustomEvents(List<BatchedEventData> events) =>
        QueueExecutor.QueueRequest(new RequestRegisterBatchedCustomEvent { batchedEvents = events });

    /// <summary>The older form, one line of comma-separated fields.</summary>
    /// <param name="eventId">A <see cref="MorlenEventType"/>.</param>
    public void LogEvent(int eventId, string screen, string element, string value) => QueueExecutor.QueueRequest(new RequestRegisterEvents
    {
        header = "ts,eventId,screen,element,value",
        events = [FormattableString.Invariant($"{MorlenConnector.Utils.GetEpochTimestamp()},{eventId},{screen},{element},{value}")],
    });
}
