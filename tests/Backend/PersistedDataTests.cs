/*
 * Checks how PersistedData keeps a value in memory and on disk together. Tests seed or verify the
 * file through a second PersistedData with the same name, which shares the folder but not the
 * memory of the first.
 */
using BrastelApi;
using Connector.Tests;
using MorlenConnector;

namespace Backend.Tests;

public class PersistedDataTests : ConnectorTest
{
    /// <summary>
    /// Makes a new persistence on each access, so nothing is carried over except through the files.
    /// </summary>
    private FileOnlyPersistence Files => new(Folder, Key);

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]
    public void A_cleared_value_comes_back_from_the_file_only_if_that_was_never_read(bool readBefore, int afterwards)
    {
        new PersistedData<int>(Files, "n").Set(1);
        var data = new PersistedData<int>(Files, "n");
        if (readBefore)
        {
            Assert.Equal(1, data.Get());
        }

        data.Set(2);
        data.ClearMemory();
        Assert.Equal(afterwards, data.Get());
    }

    [Fact]
    public void After_a_failed_write_the_memory_counts()
    {
        new PersistedData<int>(Files, "n").Set(1);
        var heard = new List<int>();
        var data = new PersistedData<int>(new FullDisk(Files), "n");
        data.OnUpdated += heard.Add;
        data.Set(2);
        // The file still holds 1, so 2 can have come from memory alone; listeners are told despite
        // the failed write.
        Assert.Equal(2, data.Get());
        Assert.Equal([2], heard);
    }

    [Fact]
    public void Reading_a_missing_value_creates_nothing()
    {
        var data = new PersistedData<List<int>>(Files, "n");
        Assert.Empty(data.GetOrCreateNew());
        Assert.False(data.IsSet());
        Assert.Empty(Files.Keys());
        // Unlike GetOrCreateNew, this stores the list it had to create, and a new instance reads
        // it back.
        data.UpdateData(list => list.Add(3));
        Assert.Equal([3], new PersistedData<List<int>>(Files, "n").Get());
    }

    /// <summary>
    /// Reads and removals reach the real files, while both ways of writing fail: Put by returning
    /// false, PutWithException by throwing.
    /// </summary>
    private sealed class FullDisk(IPersistence files) : IPersistence
    {
        public T? Get<T>(string key, T? def = default) => files.Get(key, def);

        public string? GetRaw(string key) => files.GetRaw(key);

        public bool Put(string key, object? value, bool memoryOnly = false) => false;

        public void PutWithException(string key, object? value) => throw new IOException();

        public bool Remove(string key) => files.Remove(key);

        public bool Contains(string key) => files.Contains(key);

        public List<string> Keys() => files.Keys();
    }
}
