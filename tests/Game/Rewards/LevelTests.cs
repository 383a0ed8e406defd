/*
 * Checks what experience does: levels, their rewards, the features they open and the frames they
 * show, and how the tables behind all this survive bad settings. Most tests pay XP through Win or
 * set the level directly, then read the player's state. Some lean on the shipped numbers, so a
 * change of balance in the tables can fail them without any change of code. Import swaps one
 * settings document and runs the whole import again, and the tests that need other tables call it
 * first.
 */
using BrastelApi;
using Global;
using MorlenConnector;
using static Game.Tests.Rewards.Winnings;
using static Global.EventCurrencies;

namespace Game.Tests.Rewards;

public sealed class LevelTests : IDisposable
{
    private readonly TestGame game = new();

    private static GameData Tables => GameData.Instance;

    private static ProgressionRoadTable Road => Tables.ProgressionRoadTable;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Off_the_road_several_levels_are_paid_together_and_the_last_one_stays_full()
    {
        Import("ProgressionRoadSettings", null);
        // The steps cost 0, 10, 20 and 30 XP. A win of 35 uses up 10 + 20, which leaves level 3
        // with 5 XP.
        Tables.LevelTable.Import([.. Enumerable.Range(0, 4).Select(level => new ProgressionLevel { ExpToNextLevel = level * 10, Rewards = [new(Gem, level)] })]);
        Win(new EventReward(XP, 35));
        // The balance is still 10 gems here, although two levels were gained. Their rewards, 1 + 2
        // gems, are in only after the popup at home, which makes 13.
        Assert.Equal((3, 5, 3, 10), (Data.CurrentLevel, Data.CurrentExp, UserStateUtil.PublicData.PublicLevel, Purse.Gems.Amount));

        game.GoTo(SceneNames.Home);
        game.Player.Tap("LevelUpPopup/Continue");
        Win(new EventReward(XP, 100));
        // Level 3 is the last, so its bar stops at its full 30 while the total goes on to 35 + 100
        // = 135. No further gems are paid.
        Assert.Equal((3, 30, 135, 13), (Data.CurrentLevel, Data.CurrentExp, Data.TotalExp, Purse.Gems.Amount));
        Assert.Equal(1, Tables.GetLevelRewards(1)[0].Amount);
        game.Player.Until("the bar says so", () => game.Player.Reads("Top level"));
    }

    [Theory]
    [InlineData(-1, 1)]
    [InlineData(0, 0)]
    public void A_leap_over_the_level_of_chat_opens_it_unless_the_player_wants_none(int before, int after)
    {
        UserStateUtil.PublicData.ChatPermissionLevel = before;
        // Pays enough for the level after the one that opens chat, so that chat's own level is
        // passed and not landed on. An unset permission of -1 becomes 1, and a player's own 0
        // stays.
        Win(new EventReward(XP, Road.GetLevel(ChatController.GetUnlockLevel() + 1)!.TotalExpRequired));
        Assert.Equal(after, UserStateUtil.PublicData.ChatPermissionLevel);
    }

    [Theory]
    [InlineData(1, 99, false)]
    [InlineData(1, 100, true)]
    [InlineData(80, 100, false)]
    public void Rewards_are_known_to_lift_the_player_but_not_at_the_top(int level, int exp, bool expected)
    {
        (Data.CurrentLevel, Data.TotalExp) = (level, Road.GetLevel(level)!.TotalExpRequired);
        // From the start of level 1 the next level is 100 XP away, so 99 falls one short. The 500
        // gems must not count towards it, and at level 80 no amount helps.
        Assert.Equal(expected, ProgressionManager.Instance.WillLevelUpFromRewards([new(Gem, 500), new(XP, exp)]));
    }

    [Fact]
    public void Who_wins_every_other_match_against_the_bot_meets_something_new_every_third_match()
    {
        var bot = EventController.getInstance().StandardBotEventConfiguration;
        var onboarding = GameModel.getInstance().OnboardingSettings;
        // Wins and defeats weigh the same in this average, which stands for a player who wins
        // every other match. Dividing XP by it gives a number of matches.
        var average = bot.EventRewards.Concat(bot.EventDefeatRewards).Where(reward => reward.Currency == XP).Average(reward => reward.Amount);
        var opening = Road.GetAllLevels().Skip(1).Where(level => level.UnlockableFeatures.Count > 0).ToList();
        var firstTwo = onboarding.FirstGameXP + onboarding.SecondGameLostXP;

        // The first opening must cost exactly what the first match and a lost second one bring, so
        // that it comes right after them.
        Assert.Equal((1, 1, firstTwo), (MatchController.GetUnlockLevel(), ChatController.GetUnlockLevel(), opening[0].TotalExpRequired));
        Assert.All(opening.Zip(opening.Skip(1)), step => Assert.InRange((step.Second.TotalExpRequired - step.First.TotalExpRequired) / average, 2, 3));
        // The first two matches pay their own XP, so they are counted as 2 and only the rest is
        // divided by the average. The last feature must open within 20 matches.
        Assert.InRange(2 + (opening[^1].TotalExpRequired - firstTwo) / average, 0, 20);
        Assert.Equal(11, Road.GetAllLevels().SelectMany(level => level.UnlockableFeatures).Distinct().Count(key => ProgressionManager.Instance.GetFeatureUnlockInfo(key) != null));
        Assert.Equal(80, Road.MaxLevel);
        Assert.True(Tables.LevelTable.MaxLevel >= Road.MaxLevel);
        // Merging must not shorten a level's list, which would mean that it names a reward twice
        // or one that is dropped. A level without rewards still comes back with one entry, hence
        // the Math.Max.
        Assert.All(Road.GetAllLevels().Skip(1), level =>
            Assert.Equal(Math.Max(1, level.Rewards.Count), RewardUtil.ValidateMergeRewardsList(level.Rewards, Data).Count));
    }

    [Fact]
    public void A_frame_grows_along_its_tier_and_the_road_ends_where_frames_do()
    {
        // Levels 14 and 15 lie on both sides of a step within one tier, and 99 lies beyond the
        // road, where the last frame is kept.
        Assert.Equal(
            ["own/frame-meadow-2", "own/frame-forest-0", "own/frame-forest-1", "own/frame-sun-2"],
            new[] { 10, 14, 15, 99 }.Select(ProgressionUtils.GetFrameSpriteForLevel));
        Assert.Equal([11, 15, 18], Enumerable.Range(11, 10).Where(ProgressionUtils.FrameUnlockedAtLevel));

        // Renaming one frame in the shipped text leaves its levels without a picture, and the
        // highest level drops to 20.
        Import("ProgressionFramesTable", ClientProperties.ShippedText("ProgressionFramesTable")!.Replace("Lake", "Nowhere", StringComparison.Ordinal));
        Assert.Equal(20, Tables.GetMaxLevel());
    }

    [Theory]
    [InlineData("LevelTable", null)]
    [InlineData("LevelTable", "[null, null]")]
    [InlineData("ProgressionRoadTable", "{\"ProgressionRoadTiers\": []}")]
    [InlineData("ProgressionRoadTable", "{\"ProgressionRoadTiers\": [{\"TierNum\": 1, \"ProgressionRoadLevels\": [{\"Rewards\": null}]}]}")]
    [InlineData("ProgressionFramesTable", "{")]
    [InlineData("NewProgressionSettings", "{\"HandyHintSettingsList\": [{\"Tiers\": []}]}")]
    [InlineData("NewLootboxTable", "[{\"Name\": \"ChestGold\"}]")]
    [InlineData("NewLootboxTable", "[{\"Name\": \"ChestGold\", \"Rewards\": [{\"Reward\": {\"Currency\": 8, \"Amount\": 1}}]}]")]
    [InlineData("NewPvPChestTable", "[{\"ChestName\": \"Common\", \"Threshold\": 0}]")]
    [InlineData("DailyRewardTable", "{\"RewardPerDay\": [{}]}")]
    [InlineData("SeasonalRewardBundles", "[{\"Rewards\": [null]}]")]
    [InlineData("TrackedStatsTable", "7")]
    public void A_damaged_table_costs_one_line_in_the_log_and_the_last_good_one_stays(string key, string? text)
    {
        var before = All();
        var imports = 0;
        // Counts how often the import reports that it is done. One bad document must neither stop
        // that report nor repeat it.
        Tables.OnDataImported += () => imports++;
        Import(key, text);
        Assert.Single(game.Errors);
        Assert.Equal((1, before), (imports, All()));

        // Writes the tables as text, so that the comparison is by content and also notices a table
        // that was changed in place.
        static string All() => WireJson.Write(new object[]
        {
            Tables.LevelTable, Road, Tables.ProgressionFramesTable, Tables.ProgressionSettings, Table.LootBoxes, Table.PvPChests,
            Tables.DailyRewardTable, Tables.SeasonalBundleTable, Tables.TrackedStatsTable,
        });
    }

    /// <summary>The service's settings arrive again with one document changed or left out.</summary>
    private static void Import(string key, string? text)
    {
        // Copies the stored settings and replaces the value of one key. A key that isn't stored is
        // not added, so a misspelt one would change nothing.
        var stored = Brastel.Instance!.Get<CommonMethods>()!.SettingsData.Get()!;
        var settings = new SettingsData();
        settings.Set(new Settings
        {
            properties = [.. stored.PropertyKeys.Select(name => new Settings.SettingProperty { key = name, value = name == key ? text : stored.GetSetting(name)!.Value })],
        });
        Tables.ImportGameData(settings);
    }
}
