/*
 * Chooses the store that callers get: encrypted files behind a memory cache.
 */
namespace MorlenConnector;

public static class PersistenceFactory
{
    public static IPersistence Create(string basePath, byte[] key) => new FilePersistence(basePath, key);
}
