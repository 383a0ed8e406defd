using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>How long this thread has kept a processor busy; on other systems than Linux simply the time.</summary>
internal static class ThreadTime
{
    private const int ThisThread = 3;
    private const string Schedule = "/proc/thread-self/schedstat";

    public static TimeSpan Now => OperatingSystem.IsLinux() && Read(ThisThread, out var time) == 0
        ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000.0)
        : Stopwatch.GetElapsedTime(0);

    /// <summary>The time that passes, also while this thread waits for another, but not while others keep all processors from it.</summary>
    public static TimeSpan Undisturbed => Stopwatch.GetElapsedTime(0) - (File.Exists(Schedule)
        ? TimeSpan.FromMicroseconds(long.Parse(File.ReadAllText(Schedule).Split(' ')[1]) / 1000.0)
        : TimeSpan.Zero);

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int Read(int clock, out Moment time);

    private struct Moment
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
