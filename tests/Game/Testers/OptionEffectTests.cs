using Base;
using BrastelApi;
using Engine;
using Game.Analytics;
using Game.Testers;
using Global;
using Journeys;

namespace Game.Tests.Testers;

public sealed class OptionEffectTests : IDisposable
{
    private readonly QuickTable table = new();
    private readonly Player robin;
    private readonly Tester tester;

    public OptionEffectTests()
    {
        robin = table.Join(prepared: new Prepared { Level = 8, Gems = 50 });
        tester = Tester.Appoint(robin);
    }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_rating_replaces_the_recent_scores_and_its_row_follows()
    {
        Data.RecentPvPScores = [10, 20];
        tester.Enter("MatchmakingRating", 300);
        tester.Press("SetMatchmakingRating");
        Assert.Equal([300, 300, 300, 300, 300], Data.RecentPvPScores);

        tester.Enter("MatchmakingRating", 5000);
        Assert.Equal("1000", Shown());
        tester.Press("GetMatchmakingRating");
        Assert.Equal($"{MatchController.getInstance().GetRecentAverageScore(log: false)}", Shown());

        string Shown() => tester.RowOf("MatchmakingRating").Find<TextField>()!.Value;
    }

    [Fact]
    public void A_journey_is_set_no_farther_than_before_its_last_round()
    {
        tester.Enter("JourneysLevel", 30);
        tester.Press("SetJourneyLevel");

        var journeys = JourneysMatchEventMethods.Get();
        var happening = journeys.GetActiveHappenings()[0];
        var won = journeys.GetEventContent<MapEventConfiguration>(happening)!.RoundConfigurations.Count - 1;
        var progress = journeys.GetCreateJourneysProgressUserState(happening, false);
        Assert.Equal((won, won), (progress.RoundsCompleted, progress.EventOpponents.Count));
        Assert.Equal([50, 0], progress.RoundScores[won - 1]);
    }

    [Fact]
    public void Levels_are_queued_one_by_one_or_set_at_once()
    {
        tester.Press("GiveExpToLevelUpTo10");
        var step = GameData.Instance.GetRelativeLevelUnlockRequirement(8) - Data.CurrentExp;
        Assert.Equal([step, step], Data.UnclaimedMatchRewards.Select(reward => reward.Amount));

        tester.Enter("TargetLevel", 20);
        tester.Press("SetPlayerLevel");
        Assert.Equal((20, 20, 1), (Data.CurrentLevel, UserStateUtil.PublicData.PublicLevel, Data.CurrentExp));
    }

    [Fact]
    public void Tile_options_touch_only_the_named_tile_back()
    {
        tester.Press("UnlockAllTilesAndShards");
        tester.Press("SetSelectedTileAsLocked");
        Assert.DoesNotContain(false, Data.Unlockables.Values);

        tester.Enter("TileName", "Melo");
        tester.Press("SetSelectedTileAsLocked");
        Assert.Equal(["TileBack_Melon"], Data.Unlockables.Where(tile => !tile.Value).Select(tile => tile.Key));
        Assert.Equal(4, Data.Shards.Values.Count(count => count == 0));

        tester.Enter("TileName", "Melon");
        tester.Press("UnlockTile");
        robin.Until("it is shown", () => PopupManager.IsPopupOpen);
        Assert.True(Data.Unlockables["TileBack_Melon"]);
    }

    [Fact]
    public void A_tile_without_cards_comes_in_a_chest()
    {
        tester.Press("ShowUnlockableChest");
        robin.Until("it is shown", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.UnlockableChest);
        Assert.True(Data.Unlockables["TileBack_Parasol"]);
    }

    [Fact]
    public void A_chapter_beyond_the_last_is_the_last()
    {
        var garden = MiniGameEventMethods.Get();
        var progress = garden.GetCreateMiniGamesProgressUserState(garden.GetActiveHappening(), false)!;
        tester.Press("SetToChapter33");
        Assert.InRange(GameData.Instance.RuruVezeConfiguration.Settings.Levels.Count - progress.Level, 1, 30);
        Assert.Equal(progress.Chapter * 30, progress.Level);
    }

    [Fact]
    public void Every_loot_box_is_the_one_that_its_option_names()
    {
        var options = DebugOptions.Current.All.Where(option => option.Category == "Custom Lootboxes" || option.Member.Name.Contains("LootBox"));
        options.ToList().ForEach(option => option.Press());
        Assert.Equal(20, Data.WaitingPrizes.Select(prize => prize.LootboxID).Except([RewardTerms.CHEST_BRONZE_ID]).Count());
    }

    [Theory]
    [InlineData("AutoWinGame", 999, true)]
    [InlineData("AutoLoseGame", 3, false)]
    public void A_match_ends_as_told(string option, int score, bool isWon)
    {
        MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
        robin.Until("the match runs", () => robin.Stage.Scenes.Active == SceneNames.Match && Journeys.Hand.IsMyTurn);
        var report = GameModel.getInstance().currentMatchReport!;
        tester.Press(option);
        robin.Tap("OutroHome");
        Assert.Equal((score, isWon), (report.TotalScore1, report.WinnerId == MatchController.getInstance().MyUserId));
    }

    [Theory]
    [InlineData("ShowGlobalLeaderboardEndedPopup", PopupTypes.GlobalLeaderboardEndedPopup)]
    [InlineData("ShowHighscoreLeaderboardFinished", PopupTypes.LeaderboardFinishedPopup)]
    public void The_ending_of_a_running_event_can_be_looked_at_without_having_joined(string option, PopupTypes popup)
    {
        tester.Press(option);
        robin.Until("it is shown", () => PopupManager.Instance!.CurrentPopupType == popup);
        robin.Wait(1);
        robin.Press(Key.Escape);
        robin.Until("it has gone", () => !PopupManager.IsPopupOpen);
        Assert.Equal(50, robin.Account.Gems);
    }

    [Fact]
    public void A_running_room_is_resigned_and_left()
    {
        var rooms = Backend.QvBackend.getInstance()!;
        tester.Press("StartRecordingGame");
        robin.Until("the match runs", () => robin.Stage.Scenes.Active == SceneNames.Match && Journeys.Hand.IsMyTurn);
        robin.Stage.Scenes.LoadNow(SceneNames.Home);
        tester.Press("ResignAndLeavePvpRooms");
        robin.Wait(1);
        Assert.Single(rooms.GetAllCurrentRooms());

        tester.Press("ResignAndLeaveRecordingRooms");
        robin.Until("the room is gone", () => rooms.GetAllCurrentRooms().Count == 0);
    }

    [Fact]
    public void A_confirmed_reset_quits_and_leaves_a_new_player_with_empty_purses()
    {
        tester.Press("ResetUserstate");
        Answer("Cancel");
        robin.Wait(4);
        Assert.Equal((8, false), (Data.CurrentLevel, App.Current.QuitAsked));

        var version = 0;
        UserStateUtil.PersistedData.OnBeforeUpdate += _ => version = Data.CurrentLevel == 8 ? Data.UserstateVersion : version;
        tester.Press("ResetUserstate");
        Answer("Yes");
        robin.Until("the game quits", () => App.Current.QuitAsked);
        Assert.Equal(version + 1001, Data.UserstateVersion);

        table.Leave(robin);
        var again = table.Join(dataFolder: robin.DataFolder);
        again.Until("the service was heard", () => UserStateUtil.AreUserStatesMergedAndValidated);
        Assert.Equal((1, false, 0, 0), (Data.CurrentLevel, Data.CompletedGameTutorial, again.Account.Gems, again.Account.Coins));

        void Answer(string label)
        {
            robin.Wait(1);
            robin.Tap(PopupManager.Instance!.CurrentPopup!.FindAll<Widgets.Button>().First(button => button.Label == label).Object);
        }
    }

    [Fact]
    public void No_secret_is_copied_or_shown()
    {
        var account = robin.Account.Root.Get<UserMethods>()!.CorePlayerData.Get()!;
        tester.Press("CopyPersistentDataToClipboard");
        Assert.Contains(account.Username!, Clipboard.Current.Text);
        tester.Open("System");
        Assert.True(robin.Reads("Player Rank"));

        var seen = Clipboard.Current.Text + string.Concat(Journal.Current.Read()) + string.Concat(Reports.Current.Recent)
            + string.Concat(Find.All<Text>().Select(text => text.Content));
        Assert.All([account.Password!, account.Session!], secret => Assert.DoesNotContain(secret, seen));
    }

    [Theory]
    [InlineData(0.2f, 2)]
    [InlineData(0.4f, 0)]
    public void Only_three_quick_taps_send_the_test_reports(float pause, int reports)
    {
        robin.Tolerate("Test exception");
        tester.Open("System");
        for (var tap = 0; tap < 3; tap++)
        {
            robin.Tap("TestReport");
            robin.Wait(pause);
        }

        Assert.Equal(reports, Reports.Current.Recent.Count(report => report.Channel == ReportChannel.Crashes));
    }
}
