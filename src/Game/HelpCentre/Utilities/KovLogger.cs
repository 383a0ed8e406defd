namespace KovCenterTool;

/// <summary>Log lines of the help centre, each with the name of who wrote it.</summary>
public static class KovLogger
{
    public static void Log(string msg, object context) => Base.Log.Info(Line(msg, context));

    public static void LogWarning(string msg, object context) => Base.Log.Warning(Line(msg, context));

    public static void LogError(string msg, object? context = null) => Base.Log.Error(Line(msg, context));

    public static void LogEvent(string msg, object context) =>
        Base.Log.Info($"<color='#AAAAFF'>KOV Center Event: [{context.GetType().Name}] - {msg}</color>");

    private static string Line(string msg, object? context) =>
        $"KOV Center [{context as string ?? context?.GetType().Name ?? "-"}] - {msg}";
}
