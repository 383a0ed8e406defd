namespace MorlenConnector;

/// <summary>
/// The key of the files on this machine. It belongs to the data folder, not to a service, so a new service never makes
/// them unreadable.
/// </summary>
public static class DiskKey
{
    private const int Length = 32;

    /// <summary>The folder's key, made at the first start and readable by its user only.</summary>
    public static byte[] Of(string dataFolder)
    {
        var path = Path.Combine(Directory.CreateDirectory(dataFolder).FullName, "disk.key");
        if (File.Exists(path) && File.ReadAllBytes(path) is { Length: Length } known)
        {
            return known;
        }

        var key = Encryption.SecuredRandom(Length);
        PrivateFile.Write(path, key);
        return key;
    }
}
