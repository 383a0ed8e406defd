/*
 * Puts the memory of the base class in front of an EncryptedFolder. Get asks memory first and
 * remembers what it had to read from a file; writes go to the file first and to memory only once
 * that has worked, so a failed one leaves the old value in both.
 */
using Base;
using Kov.Core.Utils;

namespace MorlenConnector;

/// <summary>Encrypted files with the values that were used kept in memory.</summary>
public sealed class FilePersistence(string basePath, byte[] key) : MemoryPersistence
{
    private readonly EncryptedFolder files = new(basePath, key);

    public override T? Get<T>(string key, T? def = default) where T : default
    {
        // Asks the base class, since this class's own Contains counts files too. A remembered null
        // is found here and returned as null, not as the default.
        if (base.Contains(key))
        {
            return base.Get(key, def);
        }

        if (!files.Contains(key))
        {
            return def;
        }

        try
        {
            var value = files.Read<T>(key);
            base.Put(key, value);
            return value;
        }
        catch (Exception)
        {
            return def;
        }
    }

    public override string? GetRaw(string key)
    {
        try
        {
            return files.Contains(key) ? files.ReadText(key) : null;
        }
        catch (Exception)
        {
            return null;
        }
    }

    public override bool Put(string key, object? value, bool memoryOnly = false)
    {
        try
        {
            if (!memoryOnly)
            {
                files.Write(key, value);
                App.Current.KeepsFiles = true;
            }
        }
        catch (Exception error)
        {
            // Only a failure of the disk or of its permissions turns the flag off. Any other, such
            // as a value that can't be serialized, leaves it as it was.
            App.Current.KeepsFiles &= error is not (IOException or UnauthorizedAccessException);
            CoreLogger.LogError(error.ToString());
            return false;
        }

        return base.Put(key, value);
    }

    public override void PutWithException(string key, object? value)
    {
        files.Write(key, value);
        base.Put(key, value);
    }

    public override bool Remove(string key)
    {
        files.Delete(key);
        return base.Remove(key);
    }

    public override bool Contains(string key) => base.Contains(key) || files.Contains(key);

    public override List<string> Keys() => files.Names();

    /// <summary>
    /// Values put with memoryOnly are lost by this; the others are read from their files again at
    /// the next Get.
    /// </summary>
    public void ClearCache() => ClearMemory();
}
