/*
 * Clears the stored opt-in value, forces errors for crash reporting and closes the program.
 */
using ServiceWrappers;

namespace Game.Testers;

[Page(PageAttribute.Options)]
internal sealed class ProgramOptions : OptionGroup
{
    private const string OptIn = KovCenterTool.IdfaOptInConfig.Key;

    [Category("IDFA")]
    public void ClearIDFAShownPreferences()
    {
        Preferences.Current.Set(OptIn, 0);
        // Reads the value back after the write, so the log shows False once the 0 is stored.
        Log.Info($"IDFA OPTINCONFIG: {Preferences.Current.Get(OptIn, 0) == 1}");
    }

    [Category("Closing")]
    public void ForceCrash() => App.Current.Crash("Forced crash");

    /// <summary>
    /// Reports one exception through the wrapper, then throws another of a different type, so the
    /// two can be told apart.
    /// </summary>
    public void ForceNonFatal()
    {
        CrashReportWrapper.LogException(new InvalidOperationException("Forced non fatal exception"));
        throw new IndexOutOfRangeException("Forced non fatal exception");
    }

    public void Quit() => App.Current.QuitAsked = true;
}
