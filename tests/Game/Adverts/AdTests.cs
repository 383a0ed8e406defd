/*
 * Plays rewarded videos and interstitials in a TestGame and checks who is paid, when an advert may
 * come and that the game goes on afterwards. Answers from the ad manager are gathered in one list,
 * true for a reward or a shown interstitial. Time passes through game.Wait, while MayWatchAt sets
 * the clock to a time of day before it asks. The tests change settings and saved watches through
 * the manager's shared instance.
 */
using System.Text.Json;
using Engine;
using Game.Analytics;
using Global;
using Journeys;
using LuneroCommon;

namespace Game.Tests.Adverts;

public sealed class AdTests : IDisposable
{
    private readonly TestGame game = new(
        new DateTime(2026, 12, 26, 7, 0, 0, DateTimeKind.Utc), new Prepared { Level = 4 }, table => table.ShowsInterstitials = true);

    private readonly List<bool> answers = [];

    public AdTests() => game.Wait(0.1f);

    /// <summary>
    /// Looked up at each use, because xUnit makes a new instance of the class, and with it a new
    /// game, for each test.
    /// </summary>
    private static AdManager Ads => AdManager.Instance;

    private static AdNetwork Network => AdNetwork.Current;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_pays_once_and_only_at_its_end(bool isWatched)
    {
        var reported = new List<string>();
        Reports.Current.Added += report => reported.Add(report.Name);
        // The request below replaces this one before it has played, so its callback must not be
        // called.
        Ads.PlayRewardedVideo("Old", "Gem", 1, RewardedAdType.ShopVideo, (_, _) => Assert.Fail("The older request was paid."));
        Ads.PlayRewardedVideo("FreeSwap", "Swap", 1, RewardedAdType.ShopVideo, answers.Add);
        // The point at which the video counts lies between 14 and 16 seconds. Even then the answer
        // waits until the player closes it.
        game.Wait(isWatched ? 16 : 14);
        Assert.Empty(answers);
        game.Player.Press(Key.Escape);
        game.Steps(3);

        Assert.Equal([isWatched], answers);
        // Intersect keeps the order of the reports and drops repeats, so this checks the order in
        // which the three names first came.
        Assert.Equal(["OnRewardedVideo", "ShowAd", "show_ad"], reported.Intersect(["ShowAd", "show_ad", "OnRewardedVideo"]));
        Assert.Equal(isWatched ? 1 : 0, UserStateUtil.Data.TrackedStatsUserstates.GetValueOrDefault("gameplay_watchvideo")?.CurrentValue ?? 0);
        // Holds for an advert closed too early as well. A second later the mark is gone and the
        // next video is ready.
        Assert.True(Ads.JustWatchedAd);
        game.Wait(1);
        Assert.Equal((false, true), (Ads.JustWatchedAd, Ads.RewardedAdAvailable));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_video_that_counts_pays_also_whoever_closes_the_window_on_it()
    {
        Ads.PlayRewardedVideo("FreeSwap", "Swap", 1, RewardedAdType.ShopVideo, answers.Add);
        game.Wait(16);
        // Closing the game must pay out too, once the video has run long enough.
        game.Stage.Quit();
        Assert.Equal([true], answers);
    }

    [Fact]
    public void The_game_stands_still_behind_an_advert()
    {
        var isDue = false;
        // Due after one second of the game's time. The whole advert passes without it, and the
        // second starts to count afterwards.
        game.Stage.Tweens.After(game.Stage.Root, 1, () => isDue = true);
        Ads.PlayRewardedVideo("Gems", "Gem", 1, RewardedAdType.ShopVideo, answers.Add, "match");
        game.Player.WatchAdvert();

        Assert.False(isDue);
        game.Wait(1);
        Assert.True(isDue);
        Assert.Equal(["Shop_match"], Network.Shown);
    }

    [Fact]
    public void A_page_stays_open_after_an_advert_but_not_after_a_pause()
    {
        game.Stage.Scenes.LoadNow(SceneNames.Home);
        SlidesScript.getInstance().ShowSettings();
        game.Wait(1);
        Try(InterstitialPlacement.AfterMatch);
        game.Player.WatchAdvert();
        game.Wait(2);
        Assert.True(SlidesScript.IsSlideOpen);

        // A real pause closes the open page, unlike the interruption by the advert above.
        game.Stage.Pause(true);
        game.Stage.Pause(false);
        game.Wait(1);
        Assert.False(SlidesScript.IsSlideOpen);
    }

    [Fact]
    public void An_advert_that_fails_holds_up_nothing()
    {
        Network.Videos.FailsToShow = Network.Interstitials.FailsToShow = true;
        (bool Earned, bool Failed)? video = null;
        // This watch is saved before the video is shown. When showing fails it is taken back, so
        // it does not use up one of the day's turns.
        Ads.SaveAdWatched(RewardedAdType.Leaderboard);
        Ads.PlayRewardedVideo("Gems", "Gem", 1, RewardedAdType.ShopVideo, (earned, failed) => video = (earned, failed));
        Try(InterstitialPlacement.AfterMatch);
        game.Steps(3);

        Assert.Equal((false, true), video);
        Assert.DoesNotContain(SaveDataManager.Instance.RewardedAdWatches, watch => watch.AdType == RewardedAdType.Leaderboard);
        Assert.Equal([false], answers);
        Assert.Equal((false, true), (Ads.JustWatchedAd, Ads.RewardedAdAvailable));
    }

    [Fact]
    public void A_failed_load_is_tried_again_after_two_four_and_eight_seconds()
    {
        var (start, tries) = (game.Clock.RealTime, new List<int>());
        Network.Videos.FailsToLoad = true;
        Network.Videos.LoadFailed += _ => tries.Add((int)(game.Clock.RealTime - start));
        Ads.LoadRewarded();
        game.Wait(15);

        // The waits of 2, 4 and 8 seconds add up to 2, 6 and 14. The fifteen seconds end before
        // another try is due.
        Assert.Equal([0, 2, 6, 14], tries);
    }

    [Fact]
    public void Four_a_day_with_more_than_two_hours_between_and_none_of_it_past_midnight()
    {
        // Each time is two hours and one second after the one before. MayWatchAt also moves the
        // clock, so the watch is saved at that time.
        foreach (var time in new[] { "08:00:00", "10:00:01", "12:00:02" })
        {
            Assert.True(MayWatchAt(time));
            Ads.SaveAdWatched(RewardedAdType.Leaderboard);
        }

        // Exactly two hours after 12:00:02 is still too early, one second more is enough.
        Assert.Equal((false, true), (MayWatchAt("14:00:02"), MayWatchAt("14:00:03")));
        Ads.SaveAdWatched(RewardedAdType.Leaderboard);
        // The fourth watch uses up the day, however long ago it was. "1.00:00:00" is one day,
        // which means the next midnight.
        Assert.Equal((false, true), (MayWatchAt("23:59:59"), MayWatchAt("1.00:00:00")));
    }

    [Fact]
    public void An_offer_that_was_not_taken_has_a_pause_of_its_own()
    {
        Ads.LeaderboardRewardedVideoSettings.TimeBetweenAdShowsInHours = 5;
        // Called for its effect on the clock, as at 10:00 below, where the offer is shown but not
        // taken.
        MayWatchAt("09:00:00");
        Ads.SaveAdWatched(RewardedAdType.Leaderboard);
        MayWatchAt("10:00:00");
        PopupManager.Instance!.ShowWatchAdPopup(RewardedAdType.Leaderboard, EventCurrencies.Ticket, 1);

        // 15:00:01 is more than five hours after the offer, not just after the watch at nine.
        Assert.Equal((false, true), (MayWatchAt("14:00:00"), MayWatchAt("15:00:01")));
    }

    [Fact]
    public void A_date_that_cannot_be_read_counts_as_none()
    {
        // Spoils the date of the saved watch. It then holds up no new one, and the count starts
        // again at 1 instead of going on to 2.
        Ads.SaveAdWatched(RewardedAdType.Leaderboard).TimeWatched =
            JsonSerializer.Deserialize<SerializableDateTime>("""{ "m_dateString": "never" }""")!;

        Assert.True(MayWatchAt("08:00:00"));
        Assert.Equal(1, Ads.SaveAdWatched(RewardedAdType.Leaderboard).AmountWatched);
    }

    [Fact]
    public void A_match_has_so_many_videos_and_a_day_too()
    {
        var report = new MatchReport { InterstitialType = InterstitialGameType.Classic };
        GameModel.getInstance().InPlay = new(report);
        Ads.SwapHintVideoSettings.AmountOfAdsPerDay = 2;
        Ads.SaveAdWatched(RewardedAdType.PvpSwapOrHint);
        report.RewardedVideoSwapsHintsUsed = 1;
        Assert.True(MayWatch());
        // The day still has one of its two watches left, so it is the match's own limit that
        // refuses here.
        report.RewardedVideoSwapsHintsUsed = 2;
        Assert.False(MayWatch());

        // Now the match has used none, but the second saved watch fills the day. The same count
        // does not stop a Blitz match.
        report.RewardedVideoSwapsHintsUsed = 0;
        Ads.SaveAdWatched(RewardedAdType.PvpSwapOrHint);
        Assert.False(MayWatch());
        report.InterstitialType = InterstitialGameType.Blitz;
        Assert.True(MayWatch());

        static bool MayWatch() => Ads.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.PvpSwapOrHint);
    }

    [Fact]
    public void An_interstitial_comes_only_where_it_may_and_the_game_always_goes_on()
    {
        Try(InterstitialPlacement.BeforeMatch);
        Ads.AdFreeUnlimitedSettings.AdFreeEnabled = true;
        Try(InterstitialPlacement.AfterMatch);
        Ads.AdFreeUnlimitedSettings.AdFreeEnabled = false;
        // Gets through because one of the two placements is allowed and adverts are switched on
        // again. The two tries above were answered with false at once.
        Try(InterstitialPlacement.BeforeMatch, InterstitialPlacement.AfterMatch);
        // Escape after 4.5 seconds is too early to close the interstitial, so the third answer is
        // still missing a second later.
        game.Wait(4.5f);
        game.Player.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal([false, false], answers);
        game.Player.CloseAdvert();

        Assert.Equal([false, false, true], answers);
        Assert.Equal(["ClassicGameOverInterstitial"], Network.Shown);
        Assert.Contains("Attribution_1 ad on day 0", UserStateUtil.Data.AttributionEvents);
    }

    [Fact]
    public void The_cover_before_a_match_lifts_when_no_match_comes()
    {
        // Moves the allowed placement, so that the try before a match, refused in the test above,
        // now shows an advert.
        Ads.InterstitialVideoSettings.InterstitialPlacement = InterstitialPlacement.BeforeMatch;
        Try(InterstitialPlacement.BeforeMatch);
        game.Player.WatchAdvert();
        var cover = PreMatchOverlay.Instance!.Cover.Object;
        Assert.True(cover.Active);

        // No match is started, so the cover has to go by itself within these three seconds.
        game.Wait(3);
        Assert.False(cover.Active);
    }

    [Fact]
    public void The_offer_plays_one_video_for_two_clicks_and_stays_until_one_is_watched()
    {
        var gems = Purse.Gems.Amount;
        PopupManager.Instance!.ShowWatchAdPopup(RewardedAdType.ShopClose, EventCurrencies.Gem, 5);
        var watch = PopupManager.Instance.CurrentPopup!.Get<IncentivisedAdPopup>()!.WatchAdButton;
        watch.Click();
        watch.Click();
        game.Player.CloseAdvert();
        // Two clicks make one saved watch. It counts although the video was closed early, but no
        // gems are paid and the offer stays open for another try.
        Assert.Equal((1, gems), (SaveDataManager.Instance.RewardedAdWatches.Single().AmountWatched, Purse.Gems.Amount));

        game.Player.Tap("Watch");
        game.Player.WatchAdvert();
        game.Wait(3);
        Assert.Equal((false, gems + 5), (PopupManager.Instance.HasPopupTypeActive(PopupTypes.WatchAd), Purse.Gems.Amount));
    }

    private bool MayWatchAt(string time)
    {
        // Sets the clock and leaves it there, so whatever a test does next happens at this time.
        game.Clock.SetUtc(new DateTime(2026, 12, 26, 0, 0, 0, DateTimeKind.Utc) + TimeSpan.Parse(time));
        return Ads.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.Leaderboard);
    }

    /// <summary>
    /// Adds one answer for each call: false when no interstitial is shown, true once a shown one
    /// has been closed.
    /// </summary>
    private void Try(params InterstitialPlacement[] placements) => Ads.TryPlayInterstitial(
        new() { InterstitialGameType = InterstitialGameType.Classic, InterstitialPlacements = [.. placements] }, answers.Add);
}
