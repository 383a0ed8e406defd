using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Base;

/// <summary>The seconds that pass on this machine, also while it sleeps: nobody can set them.</summary>
internal static class Uptime
{
    // .NET's steady clock counts a sleep on Windows only.
    private const int LinuxBootTime = 7;
    private const int MacContinuousTime = 6;

    public static double Seconds =>
        OperatingSystem.IsLinux() ? Read(LinuxBootTime)
        : OperatingSystem.IsMacOS() ? Read(MacContinuousTime)
        : Stopwatch.GetElapsedTime(0).TotalSeconds;

    private static double Read(int clock) =>
        GetTime(clock, out var time) == 0 ? time.Seconds + (time.Nanoseconds / 1e9) : Stopwatch.GetElapsedTime(0).TotalSeconds;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int GetTime(int clock, out TimeSpec time);

    private readonly record struct TimeSpec(nint Seconds, nint Nanoseconds);
}
