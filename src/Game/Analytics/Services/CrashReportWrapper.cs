/*
 * Hands log lines, failures and the user's id to the CrashReporter of the current World, and keeps
 * them until Init has run. Log and LogException both go through CallOrKeep, which either calls at
 * once or queues; Init, reached through OnAvailable, replays the queues and then marks the service
 * available.
 */
using System.Globalization;
using Game.Analytics;

namespace ServiceWrappers;

/// <summary>The crash reports. What comes before they are ready is kept.</summary>
public static class CrashReportWrapper
{
    public static bool IsAvailable => Now.IsAvailable;

    private static State Now => World.Current.Get<State>();

    private static CrashReporter Reporter => World.Current.Get<CrashReporter>();

    public static void ListenForInit() => ServiceAppWrapper.OnAvailable += Init;

    public static void Init()
    {
        Base.Log.Info("[CrashReportWrapper] Init");
        var state = Now;
        // Lines are replayed before failures because Record attaches the lines noted so far; the
        // other way round, kept failures would go out without them.
        ServiceAppWrapper.Replay(state.LogQueue);
        ServiceAppWrapper.Replay(state.ExceptionQueue);
        if (!string.IsNullOrWhiteSpace(state.TempUserId))
        {
            Reporter.UserId = state.TempUserId;
        }

        state.TempUserId = null;
        state.IsAvailable = true;
    }

    /// <summary>A line that goes with the next failure, to say what led to it.</summary>
    public static void Log(string line) => CallOrKeep(Now.LogQueue, () => Reporter.Note(line));

    /// <summary>A failure that the game survives.</summary>
    public static void LogException(Exception exception) => CallOrKeep(Now.ExceptionQueue, () => Reporter.Record(exception));

    public static void SetUserId(long userId) => SetUserId(userId.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Before Init only the latest id is kept, as each call replaces the one before.
    /// </summary>
    public static void SetUserId(string userId)
    {
        if (IsAvailable)
        {
            Reporter.UserId = userId;
        }
        else
        {
            Now.TempUserId = userId;
        }
    }

    /// <summary>
    /// A direct call is guarded by Safely, so an error in reporting is logged and doesn't reach the
    /// caller.
    /// </summary>
    private static void CallOrKeep(List<Action> queue, Action call)
    {
        if (IsAvailable)
        {
            Reports.Safely("crash report", call);
        }
        else
        {
            queue.Add(call);
        }
    }

    private sealed class State
    {
        public bool IsAvailable { get; set; }

        public string? TempUserId { get; set; }

        public List<Action> LogQueue { get; } = [];

        public List<Action> ExceptionQueue { get; } = [];
    }
}
