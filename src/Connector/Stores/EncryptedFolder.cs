using System.Text;
using Base;

namespace MorlenConnector;

/// <summary>
/// A folder with one encrypted file for each value, named by its key. A value is written beside the old one and then
/// takes its place, so that neither a crash nor a full disk can lose both.
/// </summary>
internal sealed class EncryptedFolder
{
    private const string Unfinished = ".unfinished";

    private static readonly byte[] Vector = Encryption.StringToByteArray("C07A5E19D2B84F63A1E0C97D5B3264F8");

    private static readonly string[] DeviceNames = ["CON", "PRN", "AUX", "NUL", "COM", "LPT"];

    private readonly string folder;
    private readonly byte[] key;

    public EncryptedFolder(string path, byte[] key)
    {
        folder = Directory.CreateDirectory(path).FullName;
        this.key = [.. key];
    }

    public bool Contains(string name) => IsFileName(name) && File.Exists(PathOf(name));

    public List<string> Names() => [.. Directory.EnumerateFiles(folder).Select(file => Path.GetFileName(file))];

    public T? Read<T>(string name) =>
        Encryption.DecryptDecompressDeserialize<T>(key, Vector, File.ReadAllBytes(PathOf(name)), WireJson.Options, bypassCompression: true);

    public string ReadText(string name) =>
        Encoding.UTF8.GetString(Encryption.Decrypt(File.ReadAllBytes(PathOf(name)), key, Vector));

    public void Write(string name, object? value)
    {
        if (!IsFileName(name))
        {
            throw new IOException($"'{name}' can't name a stored value.");
        }

        var content = Encryption.SerializeCompressEncrypt(key, Vector, value, WireJson.Options, bypassCompression: true);
        var fresh = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, Unfinished)).FullName, name);
        try
        {
            File.WriteAllBytes(fresh, content);
            BusyFile.Insist(() => File.Move(fresh, PathOf(name), overwrite: true));
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    public bool Delete(string name)
    {
        if (!Contains(name))
        {
            return false;
        }

        File.Delete(PathOf(name));
        return true;
    }

    private string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>Some keys come from the service: none may lead out of the folder or to a device.</summary>
    private static bool IsFileName(string name) =>
        name.Length > 0 && name != "." && name != ".." && name.IndexOfAny(Path.GetInvalidFileNameChars()) < 0
        && !(OperatingSystem.IsWindows() && IsDevice(name));

    private static bool IsDevice(string name) =>
        name[^1] is '.' or ' '
        || DeviceNames.Contains(name.Split('.')[0].TrimEnd().TrimEnd("0123456789¹²³".ToCharArray()), StringComparer.OrdinalIgnoreCase);
}
