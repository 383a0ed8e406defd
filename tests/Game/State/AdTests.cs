/*
 * Checks when videos and interstitials may be shown and what the caller is told. AdNetwork.Current
 * plays the network: a test sets its outcome or stock first, then calls AdManager, and reads from
 * Shown what really ran. Waiting limits are tested by moving the game's clock.
 */
using Global;

namespace Game.Tests.State;

public sealed class AdTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(AdOutcome.Watched, true)]
    [InlineData(AdOutcome.ClosedEarly, false)]
    [InlineData(AdOutcome.NotShown, false)]
    public void A_video_answers_later_and_once(AdOutcome outcome, bool earned)
    {
        AdNetwork.Current.NextOutcome = outcome;
        var answers = new List<bool>();
        AdManager.Instance.PlayRewardedVideo("FreeSwap", "Swap", 1, RewardedAdType.PvpVideoSwap, answers.Add, "match");
        // The answer never comes during the call itself, so a caller can finish its own work
        // first.
        Assert.Empty(answers);
        game.Wait(5);

        // Comparing the whole list also catches a second answer.
        Assert.Equal([earned], answers);
        Assert.Equal(["PvpSwap_match"], AdNetwork.Current.Shown);
    }

    [Fact]
    public void A_match_has_so_many_videos_and_a_day_too()
    {
        var report = Model.getInstance().currentMatchReport = new MatchReport { InterstitialType = InterstitialGameType.Classic };
        var settings = AdManager.Instance.SwapHintVideoSettings;
        Assert.True(MayWatch());
        // One video closes the way for a while; 2.1 hours later it is open again.
        AdManager.Instance.SaveAdWatched(RewardedAdType.PvpSwapOrHint);
        Assert.False(MayWatch());
        game.Clock.Advance(2.1 * 3600);
        Assert.True(MayWatch());

        settings.AdsPerMatch = true;
        settings.AdsPerMatchAmount = 1;
        Assert.True(MayWatch());
        // The limit per match is read from the report of the current match: with an amount of 1, a
        // count of 1 already refuses.
        report.RewardedVideoSwapsHintsUsed = 1;
        Assert.False(MayWatch());

        // The match count returns to 0, so the refusal that follows three more videos does not
        // come from the match limit. A day later they no longer count.
        report.RewardedVideoSwapsHintsUsed = 0;
        for (var i = 0; i < 3; i++)
        {
            AdManager.Instance.SaveAdWatched(RewardedAdType.PvpSwapOrHint);
        }

        Assert.False(MayWatch());
        game.Clock.Advance(86400);
        Assert.True(MayWatch());

        static bool MayWatch() => AdManager.Instance.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.PvpSwapOrHint);
    }

    [Fact]
    public void An_interstitial_comes_only_where_it_may_and_the_game_always_goes_on()
    {
        var answers = new List<bool>();
        AdNetwork.Current.HasInterstitial = true;
        // Level 3 is refused even at the right placement. Level 4 is refused when only BeforeMatch
        // is allowed, and gets its interstitial once AfterMatch is among the placements.
        UserStateUtil.Data.CurrentLevel = 3;
        Try(InterstitialPlacement.AfterMatch);
        UserStateUtil.Data.CurrentLevel = 4;
        Try(InterstitialPlacement.BeforeMatch);
        Assert.Equal([false, false], answers);
        Try(InterstitialPlacement.BeforeMatch, InterstitialPlacement.AfterMatch);

        Assert.Equal([false, false, true], answers);
        Assert.Equal(["ClassicGameOverInterstitial"], AdNetwork.Current.Shown);

        // The answer is collected whether or not anything was shown, because the game waits for it
        // before it goes on.
        void Try(params InterstitialPlacement[] placements)
        {
            AdManager.Instance.TryPlayInterstitial(
                new() { InterstitialGameType = InterstitialGameType.Classic, InterstitialPlacements = [.. placements] }, answers.Add);
            game.Wait(5);
        }
    }
}
