namespace MorlenConnector;

/// <summary>Where the service of this machine's user keeps its data.</summary>
public static class LocalService
{
    public static string DefaultFolder { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Quintle", "service");
}
