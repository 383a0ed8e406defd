/*
 * Hooks the reporting services up when its scene object wakes, then serves them frame by frame.
 * Begin places the object in the stage, Wake subscribes and starts the services, Frame counts time
 * and passes on queued failures, and Paused saves the time spent.
 */
using System.Collections.Concurrent;
using Kov.Core.Tracking;
using ServiceWrappers;

namespace Game.Analytics;

/// <summary>Starts everything that reports, and gives it its frames for as long as the game runs.</summary>
internal sealed class Reporting : SceneComponent
{
    // Failures are caught on any thread, and reported on the game's.
    private readonly ConcurrentQueue<Exception> failures = new();

    public static void Begin() => Stage.Current.Scenes.Keep(new SceneObject("Reporting") { new Reporting(), new PingModule() });

    protected override void Wake()
    {
        // The method itself is handed over, not its result, so the answer can change while the
        // game runs.
        Reports.EventLog?.MaySend = MayLeave;
        TrackingApi.InjectParameters(new TrackingParameters());
        // The wrappers subscribe before Init, so that an OnAvailable raised during it would find
        // them.
        AnalyticsServiceWrapper.ListenForInit();
        CrashReportWrapper.ListenForInit();
        PushMessagingWrapper.ListenForInit();
        DynamicLinksWrapper.ListenForInit();
        ServiceAppWrapper.Init();
        World.Current.Get<Log>().Caught += failures.Enqueue;
        AttributionManager.Instance.Start();
    }

    protected override void Frame()
    {
        AttributionManager.Instance.CountTimeInApp(Clock.Current.FrameTime);
        // The count is taken once: a failure that arrives while these are reported waits for the
        // next frame instead of prolonging the loop.
        for (var waiting = failures.Count; waiting > 0 && failures.TryDequeue(out var failure); waiting--)
        {
            CrashReportWrapper.LogException(failure);
        }
    }

    protected override void Paused(bool paused)
    {
        if (paused)
        {
            SaveDataManager.Instance.SaveTimeSpentInApp();
        }
    }

    private static bool MayLeave() =>
        KovCenterTool.PrivacyManager.HasAcceptedTermsOfService
        && BrastelApi.Brastel.Instance is { IsLoggedIn: true }
        && App.Current.NetworkReachable;
}
