/*
 * Exercises the two stores that keep values under a key in a folder, FilePersistence and
 * FileOnlyPersistence, and the making of the disk key. Folder and Key come from the base class,
 * and both stores are pointed at them, so what one writes the other can read. Several tests open a
 * second store on the same folder, so that the answer has to come from disk and not from the first
 * one's memory.
 */
using MorlenConnector;

namespace Connector.Tests;

public class StoreTests : ConnectorTest
{
    [Fact]
    public void A_stored_text_has_exactly_these_bytes()
    {
        new FilePersistence(Folder + "/", Key).Put("name", "abc");
        // The text is 8 bytes in UTF-8, 3 for the byte order mark and 5 for the quoted abc, and
        // the file holds 16. Any change to these bytes makes files already written unreadable.
        Assert.Equal("ea172c6e8809e9b30482be8f56ffbf80", Convert.ToHexStringLower(File.ReadAllBytes(Path.Combine(Folder, "name"))));
        Assert.Equal("\uFEFF\"abc\"", new FileOnlyPersistence(Folder, Key).GetRaw("name"));
    }

    [Fact]
    public void A_failed_write_keeps_the_old_value()
    {
        var store = new FilePersistence(Folder, Key);
        var files = new FileOnlyPersistence(Folder, Key);
        store.Put("purse", 5);
        // An object that contains itself cannot be serialized, so the write fails before there is
        // a value to store. Put reports that as false, PutWithException lets the JsonException
        // through.
        var endless = new Loop();
        endless.Again = endless;

        Assert.False(store.Put("purse", endless));
        Assert.False(files.Put("purse", endless));
        Assert.Throws<System.Text.Json.JsonException>(() => store.PutWithException("purse", endless));
        Assert.Equal(5, store.Get<int>("purse"));
        Assert.Equal(5, files.Get<int>("purse"));
        Assert.Equal(["purse"], files.Keys());
    }

    [Theory]
    [InlineData("..")]
    [InlineData(".")]
    [InlineData("")]
    [InlineData("../outside")]
    [InlineData("inner/name")]
    public void A_key_never_leads_out_of_the_folder(string key)
    {
        // This file lies beside the store's folder, exactly where "../outside" leads, so a
        // Contains or Remove that followed the path would be noticed.
        File.WriteAllText(Path.Combine(Folder, "outside"), "");
        var store = new FilePersistence(Path.Combine(Folder, "store"), Key);
        Assert.False(store.Put(key, 1));
        Assert.False(store.Contains(key));
        Assert.False(store.Remove(key));
        Assert.Equal(7, store.Get(key, 7));
        Assert.True(File.Exists(Path.Combine(Folder, "outside")));
    }

    [Fact]
    public void What_cannot_be_read_counts_as_missing_and_stays()
    {
        new FilePersistence(Folder, Key).Put("name", "abc");
        var stranger = new FilePersistence(Folder, [.. Key.Reverse()]);
        Assert.Equal("default", stranger.Get("name", "default"));
        Assert.Null(stranger.GetRaw("name"));
        // Contains needs no readable content: the file is there, though this key cannot open it.
        Assert.True(stranger.Contains("name"));
        Assert.Equal("abc", new FilePersistence(Folder, Key).Get<string>("name"));
    }

    [Fact]
    public void Memory_only_values_leave_no_file()
    {
        var store = new FilePersistence(Folder, Key);
        store.Put("a", 1, memoryOnly: true);
        Assert.Equal(1, store.Get<int>("a"));
        Assert.True(store.Contains("a"));
        // GetRaw and Keys look at files only, while Get and Contains also know the value in
        // memory.
        Assert.Null(store.GetRaw("a"));
        Assert.Empty(store.Keys());
    }

    [Fact]
    public void The_disk_key_is_made_once_and_only_its_user_can_read_it()
    {
        var key = DiskKey.Of(Folder);
        Assert.Equal(key, DiskKey.Of(Folder));
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(Folder, "disk.key")));
        }
    }

    private sealed class Loop
    {
        public Loop? Again { get; set; }
    }
}
