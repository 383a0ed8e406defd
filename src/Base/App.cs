using System.Runtime.InteropServices;

namespace Base;

/// <summary>Facts about the running program and where it keeps its files.</summary>
public sealed class App
{
    private bool? reachable;

    /// <summary>The facts of the current world.</summary>
    public static App Current => World.Current.Get<App>();

    /// <summary>True where nobody looks at a window: tests and tools.</summary>
    public static bool BatchMode => World.HasCurrent && Current.Headless;

    public bool Headless { get; set; }

    /// <summary>The environment's name for another folder than the user's usual one.</summary>
    public const string FolderVariable = "QUINTLE_HOME";

    /// <summary>Where the files of this machine's user lie, and their own service's. On a new account the folder may still be missing.</summary>
    public static string UserFolder { get; } = Environment.GetEnvironmentVariable(FolderVariable) is { Length: > 0 } wished
        ? Path.GetFullPath(wished)
        : Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "Quintle");

    /// <summary>What must outlive the program.</summary>
    public string DataFolder { get; set; } = UserFolder;

    public string Version { get; set; } = Versions.Built.ToString(3);

    public string DeviceModel => RuntimeInformation.OSArchitecture.ToString();

    public string OsText => RuntimeInformation.OSDescription;

    /// <summary>Kept up to date by whoever talks to the service; asking never waits.</summary>
    public bool NetworkReachable { get => reachable ?? true; set => reachable = value; }

    /// <summary>False until the service has answered once, or failed to.</summary>
    public bool IsNetworkKnown => reachable != null;

    /// <summary>False from when a file couldn't be written, as on a full disk, until one could.</summary>
    public bool KeepsFiles { get; set; } = true;

    /// <summary>Set it to close the game as its player would.</summary>
    public bool QuitAsked { get; set; }

    /// <summary>Ends the program on the spot, without saving anything.</summary>
    public Action<string> Crash { get; set; } = Environment.FailFast;
}
