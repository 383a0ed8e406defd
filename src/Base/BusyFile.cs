using System.Diagnostics;

namespace Base;

/// <summary>
/// Windows refuses to replace or remove a file that another program, or another thread, has open at that very moment.
/// </summary>
public static class BusyFile
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    /// <summary>Changes a file that others use too, again and again for a second until it works.</summary>
    public static void Insist(Action change)
    {
        for (var waited = Stopwatch.StartNew(); ; Thread.Sleep(5))
        {
            try
            {
                change();
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && waited.Elapsed < Patience)
            {
                // Whoever has it open will soon be done.
            }
        }
    }
}
