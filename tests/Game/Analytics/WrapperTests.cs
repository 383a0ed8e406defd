/*
 * Calls the analytics and crash wrappers before their services are up and checks that the calls
 * are kept and sent at the first stage step.
 */
using Base;
using Engine;
using Game.Analytics;
using ServiceWrappers;

namespace Game.Tests;

public sealed class WrapperTests
{
    [Fact]
    public void Early_calls_are_kept_and_a_bad_one_holds_up_no_other()
    {
        using var world = new World().Enter();
        // The same key twice makes this event invalid; it is dropped alone.
        AnalyticsServiceWrapper.LogEvent("bad", [new("twice", 1), new("twice", 2)]);
        AnalyticsServiceWrapper.LogEvent("many", [new("half", 0.5)]);
        AnalyticsServiceWrapper.LogEvent("plain");
        AnalyticsServiceWrapper.LogEvent("one", "key", "value");
        CrashReportWrapper.Log("before");
        CrashReportWrapper.LogException(new InvalidOperationException("failed"));
        AnalyticsServiceWrapper.ListenForInit();
        CrashReportWrapper.ListenForInit();
        ServiceAppWrapper.Init();
        Assert.Empty(Reports.Current.Recent);

        Stage.Current.Step();

        // Waiting events come out newest first, and the exception after them.
        Assert.Equal(["one", "plain", "many", "InvalidOperationException"], Reports.Current.Recent.Select(report => report.Name));
        Assert.Equal("before", Reports.Current.Recent.Last()["log"]);
    }
}
