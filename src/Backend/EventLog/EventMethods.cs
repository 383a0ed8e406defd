using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// The service's own log of what happens in the game. Events are sent in batches and survive the end of the program;
/// nothing is sent before something new happens.
/// </summary>
public sealed class EventMethods : BrastelMethods<EventRequests>
{
    private const string BatchKey = "batched_events_list";
    private const int SendIntervalSeconds = 30;
    private const int PersistIntervalSeconds = 15;
    private const int MostKept = 1000;
    private const int MostInARequest = 50;

    private long lastSend = Now;
    private long lastPersist = Now;
    private string sessionId = "";

    /// <summary>While this says no, events stay on this machine; of too many the oldest are forgotten.</summary>
    public Func<bool> MaySend { get; set; } = () => true;

    // A calendar that the player or the end of summer time sets back must not hold events up.
    private static long Now => (long)Clock.Current.RealTime;

    private List<BatchedEventData> Batch => Persistence.Get<List<BatchedEventData>>(BatchKey) ?? [];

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
        if (Batch is { Count: > 0 } batch)
        {
            Persistence.Put(BatchKey, batch);
        }
    }

    public void LogCustomEvent(string eventName, TrackVars trackVars)
    {
        trackVars.Add("sessionId", sessionId).Add("messageUUID", Guid.NewGuid().ToString());
        var batch = Batch;
        batch.Add(new BatchedEventData(eventName, MorlenConnector.Utils.ToKeyValueArray(trackVars.BackingMap)!));
        batch.RemoveRange(0, Math.Max(0, batch.Count - MostKept));
        if (Now - lastSend > SendIntervalSeconds && MaySend())
        {
            lastSend = Now;
            foreach (var events in batch.Chunk(MostInARequest))
            {
                Requests.LogCustomEvents([.. events]);
            }

            Persistence.Put(BatchKey, null);
        }
        else if (Now - lastPersist > PersistIntervalSeconds)
        {
            lastPersist = Now;
            Persistence.Put(BatchKey, batch);
        }
        else
        {
            Persistence.Put(BatchKey, batch, memoryOnly: true);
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
