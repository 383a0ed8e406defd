using System.Runtime.InteropServices;

namespace MorlenConnector;

/// <summary>Input and output of this very program.</summary>
internal static class OwnStreams
{
    private const uint Inheritable = 1;

    /// <summary>Windows gives them to each program that this one starts, even to one with streams of its own.</summary>
    public static void KeepFromOthers()
    {
        if (OperatingSystem.IsWindows())
        {
            foreach (var stream in (int[])[-10, -11, -12])
            {
                SetHandleInformation(GetStdHandle(stream), Inheritable, 0);
            }
        }
    }

    [DllImport("kernel32.dll")]
    private static extern nint GetStdHandle(int stream);

    [DllImport("kernel32.dll")]
    private static extern int SetHandleInformation(nint handle, uint which, uint flags);
}
