using Base;

namespace Kov.Core.Utils;

/// <summary>The error log of the packages below the game.</summary>
public static class CoreLogger
{
    public static void LogError(string message, string logTag = "CoreLogger", bool hideStackTraceInBatchMode = false)
    {
        var line = $"❌ [{logTag}] {message}";
        if (hideStackTraceInBatchMode && App.BatchMode)
        {
            Console.Out.WriteLine(line);
        }
        else
        {
            Log.Error(line);
        }
    }
}
