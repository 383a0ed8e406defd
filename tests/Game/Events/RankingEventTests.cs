/*
 * Plays ranking events from the first score to the paid prize. Scores and claims go through
 * LeaderboardMatchEventMethods, while the test game steps, skips time, restarts, kills players or
 * stops the service in between. Static access such as Rankings and Data works for the player who
 * is current, so a test with several players has to mind who joined or entered last. Claims give a
 * future-like result, but what a player really keeps is checked in Data.UnclaimedMatchRewards.
 */
using BrastelApi.Happenings;
using Game.Tests.Rewards;
using Global;
using Journeys;
using static Game.Tests.Events.EventGame;

namespace Game.Tests.Events;

public sealed class RankingEventTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in the order they are written, so the game with its events has to
    /// stand before the cup, which is looked up in it.
    /// </summary>
    private readonly TestGame game = StartWithEvents();
    private readonly HappeningData cup = Rankings.Active(QVEventType.Highscore);

    /// <summary>
    /// A property and not a field, so that each use asks Get() again after a restart or a change of
    /// the current player.
    /// </summary>
    private static LeaderboardMatchEventMethods Rankings => LeaderboardMatchEventMethods.Get();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The same scores, 300, 200 and 150, go into both kinds: Highscore keeps the best, 300, and
    /// Totaliser adds them up, 300 + 200 + 150 = 650.
    /// </summary>
    [Theory]
    [InlineData(QVEventType.Highscore, 300)]
    [InlineData(QVEventType.Totaliser, 650)]
    public void Scores_count_in_the_first_room_also_before_it_has_answered_and_in_another_language(QVEventType type, int score)
    {
        var happening = Rankings.Active(type);
        Rankings.SubmitScoreToLeaderboardEvent(happening, 300, null);
        // No step lies between the first two scores, so this one is submitted before the room can
        // have answered the first.
        Rankings.SubmitScoreToLeaderboardEvent(happening, 200, null);
        game.Steps(3);
        // The language changes before the third score. The room's id must still end in "-en", as
        // the player stays in the room that the first score led to.
        GameShell.getInstance().SetupLocale(LocaleUtil.LOCALE.de);
        Score(game.Player, happening, 150);
        game.Restart();

        var room = Rankings.GetHappeningRoom(happening)!;
        Assert.Equal((happening.Id + "-en", score), (room.GetEventId(), HappeningRoomMethods.GetMyScore(room)));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_score_whose_game_was_killed_before_sending_it_arrives_after_all()
    {
        // Sets the score in the saved state without submitting it, which is how a game killed in
        // between leaves things. The restart has to find it on disk and send it by itself.
        Rankings.GetCreateLeaderboardEventUserState(cup, false).Score = 240;
        UserStateUtil.WriteDataToDisk(Data);
        game.Restart();

        Assert.Equal(240, HappeningRoomMethods.GetMyScore(Rankings.GetHappeningRoom(cup)));
    }

    [Fact]
    public void A_place_is_paid_once_after_the_end_and_a_tie_goes_to_who_came_first()
    {
        var kim = game.Table.Join("Kim", Veteran);
        kim.AwaitEvents();
        // Kim reaches 95 first and the player ties with her afterwards, so the player takes place
        // 2 and Prize(2) is expected below.
        Score(kim, cup, 95);
        Score(game.Player, cup, 95);
        Assert.Empty(Rankings.ClaimRewards(cup).Value);

        game.ComeBack(TimeSpan.FromDays(1));
        Assert.Equal(cup.Id, Assert.Single(Rankings.GetRewardStateHappenings()).Id);
        // Both claims are made before a step lets either be answered: the first carries the prize
        // and the second resolves to an empty list.
        var (first, second) = (Rankings.ClaimRewards(cup), Rankings.ClaimRewards(cup));
        game.Steps(3);

        Assert.Equal(Prize(2).Told(), first.Value.Told());
        Assert.Empty(second.Value);
        Assert.Empty(Rankings.ClaimRewards(cup).Value);
        Assert.Empty(Rankings.GetRewardStateHappenings());
        Assert.Equal(Prize(2).Count, Data.UnclaimedMatchRewards.Count);
    }

    [Fact]
    public void While_a_late_score_may_change_the_places_the_cup_is_finished_and_no_prize_is_offered()
    {
        Score(game.Player, cup, 95);
        // Five minutes past the end, late scores may still count, so the cup is listed as claimed
        // and not as one with a reward. The 30 minutes skipped below bring it to 35, when the
        // places stand.
        game.ComeBack(HappeningsTimeUtil.TimeUntilEnds(cup) + TimeSpan.FromMinutes(5));
        Assert.Empty(Rankings.GetRewardStateHappenings());
        Assert.Equal(cup.Id, Assert.Single(Rankings.GetClaimedHappenings()).Id);

        game.Table.Skip(TimeSpan.FromMinutes(30));
        game.Player.Until("the place stands", () => Rankings.HasRewardHappening(out _), 40);
        Assert.Empty(Rankings.GetClaimedHappenings());
    }

    [Fact]
    public void A_claim_of_an_older_game_that_comes_too_early_is_paid_when_the_places_stand()
    {
        Score(game.Player, cup, 95);
        game.ComeBack(HappeningsTimeUtil.TimeUntilEnds(cup) + TimeSpan.FromMinutes(5));
        game.Player.Tolerate("");
        // Claims directly, although no reward is offered yet. Nothing may be kept now, but the
        // claim has to stay open and be paid later without a second call.
        Rankings.ClaimRewards(cup);
        game.Player.Wait(40);
        Assert.Empty(Data.UnclaimedMatchRewards);

        game.Table.Skip(TimeSpan.FromMinutes(30));
        game.Player.Until("the prize is kept", () => Data.UnclaimedMatchRewards.Count == Prize(1).Count, 60);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_kill_during_the_claim_pays_once(bool reachedTheService)
    {
        Score(game.Player, cup, 95);
        game.ComeBack(TimeSpan.FromDays(1));
        Rankings.ClaimRewards(cup);
        // Copied after the claim and before any step, so the copy still holds the claim as open in
        // both cases. Only the service differs: after 3 steps it has heard of the claim, after 0
        // it has not.
        var folder = game.Table.CopyData(game.Player);
        game.Steps(reachedTheService ? 3 : 0);
        game.Table.Kill(game.Player);

        var robin = game.Table.Join(prepared: Veteran, dataFolder: folder);
        robin.AwaitEvents();
        // Claims again on top of the one still owed from the copied data. Once nothing is owed,
        // exactly one prize may be there.
        Rankings.ClaimRewards(cup);
        robin.Until("the claim has its answer", () => Data.Owed.Count == 0);

        Assert.Equal(Prize(1).Count, Data.UnclaimedMatchRewards.Count);
    }

    [Fact]
    public void A_claim_that_meets_an_outage_frees_the_screen_and_is_paid_when_the_service_is_back()
    {
        Score(game.Player, cup, 95);
        game.ComeBack(TimeSpan.FromDays(1));
        Rankings.TryShowRewardPopupForRewardStateHappenings();
        game.Wait(1);
        // The service goes away while the popup is already open, so leaving the popup runs into
        // the outage. The player must get out with a message and receive the prize after the
        // reconnection.
        game.Table.StopService();
        Engine.Find.First<LeaderboardFinishedPopup>()!.EscapeClicked();
        game.Player.Until("the popup gives way", () => game.Player.Reads(Engine.Texts.Get("event_prize_delayed")));

        game.Table.StartService();
        game.Player.UntilConnected();
        game.Player.Until("the prize is kept", () => Data.UnclaimedMatchRewards.Count == Prize(1).Count);
    }

    [Fact]
    public void Of_two_devices_that_claim_at_once_one_is_paid()
    {
        Score(game.Player, cup, 95);
        game.ComeBack(TimeSpan.FromDays(1));
        // The copy is taken before anyone claims, so both devices believe that the prize is still
        // to be had.
        var laptop = game.Table.Join(prepared: Veteran, dataFolder: game.Table.CopyData(game.Player));
        laptop.AwaitEvents();

        // Joining left the laptop current, so this claim is the laptop's. The next one is the
        // player's, after Enter.
        var there = Rankings.ClaimRewards(cup);
        game.Table.Skip(TimeSpan.FromSeconds(1));
        game.Player.Enter();
        var here = Rankings.ClaimRewards(cup);
        game.Player.ComeBack();
        game.Steps(5);

        // Which device wins is left open. The other claim may be empty or unresolved, but it may
        // not hold rewards as well.
        Assert.Single([here, there], claim => claim is { IsResolved: true, Value.Count: > 0 });
    }

    [Fact]
    public void An_unknown_kind_of_ranking_still_lets_the_match_end()
    {
        Rankings.GetEventContent<LeaderboardEventConfiguration>(cup)!.LeaderboardType = LeaderBoardTypes.Collection;
        var isDone = false;
        // The callback has to run even though a ranking of this type gets no room, since the end
        // of a match waits for it.
        Rankings.SubmitScoreToLeaderboardEvent(cup, 95, () => isDone = true);
        game.Steps(3);

        Assert.True(isDone);
        Assert.Null(Rankings.GetHappeningRoom(cup));
    }

    /// <summary>
    /// Enters the player first, as Rankings acts for the current one, and then waits briefly so
    /// that scores of several players arrive in the order of the calls.
    /// </summary>
    private static void Score(Player player, HappeningData happening, int points)
    {
        player.Enter();
        Rankings.SubmitScoreToLeaderboardEvent(happening, points, null);
        player.Wait(0.1f);
    }

    private List<EventReward> Prize(int place) =>
        EventUtil.GetLeaderboardRewardForPosition(place, Rankings.GetEventContent<LeaderboardEventConfiguration>(cup)!.LeaderboardConfigs);
}
