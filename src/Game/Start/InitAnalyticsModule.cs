using ServiceWrappers;

namespace KOV.Quintle.Init;

/// <summary>Gives analytics and crash reports some seconds to start; the game does without them after that.</summary>
public sealed class InitAnalyticsModule(float timeout)
{
    private readonly double end = Clock.Current.GameTime + timeout;

    public bool keepWaiting => !(ServiceAppWrapper.IsAvailable && CrashReportWrapper.IsAvailable) && Clock.Current.GameTime < end;

    public bool WaitForDoneProcess() => !keepWaiting;
}
