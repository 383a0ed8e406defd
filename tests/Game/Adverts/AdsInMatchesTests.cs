/*
 * Plays bot matches in a whole test game with interstitials switched on, once with an advert that
 * shows and once with one that fails. Each test sets FailsToShow before the match starts, lets a
 * WordRobot play, and then either watches the advert or goes on without it. The network's Shown
 * list grows when an advert is asked for, even if it then fails.
 */
using Engine;
using Game.Analytics;
using Global;
using Journeys;

namespace Game.Tests.Adverts;

public sealed class AdsInMatchesTests : IDisposable
{
    private readonly TestGame game = new(
        prepared: new Prepared { Level = 4, Document = data => data.TotalClassicGamesPlayed = 4 },
        before: table => table.ShowsInterstitials = true);

    public AdsInMatchesTests() => game.Wait(0.2f);

    private static AdSettings Rules => AdManager.Instance.InterstitialVideoSettings;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_way_home_has_an_advert_or_asks_for_a_rating_but_never_both(bool advertFails)
    {
        var robin = game.Player;
        AdNetwork.Current.Interstitials.FailsToShow = advertFails;
        MatchController.getInstance().StartBotMatch();
        new WordRobot(robin).PlayMatch();

        // A draw is no moment for a rating.
        Journeys.Hand.Report.CompletionType = CompletionType.pointsVictory;
        robin.Tap("OutroHome");
        if (advertFails)
        {
            robin.Until("a rating is asked for", () => PopupManager.Instance!.CurrentPopup?.Get<RateGamePopup>() != null);
            // The extra second shows that the rating popup holds the player in the match scene;
            // the way home goes on only after Escape closes it.
            robin.Wait(1);
            Assert.Equal(SceneNames.Match, robin.Stage.Scenes.Active);
            robin.Press(Key.Escape);
        }
        else
        {
            robin.WatchAdvert();
        }

        robin.UntilScene(SceneNames.Home);
        // One entry is right in both cases, because a failed advert is listed too.
        Assert.Single(AdNetwork.Current.Shown);
        Assert.Equal(advertFails ? 1 : 0, Reports.Current.Named("ShownRateGame").Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_match_goes_on_after_an_advert_between_rounds(bool advertFails)
    {
        (Rules.InterstitialPlacement, Rules.InterstitalAfterRounds) = (InterstitialPlacement.AfterRound, [1]);
        AdNetwork.Current.Interstitials.FailsToShow = advertFails;
        MatchController.getInstance().StartBotMatch();
        var robot = new WordRobot(game.Player);
        robot.PlayRound();
        robot.Await("an advert is asked for", () => AdNetwork.Current.Shown.Count == 1);
        if (!advertFails)
        {
            game.Player.WatchAdvert();
        }

        // True here means that the second round could be played to its end, so neither outcome of
        // the advert leaves the match stuck.
        Assert.True(robot.PlayRound());
    }
}
