/*
 * Gives Content.ReadJson paths it can't turn into an int array and expects null with a single
 * error that names the file on one line.
 */
namespace Base.Tests;

public class ContentTests
{
    [Theory]
    [InlineData("texts/no-such-file.json")]
    [InlineData("pictures/icon.svg")]
    [InlineData("players/opponents.json")]
    public void A_file_that_cant_be_used_is_named_once_and_gives_nothing(string file)
    {
        // A world of its own starts with an empty log.
        using var world = new World().Enter();
        Assert.Null(Content.ReadJson<int[]>(file));
        var line = Assert.Single(world.Get<Log>().Recent);
        Assert.Equal(LogLevel.Error, line.Level);
        Assert.Contains($"'{file}'", line.Text);
        Assert.Single(line.Text.Split('\n'));
    }
}
