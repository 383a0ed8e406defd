/*
 * Checks that Preferences keep their values in a file and survive a damaged one. Each Start enters
 * a new World on the same folder, as a restart would, so values can only come from the file.
 */
using Base;

namespace Engine.Tests.Device;

public sealed class PreferencesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences-").FullName;

    private string File => Path.Combine(folder, "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Values_outlive_the_program_and_keep_their_types()
    {
        var first = Start();
        first.Set("Count", 3);
        first.Set("Name", "Ann \"Å\"");
        first.Set("Muted", true);
        first.Set("Gone", 1.5f);
        first.Remove("Gone");

        var second = Start();
        Assert.Equal(3, second.Get("Count", 0));
        Assert.Equal("Ann \"Å\"", second.Get("Name", ""));
        Assert.True(second.Get("Muted", false));
        Assert.False(second.Has("Gone"));
        // A value of another type counts as missing and gives the fallback.
        Assert.Equal(7, second.Get("Name", 7));
    }

    /// <summary>
    /// Cut off in the middle, a name given twice, and no JSON at all.
    /// </summary>
    [Theory]
    [InlineData("{\"Count\": 3")]
    [InlineData("{\"Count\": 3, \"Count\": 5}")]
    [InlineData("\0\0\0\0")]
    public void A_broken_file_is_set_aside_with_one_line(string content)
    {
        System.IO.File.WriteAllText(File, content);
        var preferences = Start(lines: 1);
        Assert.Equal(0, preferences.Get("Count", 0));
        preferences.Set("Count", 4);
        // The damaged file was moved to .broken, so a new one could be written, and this start
        // logs nothing.
        Assert.Equal(4, Start().Get("Count", 0));
        Assert.True(System.IO.File.Exists(File + ".broken"));
    }

    private Preferences Start(int lines = 0)
    {
        var world = new World().Enter();
        App.Current.DataFolder = folder;
        var preferences = Preferences.Current;
        // Reading Current loads the file, so any complaint about it is logged by now.
        Assert.Equal(lines, world.Get<Log>().Count);
        return preferences;
    }
}
