/*
 * Checks the rules for reading statistic names and for merging two entries with +. Held makes the
 * left entry, which carries the name and aggregate type; Later makes the right one a second
 * afterwards, with neither. C# evaluates the left operand first, so the held entry is the older
 * one.
 */
using BrastelApi;
using Connector.Tests;

namespace Backend.Tests;

public class StatisticRuleTests : ConnectorTest
{
    /// <summary>
    /// A missing or empty suffix becomes "default". So does the suffix of "a:b:c", where the text
    /// has more than two parts.
    /// </summary>
    [Theory]
    [InlineData("totalscore", "totalscore", "default")]
    [InlineData("totalscore:", "totalscore", "default")]
    [InlineData("totalscore:global", "totalscore", "global")]
    [InlineData("a:b:c", "a", "default")]
    public void A_name_is_read_from_its_text(string text, string prefix, string suffix)
    {
        var name = StatisticName.FromName(text);

        Assert.Equal((prefix, suffix), (name.Prefix, name.Suffix));
        Assert.Equal(StatisticName.Of(prefix, suffix), name);
        Assert.Equal($"{prefix}:{suffix}", name.ToString());
    }

    /// <summary>
    /// Averages ending in a half go to the even number: 2 and 3 give 2, and 1 and 2 give 2 as well.
    /// A streak adds up, 3 and 1 making 4, until a 0 ends it; the mark "r" then tells that the run
    /// began again.
    /// </summary>
    [Theory]
    [InlineData(StatisticAggregateType.Add, 3, 4, 7)]
    [InlineData(StatisticAggregateType.Set, 3, 2, 2)]
    [InlineData(StatisticAggregateType.Max, 3, 2, 3)]
    [InlineData(StatisticAggregateType.Min, 3, 2, 2)]
    [InlineData(StatisticAggregateType.Avg, 100, 200, 150)]
    [InlineData(StatisticAggregateType.Avg, 2, 3, 2)]
    [InlineData(StatisticAggregateType.Avg, 1, 2, 2)]
    [InlineData(StatisticAggregateType.Streak, 3, 1, 4, null, 4)]
    [InlineData(StatisticAggregateType.Streak, 3, 0, 0, "1", 0)]
    [InlineData(StatisticAggregateType.Streak, 0, 1, 1, "1", 1)]
    public void Two_values_become_one(StatisticAggregateType type, int first, int second, int sum, string? reset = null, int? max = null)
    {
        var merged = Held(type, first) + Later(second);

        Assert.Equal((sum, reset, max?.ToString()), (merged.Value, merged.Metadata?.GetValueOrDefault("r"), merged.Metadata?.GetValueOrDefault("max")));
        Assert.Equal("wins:default", merged.Name?.ToString());
    }

    [Fact]
    public void A_run_that_began_again_replaces_the_one_before()
    {
        var before = Held(StatisticAggregateType.Streak, 5);
        before.Metadata = new() { ["max"] = "5" };
        var after = Later(2);
        after.Metadata = new() { ["r"] = "1" };

        var merged = before + after;

        // The mark "r" on the later entry makes its 2 replace the 5 instead of giving 7, while the
        // longest run stays 5.
        Assert.Equal((2, "1", "5"), (merged.Value, merged.Metadata!["r"], merged.Metadata["max"]));
    }

    [Fact]
    public void A_value_set_at_the_same_moment_doesnt_win()
    {
        // The clock isn't moved here. Set takes the new value just when it is later, so 3 stays,
        // but both updates are counted.
        var merged = Held(StatisticAggregateType.Set, 3) + StatisticEntry.Create(4);

        Assert.Equal((3, 2), (merged.Value, merged.Updates));
    }

    [Fact]
    public void An_average_of_nothing_is_nothing()
    {
        var none = Held(StatisticAggregateType.Avg, 3);
        var nothing = Later(4);
        // With no updates on either side there is nothing to weigh, and the result is 0 rather
        // than a failed division.
        none.Updates = nothing.Updates = 0;

        Assert.Equal(0, (none + nothing).Value);
    }

    private static StatisticEntry Held(StatisticAggregateType type, int value)
    {
        var entry = StatisticEntry.Create(value);
        // The null suffix is read as "default", giving the name "wins:default".
        entry.Name = StatisticName.Of("wins", null);
        entry.AggregateTypeImpl = StatisticAggregateTypeImpl.GetImpl(type);
        return entry;
    }

    private StatisticEntry Later(int value)
    {
        Clock.Advance(1);
        return StatisticEntry.Create(value);
    }
}
