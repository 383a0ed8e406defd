using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>How long this thread has kept a processor busy; on other systems than Linux simply the time.</summary>
internal static class ThreadTime
{
    private const int ThisThread = 3;

    public static TimeSpan Now => OperatingSystem.IsLinux() && Read(ThisThread, out var time) == 0
        ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000.0)
        : Stopwatch.GetElapsedTime(0);

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int Read(int clock, out Moment time);

    private struct Moment
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
