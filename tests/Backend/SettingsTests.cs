/*
 * Checks when the common settings are fetched again and how single client properties are read from
 * them. The first test moves the clock and brings the application back into focus; the second
 * works on the stored data directly, without a login.
 */
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class SettingsTests : BackendTest
{
    [Fact]
    public void Settings_are_fetched_again_when_the_player_comes_back_after_half_an_hour()
    {
        Answers["game/common/settings"] = new Settings { timestamp = 5 };
        var settings = LogIn(new CommonMethods(new SettingsPersistedData(Files)));
        int FetchedAfter(double seconds)
        {
            // Forgets earlier calls, the login's included, so that the count covers this return
            // alone.
            Service.Calls.Clear();
            Clock.Advance(seconds);
            Root.OnApplicationFocus(true);
            Run();
            return Service.Calls.Count;
        }

        Assert.Equal(5, settings.Timestamp);
        // Exactly 30 minutes is not yet enough, one second more is, and that fetch starts the wait
        // anew.
        Assert.Equal(0, FetchedAfter(30 * 60));
        Assert.Equal(1, FetchedAfter(1));
        Assert.Equal(0, FetchedAfter(1));

        // Now the fetch gets no scripted answer. The attempt still counts, so one second later
        // there is no other.
        Answers.Clear();
        Assert.Equal(1, FetchedAfter(31 * 60));
        Assert.Equal(0, FetchedAfter(1));
    }

    [Fact]
    public void A_setting_is_read_as_the_callers_type_or_its_default()
    {
        var data = new SettingsPersistedData(Files);
        data.Set(Reply(("number", "12"), ("off", "false"), ("bad", "abc"), ("list", "[1,2]"), ("empty", "")));
        Assert.Equal(12, data.GetClientProperty("number", 5));
        Assert.True(data.GetClientProperty("off", true));
        Assert.Equal(5, data.GetClientProperty("bad", 5));
        Assert.Equal(5, data.GetClientProperty("missing", 5));
        // A new instance finds the list, so the properties were saved to the files and not just
        // held in memory.
        Assert.Equal([1, 2], new SettingsPersistedData(Files).GetClientProperty<List<int>>("list"));
        // An empty value counts as present, yet its raw text is given as null.
        Assert.True(data.HasClientProperty("empty"));
        Assert.Null(data.TryGetClientPropertyRaw("empty"));
        Assert.Equal(6, data.GetClientProperty("bad", 6));
        // The unreadable "bad" was asked for twice, with different defaults, but is logged once.
        Assert.Single(Errors);

        // A reply without properties moves the timestamp on and leaves the known properties in
        // place.
        data.Set(new Settings { timestamp = 9 });
        Assert.Equal(9, data.Get()?.Timestamp);
        Assert.Equal(12, data.GetClientProperty<int>("number"));
    }

    private static Settings Reply(params (string Key, string Value)[] properties) => new()
    {
        properties = [.. properties.Select(property => new Settings.SettingProperty { key = property.Key, value = property.Value })],
    };
}
