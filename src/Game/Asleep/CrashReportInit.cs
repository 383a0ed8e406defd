using ServiceWrappers;

/// <summary>Lets a tester see that failures are reported.</summary>
public sealed class CrashReportInit : SceneComponent
{
    private const string Message = "test exception please ignore";

    public void ThrowException()
    {
        Log.Error("Throw test error");
        CrashReportWrapper.LogException(new InvalidOperationException(Message));
        throw new InvalidOperationException(Message);
    }
}
