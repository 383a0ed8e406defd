using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that Skia and OpenGL take their pixels from.</summary>
internal static class NativeHeap
{
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    /// <summary>Linux's usual C library holds on to large blocks that were freed, in a heap for every thread.</summary>
    public static void GiveBackWhatIsFreed()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "mallopt", out _))
        {
            _ = SetOption(MapThreshold, 128 << 10);
            _ = SetOption(MostArenas, 2);
        }
    }

    [DllImport("libc.so.6", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
