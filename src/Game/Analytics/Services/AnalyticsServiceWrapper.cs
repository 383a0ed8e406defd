/*
 * Passes events and the user's id to the Analytics channel of Reports, and holds them back until
 * the service is available. ListenForInit must be called first, so that OnAvailable leads to Init,
 * which sends what was kept and opens the direct way. The state lives in the current World, not in
 * static fields.
 */
using System.Globalization;
using Game.Analytics;
using MorlenConnector;

namespace ServiceWrappers;

/// <summary>The analytics service. What comes before it is ready is kept, and sent kind by kind.</summary>
public static class AnalyticsServiceWrapper
{
    private static State Now => World.Current.Get<State>();

    public static void ListenForInit() => ServiceAppWrapper.OnAvailable += Init;

    public static void Init()
    {
        var state = Now;
        // The id goes out ahead of the kept events.
        if (!string.IsNullOrEmpty(state.TempUserId))
        {
            SendUserId(state.TempUserId);
        }

        state.TempUserId = null;
        // Order holds only within a queue: a bare event logged first still goes out after a later
        // one with a single text value.
        ServiceAppWrapper.Replay(state.EventQueue);
        ServiceAppWrapper.Replay(state.EventOnlyQueue);
        ServiceAppWrapper.Replay(state.EventParamQueue);
        // Set last, so that kept events precede those sent directly.
        state.IsAvailable = true;
    }

    public static void SetUserId(long userId) => SetUserId(userId.ToString(CultureInfo.InvariantCulture));

    public static void SetUserId(string userId)
    {
        if (Now.IsAvailable)
        {
            SendUserId(userId);
        }
        else
        {
            Now.TempUserId = userId;
        }
    }

    public static void LogEvent(string name) => SendOrKeep(Now.EventOnlyQueue, name, []);

    public static void LogEvent(string name, string parameterName, string value) =>
        SendOrKeep(Now.EventQueue, name, [new(parameterName, value)]);

    public static void LogEvent(string name, ParameterWrapper[] parameters) => SendOrKeep(Now.EventParamQueue, name, parameters);

    private static void SendOrKeep(List<Action> queue, string name, ParameterWrapper[] parameters)
    {
        if (Now.IsAvailable)
        {
            Reports.Safely(name, Send);
        }
        else
        {
            queue.Add(Send);
        }

        // Runs at sending time: a kept event is converted and stamped with the time only when
        // replayed, so its parameter array mustn't be changed in the meantime.
        void Send() => Reports.Current.Send(ReportChannel.Analytics, name, parameters.ToParameterArray());
    }

    private static void SendUserId(string userId) => Reports.Safely("user", () =>
        Reports.Current.Send(ReportChannel.Analytics, "user", TrackVars.Create().Add("userId", userId)));

    private sealed class State
    {
        public bool IsAvailable { get; set; }

        public string? TempUserId { get; set; }

        public List<Action> EventQueue { get; } = [];

        public List<Action> EventOnlyQueue { get; } = [];

        public List<Action> EventParamQueue { get; } = [];
    }
}
