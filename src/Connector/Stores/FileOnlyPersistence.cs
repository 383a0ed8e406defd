/*
 * Stores each value in an encrypted file through EncryptedFolder and holds nothing in memory, so a
 * change to the files shows at the next read. Get, GetRaw and Put turn exceptions into a plain
 * result: the default, null or false.
 */
using Kov.Core.Utils;

namespace MorlenConnector;

/// <summary>Encrypted files that are read anew each time.</summary>
public sealed class FileOnlyPersistence(string basePath, byte[] key) : IPersistence
{
    private readonly EncryptedFolder files = new(basePath, key);

    public T? Get<T>(string key, T? def = default)
    {
        try
        {
            return files.Contains(key) ? files.Read<T>(key) : def;
        }
        catch (Exception)
        {
            // A file that can't be decrypted or parsed looks like a missing one to the caller,
            // although Contains still says true for it.
            return def;
        }
    }

    public string? GetRaw(string key)
    {
        try
        {
            return files.Contains(key) ? files.ReadText(key) : null;
        }
        catch (Exception error)
        {
            CoreLogger.LogError(error.ToString());
            return null;
        }
    }

    public bool Put(string key, object? value, bool memoryOnly = false)
    {
        try
        {
            files.Write(key, value);
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    public void PutWithException(string key, object? value) => Put(key, value);

    public bool Remove(string key) => files.Delete(key);

    public bool Contains(string key) => files.Contains(key);

    public List<string> Keys() => files.Names();
}
