/*
 * Plays through the level road and what surrounds it: the experience bar at home, level-up popups,
 * unlock messages and the claiming of rewards. AtHome starts a game with a given level and
 * experience on the home screen; the tests then tap, wait and compare. Much of this happens in
 * timed sequences, so the waits between steps are part of what is tested.
 */
using Engine;
using Global;
using Journeys;
using static Global.EventCurrencies;

namespace Game.Tests.Progress;

public sealed class RoadTests
{
    /// <summary>
    /// Looked up afresh on each use, because the road comes and goes with its page. It must be open
    /// when this is read.
    /// </summary>
    private static ProgressionRoadSlide Road => Find.First<ProgressionRoadSlide>()!;

    [Fact]
    public void A_few_rungs_serve_the_whole_road_and_share_a_level_s_experience()
    {
        using var game = AtHome(level: 3, totalExp: 250 + 112);
        game.Player.Tap("LevelBar");
        game.Wait(1);
        var fills = Enumerable.Range(3, 3).Select(level => Road.GetLadderItemForLevel(level)!.Track);
        // At level 3 with 362 experience, rung 3 is full, the lower part of rung 4 is about half
        // full and rung 5 is empty.
        Assert.Equal([(1, 1), (0.5, 0), (0, 0)], fills.Select(track => (Math.Round(track.LowerFill, 1), (double)track.UpperFill)));

        Road.ScrollToLevel(60, 1, 0.5f);
        game.Wait(1.1f);
        Assert.Equal(LadderItemState.Locked, Road.GetLadderItemForLevel(60)!.State);
        // Inactive items are counted too, so after the long way to level 60 the low numbers prove
        // that rungs are used again instead of piling up.
        Assert.InRange(Find.All<LadderLevelItem>(inactive: true).Count(), 1, 10);
        Assert.InRange(Find.All<LadderTitleItem>(inactive: true).Count(), 1, 3);
    }

    /// <summary>
    /// The promise of a name is left out for a player at level 1 who has one already, but still
    /// shown to one at level 2.
    /// </summary>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(1, true, false)]
    [InlineData(2, true, true)]
    public void Nobody_is_promised_a_name_who_has_one_already(int level, bool hasName, bool isNamed)
    {
        using var game = AtHome(level, totalExp: 0);
        UserStateUtil.Data.ChangedNameFromGuest = hasName;
        game.Player.Tap("LevelBar");
        game.Wait(1);
        Assert.Equal(isNamed, game.Player.Reads("Your own name"));
    }

    [Fact]
    public void A_new_level_leaves_a_waiting_chest_to_be_seen_and_frees_the_road_even_without_rewards()
    {
        using var game = AtHome(level: 7, totalExp: 990);
        // Without rewards at level 8 there is nothing to claim there, and the road must still let
        // go of the player.
        GameData.Instance.ProgressionRoadTable.GetLevel(8)!.Rewards.Clear();
        var popups = PopupManager.Instance!;
        // 990 and 150 make 1140, enough for level 8, so the level-up popup comes first and the
        // chest waits behind it.
        RewardManager.Instance.AwardVarious([new(XP, 150), new(CurrencyChestBronze, 1)], "Test", "", UserStateUtil.Data);
        popups.ShowGenericPopup("News");

        game.Player.Tap("LevelUpPopup/Continue");
        game.Wait(0.5f);
        // Going on to the road keeps the chest and brings it to the front, while the news no
        // longer waits in the queue.
        Assert.Equal((PopupTypes.CurrencyChestPopup, false), (popups.CurrentPopupType, popups.IsAnyPopupQueued()));
        game.Player.Until("all popups are closed", () =>
        {
            game.Player.Press(Key.Escape);
            return !popups.HasPopup;
        });
        // The sequence on the road is still playing once the chest is closed; three seconds later
        // it must have unlocked level 8 and removed the blocker.
        Assert.True(Road.LevelUpSequencePlaying);
        game.Wait(3);
        Assert.Equal((false, LadderItemState.Unlocked), (Road.Blocker.Active, Road.GetLadderItemForLevel(8)!.State));
    }

    [Fact]
    public void The_next_prize_stays_at_the_bar_until_the_bar_has_reached_it()
    {
        using var game = AtHome(level: 6, totalExp: 840);
        var prize = game.Player.Sees("LevelBar/Prize")!.Get<Picture>()!;
        var waiting = prize.Name;
        ProgressionManager.Instance.AddExp(150, UserStateUtil.Data, UserStateUtil.PublicData);
        game.Wait(0.1f);
        // The saved level rises to 7 at once, at 990 experience, but the picture must wait for the
        // bar to fill.
        Assert.Equal((7, waiting), (UserStateUtil.Data.CurrentLevel, prize.Name));
        game.Wait(2);
        Assert.NotEqual(waiting, prize.Name);
    }

    [Fact]
    public void What_a_level_opens_is_told_though_the_game_is_killed_on_the_road_and_over_the_message()
    {
        using var game = AtHome(level: 6, totalExp: 840);
        RewardManager.Instance.AwardVarious([new(XP, 150)], "Test", "", UserStateUtil.Data);
        game.Player.Tap("LevelUpPopup/Continue");
        game.Player.Until("the road is open", () => Find.First<ProgressionRoadSlide>() != null);
        // The first kill comes on the road before the message, the second while the message is
        // open. Neither counts as told, so it comes back both times.
        Assert.Equal(PopupTypes.LevelFeatureUnlockedPopup, AfterKill());
        Assert.Equal(PopupTypes.LevelFeatureUnlockedPopup, AfterKill());

        // Closing the message is what marks it as told, so after the next kill nothing appears.
        game.Player.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal(PopupTypes.None, AfterKill());

        PopupTypes AfterKill()
        {
            game.KillAndRestart();
            game.GoTo(SceneNames.Home);
            game.Wait(2);
            return PopupManager.Instance!.CurrentPopupType;
        }
    }

    [Fact]
    public void Levels_are_claimed_as_quickly_as_a_hand_can_click()
    {
        using var game = AtHome(level: 4, totalExp: 600);
        var levels = new[] { 2, 3, 4 };
        // Forgetting the claimed levels makes 2, 3 and 4 claimable again, and with one gem each
        // the total must rise by exactly 3.
        UserStateUtil.Data.CashedOutLevels = [];
        foreach (var level in levels)
        {
            GameData.Instance.ProgressionRoadTable.GetLevel(level)!.Rewards = [new(Gem, 1)];
        }

        var gems = Purse.Gems.Amount;
        game.Player.Tap("LevelBar");
        game.Wait(2);
        Road.ScrollToLevel(3, 0, 0.5f);
        foreach (var level in levels)
        {
            // The place is read once and tapped twice, so the second tap lands there whatever the
            // first has changed, and must not pay again.
            var button = Road.GetLadderItemForLevel(level)!.Card.ClaimButton.Object.Box.CanvasMiddle;
            game.Player.Tap(button);
            game.Player.Tap(button);
            game.Wait(0.4f);
        }

        game.Player.Press(Key.Escape);
        // Leaves time for the rewards to play out after the road is closed, so that no popup is
        // open when the gems are counted.
        game.Wait(7);
        Assert.Equal((false, gems + 3), (PopupManager.IsPopupOpen, Purse.Gems.Amount));
    }

    /// <summary>
    /// Level and experience are set separately and not checked against each other, so the caller
    /// picks a pair that suits the test. The caller also disposes of the game.
    /// </summary>
    private static TestGame AtHome(int level, int totalExp)
    {
        var game = new TestGame(prepared: new Prepared { Level = level, Document = data => data.TotalExp = totalExp });
        game.GoTo(SceneNames.Home);
        game.Wait(1);
        return game;
    }
}
