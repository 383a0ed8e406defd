namespace Kov.Core.CrossPromo;

/// <summary>Starts another of our games where the platform can.</summary>
public interface IPlatformUtils
{
    /// <param name="callback">Told first whether the game can be started.</param>
    void TryOpenApplication(string appIdOrScheme, Action<bool>? callback = null);
}

public static class CrossPromoUtils
{
    public static IPlatformUtils PlatformUtils { get; } = new DesktopUtils();

    public static void TryOpenApplication(string appIdOrScheme, Action<bool>? callback) =>
        PlatformUtils.TryOpenApplication(appIdOrScheme, callback);

    /// <summary>No program is ever started by a name that came from the net, so every game counts as not installed.</summary>
    private sealed class DesktopUtils : IPlatformUtils
    {
        public void TryOpenApplication(string appIdOrScheme, Action<bool>? callback) => callback?.Invoke(false);
    }
}
