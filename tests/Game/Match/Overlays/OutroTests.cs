/*
 * Checks what happens once a match has ended: booking, rewards, goals, adverts and the step to the
 * next scene. Most tests build a report with OutroTable's Report, let End book it and open the
 * outro, then move the clock and compare the screen with the user data. The last two leave the
 * outro aside and try the level bar and the special moments directly. Waits are tuned to the
 * animations, so a changed duration can break a check.
 */
using Engine;
using Game.Match.Overlays;
using Global;
using Journeys;
using static Game.Tests.Match.Overlays.OutroTable;

namespace Game.Tests.Match.Overlays;

public sealed class OutroTests : IDisposable
{
    private readonly OutroTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_match_is_booked_once_whatever_is_opened_again()
    {
        var rules = new StandardEventConfiguration { EventGameType = EventGameType.Standard, EventRewards = [new(EventCurrencies.XP, 30)] };
        var outro = End<NewOutroScreenMultiplayer>(Report(rules, OpponentType.Bot), rules);
        table.Game.Wait(3);
        var booked = Booked();
        // One game, one match and 30 experience: a match against the bot counts in
        // TotalPvpGamesPlayed too.
        Assert.Equal((1, 1, 30), booked);

        // The outro is hidden for a look at the board, restored and then spawned once more. None
        // of these may book again, so the three numbers must stay as they were.
        outro.Button_ReviewBoardClick();
        table.Game.Wait(1);
        Assert.False(Outro.Active);
        MatchOverlayController.Instance!.RestoreOutro();
        MatchOverlayController.Instance.SpawnOutro();
        table.Game.Wait(1);

        Assert.True(Outro.Active);
        Assert.Equal(booked, Booked());
        Assert.Empty(table.Game.Errors);

        // The amounts are added up across currencies, so any extra reward would show, whatever its
        // kind.
        static (int Games, int Matches, int Experience) Booked() =>
            (Data.TotalGamesPlayed, Data.TotalPvpGamesPlayed, Data.UnclaimedMatchRewards.Sum(reward => reward.Amount));
    }

    /// <summary>
    /// Only gems from the match itself make the offer appear. Three units of dust bring no button,
    /// and that case ends early.
    /// </summary>
    [Theory]
    [InlineData(EventCurrencies.Gem, true)]
    [InlineData(EventCurrencies.CraftingDust, false)]
    public void A_video_adds_gems_where_the_match_has_brought_some(EventCurrencies brought, bool isOffered)
    {
        AdNetwork.Current.Videos.Seconds = 0.5f;
        var rules = new StandardEventConfiguration { EventGameType = EventGameType.Standard, EventRewards = [new(brought, 3)] };
        var outro = End<NewOutroScreenMultiplayer>(Report(rules, OpponentType.Bot), rules);
        table.Game.Wait(4);
        Assert.Equal(isOffered, table.Game.Player.Sees("MoreGems") != null);
        if (!isOffered)
        {
            return;
        }

        var gems = Purse.Gems.Amount;
        table.Game.Player.Tap("MoreGems");
        table.Game.Player.WatchAdvert();
        table.Game.Player.Until("they are in", () => Purse.Gems.Amount == gems + 5);
        // The strip's first icon takes in the video's gems, 3 + 5 = 8, and the button is gone, so
        // the offer holds once.
        Assert.Equal(("+8", null), (outro.RewardStrip.Icons[0].Amount.Content, table.Game.Player.Sees("MoreGems")));
    }

    [Fact]
    public void A_goal_that_the_match_reached_is_told_when_its_end_was_seen_and_its_rewards_have_arrived()
    {
        var rules = new StandardEventConfiguration { EventGameType = EventGameType.Standard };
        var report = Report(rules, OpponentType.Bot);
        // The goal is announced before the match ends and then has to wait for two things: the
        // match being closed and no reward left unclaimed.
        MatchOverlayController.Instance!.ShowTrackedStatNotification("achievement_matchesplayed", 4, 5);
        End<NewOutroScreenMultiplayer>(report, rules);
        var goal = Find.First<TrackedStatNotification>()!;
        table.Game.Wait(4);
        Assert.False(goal.Root.Active);

        // The reward is put in before CloseMatch, so that closing alone is shown not to be enough.
        // Clearing the list then releases the goal within two steps.
        UserStateUtil.Data.UnclaimedMatchRewards.Add(new(EventCurrencies.Gem, 1));
        MatchController.getInstance().CloseMatch(report);
        table.Game.Steps(2);
        Assert.False(goal.Root.Active);

        UserStateUtil.Data.UnclaimedMatchRewards.Clear();
        table.Game.Steps(2);
        Assert.True(goal.Root.Active);

        // A new reward arriving while the goal is on screen must not leave it standing: half a
        // second later it is gone.
        UserStateUtil.Data.UnclaimedMatchRewards.Add(new(EventCurrencies.XP, 1));
        table.Game.Wait(0.5f);
        Assert.False(goal.Alive());
    }

    [Fact]
    public void What_is_left_in_the_middle_of_its_arrival_has_arrived_when_it_comes_back()
    {
        var rules = new StandardEventConfiguration { EventGameType = EventGameType.Standard };
        var outro = End<NewOutroScreenMultiplayer>(Report(rules, OpponentType.Bot), rules);
        table.Game.Wait(2);
        // The fade is on the container two levels above the home button. After two seconds it is
        // still under way, which the next check makes sure of, as the test would otherwise prove
        // nothing.
        var buttons = outro.HomeButton.Object.Parent!.Parent!;
        Assert.NotEqual(1, buttons.Opacity);

        outro.Button_ReviewBoardClick();
        MatchOverlayController.Instance!.RestoreOutro();

        // No time passes after RestoreOutro, so the values must be final at once, neither resumed
        // halfway nor started over.
        Assert.Equal((1, 0), (buttons.Opacity, buttons.Box.Shift.Y));
    }

    /// <summary>
    /// Goals move only for a match played to its end: a win adds the streak and win goals to the
    /// played ones. A resignation or timeout moves none, not even for the one named as winner.
    /// </summary>
    [Theory]
    [InlineData(EventGameType.Standard, true, CompletionType.pointsVictory, "matchesplayed winstreak social_playclassic social_winclassic wonpvpmatches")]
    [InlineData(EventGameType.Standard, false, CompletionType.pointsVictory, "matchesplayed social_playclassic")]
    [InlineData(EventGameType.Standard, true, CompletionType.resignation, "")]
    [InlineData(EventGameType.Standard, false, CompletionType.resignation, "")]
    [InlineData(EventGameType.Standard, false, CompletionType.serverTimeOut, "")]
    public void Goals_count_what_was_played_to_its_end(EventGameType type, bool won, CompletionType completion, string counted)
    {
        var rules = new StandardEventConfiguration { EventGameType = type };
        var report = Report(rules, OpponentType.Human, MatchType.standAloneOnline);
        report.CompletionType = completion;
        End<NewOutroScreenMultiplayer>(report, rules, won);

        var stats = Data.TrackedStatsUserstates.Where(stat => stat.Value.CurrentValue > 0).Select(stat => stat.Key.Replace("achievement_", ""));
        // RemoveEmptyEntries turns the empty string into an empty list instead of one blank name,
        // and both sides are sorted because the order of the stats does not matter.
        Assert.Equal(counted.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), stats.Order());
        Assert.Equal(won && completion == CompletionType.pointsVictory ? 1 : 0, Data.CurrentWinStreak);
        // This count rises in each case, also where no goal does.
        Assert.Equal(1, Data.TotalGamesPlayed);
    }

    [Fact]
    public void An_advert_that_never_ends_keeps_nobody_and_one_that_ends_late_starts_nothing()
    {
        // A network that is busy with an interstitial says nothing to the call for another.
        var network = AdNetwork.Current;
        (network.Interstitials.IsWithheld, network.Showing) = (false, network.Interstitials);
        var rules = new StandardEventConfiguration { EventGameType = EventGameType.Standard };
        var report = Report(rules, OpponentType.Bot);
        report.RoundData1.AddRange([new(), new(), new()]);
        var outro = End<NewOutroScreenMultiplayer>(report, rules);
        table.Game.Wait(3);

        outro.Button_HomeClick();
        // The call is counted although the busy network never answers it. The home button goes
        // away meanwhile and must be back after 1.6 seconds, or the player would be stuck.
        Assert.Equal(1, SaveDataManager.Instance.TotalAdsWatched);
        Assert.False(outro.HomeButton.Object.Active);
        table.Game.Wait(1.6f);
        Assert.True(outro.HomeButton.Object.Active);

        outro.DoRematch();
        // The rematch has already been chosen, so this click must neither lead home nor ask for a
        // second advert, and the count stays at 1.
        outro.Button_HomeClick();
        table.Game.Wait(0.2f);
        Assert.Equal("MatchIntro", table.Game.Stage.Scenes.Active);
        Assert.False(outro.Alive());
        Assert.Equal(1, SaveDataManager.Instance.TotalAdsWatched);

        (network.Showing, network.Interstitials.FailsToShow) = (null, true);
        // The network is free again but fails to show, so this call does come to an end. Were the
        // old outro's way home still attached to it, the Default scene would open over the new
        // match.
        AdManager.Instance.ShowInterstitial(InterstitialGameType.Classic, force: true);
        table.Game.Wait(2);
        Assert.NotEqual("Default", table.Game.Stage.Scenes.Active);
    }

    /// <summary>
    /// The winner's icon carries only the surplus over the defeat reward: 30 and 10 give +10 and
    /// +20. Equal amounts leave no surplus, and without a defeat reward the whole 30 stands alone.
    /// A loser sees the defeat reward, or no strip at all.
    /// </summary>
    [Theory]
    [InlineData(30, 10, true, "+10 +20")]
    [InlineData(30, 30, true, "+30")]
    [InlineData(30, 0, true, "+30")]
    [InlineData(30, 10, false, "+10")]
    [InlineData(30, 0, false, "")]
    public void The_winners_share_stands_beside_what_everybody_gets(int forWin, int forDefeat, bool won, string shown)
    {
        var rules = new StandardEventConfiguration
        {
            EventGameType = EventGameType.Standard,
            EventRewards = [new(EventCurrencies.Gem, forWin)],
            EventDefeatRewards = forDefeat > 0 ? [new(EventCurrencies.Gem, forDefeat)] : [],
        };
        var outro = End<NewOutroScreenMultiplayer>(Report(rules, OpponentType.Bot), rules, won);

        Assert.Equal(shown, string.Join(' ', outro.RewardStrip.Icons.Select(icon => icon.Amount.Content)));
        Assert.Equal(shown != "", outro.RewardStrip.Object.Active);
    }

    /// <summary>
    /// Experience beyond a level's need is carried over. From 90 of 100, a gain of 30 makes 120, so
    /// level 2 starts with 20. A gain of 165 makes 255, and taking off 100 and 150 leaves 5 in
    /// level 3.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 20, "Level 1 · 30 / 100")]
    [InlineData(1, 90, 30, "Level 2 · 20 / 150")]
    [InlineData(1, 90, 165, "Level 3 · 5 / 150")]
    [InlineData(79, 1180, 20, "Level 79 · 1,200 / 1,230")]
    public void New_experience_goes_on_into_the_next_levels(int level, int experience, int gained, string shown)
    {
        var bar = new LevelGain();
        table.Game.Stage.Root.Add(new SceneObject("Level") { bar });
        bar.Show(level, experience, gained);
        bar.Grow();
        table.Game.Wait(1);

        Assert.Equal(shown, bar.Label);
    }

    [Fact]
    public void Special_moments_are_told()
    {
        var rules = new StandardEventConfiguration
        {
            EventGameType = EventGameType.Standard,
            BoardRows = [.. Enumerable.Range(3, 5).Select(length => new BoardRow { TileTypes = [.. new TileType[length]] })],
        };
        var report = Report(rules, OpponentType.Bot);
        (report.TotalScore1, report.WinnerId) = (500, -1);
        // RAINBOW has seven letters and 300 points, and the total is 500. The three moments come
        // although the match is lost, with WinnerId at -1.
        report.RoundData1.Add(new RoundData { Word = "RAINBOW", Score = 300 });
        GameModel.getInstance().InPlay = new(report, rules);
        Assert.Equal(["Seven", "PyWord300", "PyPvp500"], MagicMoments.Of(report));

        // The rows have 3 to 7 tiles, so index 4 is the longest. With it gone and HasRoldo1 set,
        // both point moments disappear though the scores are unchanged, while Seven stays and
        // Quintle joins it.
        rules.BoardRows.RemoveAt(4);
        report.HasRoldo1 = true;
        Assert.Equal(["Quintle", "Seven"], MagicMoments.Of(report));
    }
}
