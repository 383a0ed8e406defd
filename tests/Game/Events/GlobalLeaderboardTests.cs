/*
 * Checks how points reach the monthly leaderboards and how a finished month is paid, with rivals,
 * a second device, a lost service and the turn of the month. The shared game starts on 22
 * September, so nine days later it is October. Score enters a player, commits points and waits for
 * the answer; Rival adds another player. League and Data follow whoever was entered last, so the
 * order of these calls decides whose state is read.
 */
using Global;
using Journeys;
using static Game.Tests.Events.EventGame;
using static GlobalLeaderboardHandler;

namespace Game.Tests.Events;

public sealed class GlobalLeaderboardTests : IDisposable
{
    private readonly TestGame game = StartWithEvents();

    private static GlobalLeaderboardEventMethods League => GlobalLeaderboardEventMethods.Get();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_month_pays_the_final_places_once_even_if_its_intro_was_never_seen()
    {
        var september = League.GetActiveHappening()!;
        Score(game.Player, 200);
        Assert.Empty(League.ClaimRewards(september).Value);
        // The rival plays in another language, so 300 points beat the player's 200 worldwide but
        // not in the player's own language. That gives one first and one second place, hence two
        // rewards and the medals 1, 1, 0.
        Score(Rival(LocaleUtil.LOCALE.sv), 300);

        // This is 30 September, still inside the month. The next day is skipped without a return
        // to the window, so the change of month happens while the game runs.
        game.ComeBack(TimeSpan.FromDays(8));
        game.Table.Skip(TimeSpan.FromDays(1));
        game.Steps(5);
        Score(game.Player, 900);
        Assert.False(League.EnterHappening(League.GetActiveHappening()!));

        var claim = League.ClaimRewards(september);
        game.Steps(3);
        Assert.Equal([60, 50], claim.Value.Select(gems => gems.Amount));
        game.Restart();
        Assert.Empty(League.ClaimRewards(september).Value);
        Assert.Equal(2, Data.UnclaimedMatchRewards.Count);
        Assert.Equal([1, 1, 0], UserStateUtil.PublicData.CollectionEventMedals);

        Score(game.Player, 10);
        // October holds 900 + 10 = 910; the 200 of September are not carried over.
        Assert.Equal(910, League.GetCachedHandler(League.GetActiveHappening()!, Size.Global).ViewCache!.GetEntry()!.Value);
    }

    [Fact]
    public void Of_two_devices_that_claim_the_month_at_once_one_is_paid()
    {
        var september = League.GetActiveHappening()!;
        Score(game.Player, 200);
        game.ComeBack(TimeSpan.FromDays(9));
        var laptop = game.Table.Join(prepared: Veteran, dataFolder: game.Table.CopyData(game.Player));
        laptop.AwaitEvents();
        Assert.True(League.HasRewardHappening(out _));

        var there = League.ClaimRewards(september);
        game.Player.Enter();
        // The claim on the laptop is not known here yet, so this device still sees a reward and
        // asks too.
        Assert.True(League.HasRewardHappening(out _));
        var here = League.ClaimRewards(september);
        game.Player.ComeBack();
        game.Steps(5);

        // Either device may be the one that is paid, so the counts are sorted before they are
        // compared.
        Assert.Equal([0, 2], new[] { here.Value.Count, there.Value.Count }.Order());
        Assert.False(League.HasRewardHappening(out _));
    }

    [Fact]
    public void Only_the_match_that_brought_a_better_place_is_a_rank_up()
    {
        Score(Rival(LocaleUtil.LOCALE.en_GB), 300);
        // AwaitEvents left Kim entered; without this the handler would be added to her League.
        game.Player.Enter();
        var rankUps = new List<bool>();
        League.OnGlobalLeaderboardStatusChanged += (_, isRankUp) => rankUps.Add(isRankUp);
        foreach (var points in new[] { 200, 200, 200 })
        {
            Score(game.Player, points);
            League.AwardGlobalLeaderboardPoints(points);
        }

        // The totals are 200, 400 and 600 against the rival's 300. Only the second match passes
        // it; the third betters the score but not the place.
        Assert.Equal([false, true, false], rankUps);
    }

    [Fact]
    public void Points_that_arrive_after_midnight_do_not_lend_their_leaderboard_to_the_old_month()
    {
        Score(game.Player, 200);
        var september = Data.GlobalLeaderboardUserState.LastJoinedGlobalLeaderboardID;

        // Midnight passes with no return to the window, so the points are committed while the game
        // may still hold September as its month.
        game.Table.Skip(TimeSpan.FromDays(9));
        Score(game.Player, 100);

        Assert.Equal(september, Data.GlobalLeaderboardUserState.LastJoinedGlobalLeaderboardID);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_first_points_join_the_month_even_if_the_game_ends_before_the_answer()
    {
        // With the service gone the commit gets no answer before the kill. That the month can be
        // claimed later proves that joining was remembered all the same.
        game.Table.StopService();
        Score(game.Player, 200);
        game.Restart();
        game.ComeBack(TimeSpan.FromDays(9));
        Assert.True(League.HasRewardHappening(out _));
    }

    private static void Score(Player player, int points)
    {
        // Without entering first, the points would go to whoever was used last.
        player.Enter();
        League.CommitValueToLeaderboards(points);
        player.Wait(0.1f);
    }

    private Player Rival(LocaleUtil.LOCALE language)
    {
        var kim = game.Table.Join("Kim", Veteran with { Language = language });
        kim.AwaitEvents();
        return kim;
    }
}
