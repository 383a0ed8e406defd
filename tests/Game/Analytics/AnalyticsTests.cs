/*
 * Checks what AnalyticsInterface and AttributionManager send, by calling an event and reading the
 * reports gathered in Reports.Current. Last gives the newest event-log report, and Milestones the
 * names sent on the attribution channel. A restart of the game empties the reports but keeps the
 * player's state, which is how the tests tell a milestone already reached from a new one.
 */
using System.Reflection;
using Base;
using Engine;
using Game.Analytics;
using Game.Rewards;
using Global;
using Journeys;
using KovCenterTool;

namespace Game.Tests;

public sealed class AnalyticsTests : IDisposable
{
    private readonly TestGame game = new();

    /// <summary>
    /// Milestones with a day in their name count from the first launch, so each test starts on day
    /// 0.
    /// </summary>
    public AnalyticsTests() => UserStateUtil.Data.FirstLaunchDate = ServerTimeUtil.GetServerTime();

    private static AnalyticsInterface Analytics => AnalyticsInterface.Instance;

    private static Report Last => Reports.Current.Recent.Last(report => report.Channel == ReportChannel.EventLog);

    /// <summary>
    /// The report "app open" is no milestone and would upset the exact lists the tests compare.
    /// </summary>
    private static IEnumerable<string> Milestones =>
        Reports.Current.Recent.Where(report => report.Channel == ReportChannel.Attribution)
            .Select(report => report.Name).Where(name => name != "app open");

    public void Dispose() => game.Dispose();

    [Fact]
    public void No_event_throws_whatever_is_missing()
    {
        var events = typeof(AnalyticsInterface).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly);
        // Assert.All passes on an empty list, so this guards against a search that finds no
        // events.
        Assert.True(events.Length > 120);
        // The array holds only nulls; reflection turns a null into the default for value types,
        // such as 0 or false.
        Assert.All(events, method => method.Invoke(Analytics, new object?[method.GetParameters().Length]));
    }

    [Fact]
    public void Nothing_leaves_the_machine_while_the_terms_are_not_accepted()
    {
        PrivacyManager.HasAcceptedTermsOfService = false;
        Analytics.OnSettingsOpen();
        KovCenter.TrackCustomEvent("HelpCenterRating");
        Log.Exception("[Test]", new InvalidTimeZoneException());
        Assert.Empty(ServiceLog.Of(game.Player));

        PrivacyManager.HasAcceptedTermsOfService = true;
        // What happened before consent was held back and not lost: the names appear once the terms
        // are accepted.
        var names = ServiceLog.Of(game.Player).Select(entry => entry.Name).ToHashSet();
        // The expected set comes first and need only be contained in the names, as other entries
        // may be there too.
        Assert.Superset(
            new HashSet<string> { "SettingsPageOpen", "Analytics/SettingsPageOpen", "Attribution/app open", "Crashes/InvalidTimeZoneException" },
            names);
        Assert.Contains("HelpCenterRating", names);
    }

    [Fact]
    public void Without_a_match_its_keys_are_left_out_and_nothing_fails()
    {
        Analytics.OnRoundSkipped(2, 5);

        Assert.Equal("RoundSkipped RoundNumber=2, TotalRounds=5", Last.ToString());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Where_nobody_plays_against_one_there_is_no_opponents_score()
    {
        var journey = new MapEventConfiguration { EventGameType = EventGameType.Journey };
        Analytics.OnGameFinished(journey, new MatchReport(), new MatchModel(), null, won: true, "", 0, null, null);

        // The player's score is still sent, as 0, while the opponent's key is absent and reads as
        // null.
        Assert.Equal(("0", null), (Last["Score"], Last["OpponentsScore"]));
    }

    [Fact]
    public void Rewards_of_one_kind_add_up()
    {
        List<EventReward> rewards = [new(EventCurrencies.Gem, 5), new(EventCurrencies.Shard, 3, "s1"), new(EventCurrencies.Gem, 10)];

        Analytics.OnEventRewardsCollected(null, new EventConfigurationBase(), rewards, null, true);

        // The gems 5 and 10 become 15 under one key. Shards are kept apart by card, with the id
        // "s1" added to the key.
        Assert.Equal(("15", "3"), (Last["GemsReceived"], Last["ShardReceiveds1"]));
    }

    [Fact]
    public void Cards_beyond_what_a_tile_needs_are_duplicates()
    {
        // A common card is chosen because its count stands first in the three-part lists checked
        // below.
        var tile = TileRewardUtil.GetTilesInCurrentGenericBuckets(UserStateUtil.Data).First(tile => tile.ShardsToUnlock[0].Rarity == Rarity.Common);
        var card = tile.ShardsToUnlock[0].ConsumableID;
        var needed = RewardUtil.GetShardThreshold(card, UserStateUtil.Data);

        Analytics.OnCardsReceived([new(EventCurrencies.Shard, needed, card), new(EventCurrencies.Shard, 2, card)], null, tile, "Test", null);

        // With needed + 2 cards received, all are gained, only the needed ones count as actual,
        // and 2 are duplicates.
        Assert.StartsWith($"[{needed + 2}, 0", Last["TilecardsGained"]);
        Assert.StartsWith($"[{needed}, 0", Last["TilecardsGainedActual"]);
        Assert.Equal(("[2, 0, 0]", "Generic"), (Last["Duplicates"], Last["ThemedSet"]));

        // The call above only reported cards and gave none, so a prize of exactly the needed
        // number still has no duplicates.
        RewardManager.Instance.Prizes.Add(new WaitingPrize(PrizeKind.Cards, "Test", "") { Rewards = [new(EventCurrencies.Shard, needed, card)] });
        game.Wait(1);
        Assert.Equal("[0, 0, 0]", Reports.Current.Recent.Last(report => report.Name == "CardReceived")["Duplicates"]);
    }

    [Fact]
    public void Swaps_reach_each_milestone_once_and_on_its_day()
    {
        for (var swap = 0; swap < 60; swap++)
        {
            Analytics.OnUseSwap(boughtSwap: swap >= 5 && swap < 15, "", rewardedVideo: false);
        }

        // Swaps 5 to 14 are paid, the rest free. The fifth free one is swap 4, the tenth paid one
        // swap 14, the fiftieth of all swap 49 and the fiftieth free one swap 59. The space at the
        // end of the last name belongs to it.
        Assert.Equal(["5 free swaps on day 0", "10 paid swaps", "50 swaps", "50 free swaps day 0 "], Milestones);
        game.KillAndRestart();
        // The milestone is remembered with the player, so it is not sent again after a restart.
        AttributionManager.Instance.PostUniqueEvent("50 swaps");
        Assert.Empty(Milestones);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Time_milestones_of_the_first_day_are_missed_later()
    {
        AttributionManager.Instance.CountTimeInApp(900);
        game.Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        AttributionManager.Instance.CountTimeInApp(8100);
        AttributionManager.Instance.CountTimeInApp(100);

        // 900 seconds are 15 minutes on day 0. The next 8100 make 9000, or 150 minutes, but fall
        // on day 1, so no further milestone of day 0 follows.
        Assert.Equal(["Played 15 mins day 0", "Played 150 minutes"], Milestones);
        // The last 100 seconds are not in this total yet.
        Assert.InRange(SaveDataManager.Instance.TimeSpentInApp, 9000, 9001);
    }

    [Fact]
    public void Milestones_of_older_versions_move_to_the_player()
    {
        // The old key is the milestone's name behind "Attribution_". Migration must take it over
        // as reached and then delete it from the device.
        Preferences.Current.Set("Attribution_Completed tutorial D0", 1);
        UserStateUtil.Data.AttributionMigrated = false;

        AttributionManager.Instance.MigrateFromDevicePreferencesToUserState(null);
        AttributionManager.Instance.PostUniqueEvent("Completed tutorial D0");

        Assert.Empty(Milestones);
        Assert.False(Preferences.Current.Has("Attribution_Completed tutorial D0"));
    }
}
