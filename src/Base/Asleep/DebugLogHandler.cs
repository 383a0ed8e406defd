/*
 * Sorts the messages of packages into the game's log by level, and passes exceptions on with a
 * place to find them by.
 */
using System.Globalization;
using Base;

namespace Kov.Core.Utils;

/// <summary>Hands what packages log to the game's log.</summary>
public sealed class DebugLogHandler
{
    public void LogFormat(LogLevel level, object? context, string format, params object?[] arguments)
    {
        // The invariant culture writes 1.5 alike on every device, never as 1,5.
        var text = string.Format(CultureInfo.InvariantCulture, format, arguments);
        switch (level)
        {
            case LogLevel.Error:
                Log.Error(text);
                break;
            case LogLevel.Warning:
                Log.Warning(text);
                break;
            default:
                Log.Info(text);
                break;
        }
    }

    /// <summary>
    /// Without a context, the handler's own name stands as the place.
    /// </summary>
    public void LogException(Exception exception, object? context) =>
        Log.Exception(context?.ToString() ?? "[DebugLogHandler]", exception);
}
