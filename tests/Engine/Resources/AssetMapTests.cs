/*
 * Checks how an AssetMap treats duplicate, null, missing and wrongly typed entries, both when it
 * is built and when one is added later.
 */
using Kov.Core.Utils;

namespace Engine.Tests;

public class AssetMapTests
{
    [Fact]
    public void The_first_asset_of_a_key_holds_and_broken_entries_are_logged()
    {
        using var world = new TestStage();
        var map = new AssetMap<string>(new("icon", "star"), new("icon", "moon"), new(null, "sun"), new("number", 5));
        Assert.Equal("star", map.GetValue("icon"));
        Assert.Null(map.GetValue("number"));
        Assert.Null(map.GetValue("unknown"));
        // Exactly two lines are expected, for the duplicate and the null key. The lookups before
        // it add none: an unknown key and a value of another type just give null.
        Assert.Collection(
            world.Errors,
            line => Assert.StartsWith("❌ [CoreLogger] icon,moon: Argument Exception.\n", line),
            line => Assert.StartsWith("❌ [CoreLogger] ,sun: Argument Exception.\n", line));
        Assert.Throws<ArgumentNullException>("key", () => map.GetValue(null!));
        // Add replaces what the key held, whereas in the constructor the first entry wins.
        map.Add("icon", "moon");
        Assert.Equal("moon", map.GetValue("icon"));
    }
}
