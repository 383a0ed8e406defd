/*
 * Takes the service away for a short while and checks that the game recovers by itself. The
 * rewards page and the rewarded video are first seen to fail and then, after the service starts
 * again, seen to return without a restart of the game.
 */
using Global;
using Journeys;

namespace Game.Tests.Start;

public sealed class ConnectionTests : IDisposable
{
    private readonly QuickTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void What_a_break_of_seconds_took_away_comes_back_with_the_line()
    {
        var robin = table.Join(prepared: new() { Level = 12 });
        robin.Until("a video", () => AdManager.Instance.RewardedAdAvailable);

        table.StopService();
        robin.Until("the game notices", () => !ConnectionManager.HasConnection);
        robin.Tap("areaRewardsTab");
        robin.Until("the rewards are offline", () => robin.Sees("Offline") != null);
        // The video at hand is used up by a failed showing, so one that is available later must
        // have been loaded anew.
        AdNetwork.Current.Videos.FailsToShow = true;
        AdManager.Instance.PlayRewardedVideo("Gems", "Gem", 1, RewardedAdType.ShopVideo, _ => { });
        robin.Until("the video is gone", () => !AdManager.Instance.RewardedAdAvailable);
        // HasConnection is already false here while Connected still holds: so short a break does
        // not yet count as a loss.
        Assert.True(ConnectionManager.getInstance().Connected);

        table.StartService();
        robin.UntilConnected();
        robin.Until("the rewards", () => robin.Sees("Offline") == null);
        robin.Until("a video again", () => AdManager.Instance.RewardedAdAvailable);
    }
}
