/*
 * Adds a ranking to the collection's progress popup. FirstShown lets the base fill the scene and
 * reward bar, then shows the leaderboard if the player has a room and the invitation to join if
 * not.
 */
using Game.Events;

/// <summary>The progress of a collection with a ranking: the way into it, and then the ranking itself.</summary>
public sealed class CollectionLeaderboardProgressPopup : CollectionProgressPopup
{
    public required SceneObject NoLeaderboard { get; init; }

    public required CollectionLeaderboard Leaderboard { get; init; }

    protected override void FirstShown()
    {
        base.FirstShown();
        // Comes after the base call, because it replaces the bar value that StartScroll has just
        // set there.
        if (Collection.GetObtainedCollectables(Happening) < Content.CollectablesToJoinLeaderboard)
        {
            (RewardBar as CollectionRewardBarCompact)?.SetupForLeaderboardReward();
        }

        var room = Collection.GetHappeningRoom(Happening);
        (NoLeaderboard.Active, Leaderboard.Object.Active) = (room == null, room != null);
        if (room != null)
        {
            Scene.Lower();
            Leaderboard.Initialise(Content, Standings.Of(room), isOver: false);
            var detour = new StatsDetour(this);
            Leaderboard.OnLeaderboardPlayerStatsOpened += detour.StepAside;
            Leaderboard.OnLeaderboardPlayerStatsClosed += detour.ComeBack;
        }
    }
}
