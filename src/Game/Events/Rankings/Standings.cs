using Backend;
using Game.Social;

/// <summary>The players of a ranking, the best first.</summary>
/// <param name="MyPlace">From 1 on; it may lie beyond the list, and is -1 for a player who isn't in the ranking.</param>
public sealed record Standings(IReadOnlyList<LeaderboardPlayer> Players, int MyPlace, int MyScore)
{
    public IReadOnlyList<LeaderboardPlayer> Players { get; } = ToldApart(Players);

    /// <summary>Of equal scores the one that joined first is ahead.</summary>
    public static Standings Of(QvHappeningsRoom room) => new(
        EventUtil.GetLeaderboardPlayersFromLeaderboard(room.GetAllParticipants().OrderByDescending(one => one.State.Score)),
        HappeningRoomMethods.GetMyPosition(room),
        HappeningRoomMethods.GetMyScore(room));

    public bool IsMineAlone => (Players.Count, MyPlace) == (1, 1);

    /// <summary>Null for a place that nobody holds.</summary>
    public LeaderboardPlayer? At(int place) => place == MyPlace
        ? new LeaderboardPlayer(LocalProfileManager.Instance.GetLocalDisplayUser(), MyScore)
        : Players.ElementAtOrDefault(place - 1);

    /// <summary>Shows a place in a row, with the first of its rewards.</summary>
    public void Fill(MedalLeaderboardItem row, int place, IEnumerable<LeaderboardBucket> buckets, bool showEmptyMedals = false)
    {
        var player = At(place);
        var reward = EventUtil.GetLeaderboardRewardForPosition(place, buckets).FirstOrDefault();
        row.Initialise(
            place, int.CreateSaturating(player?.Score ?? 0), place == MyPlace,
            player != null, player?.DisplayUser, reward, showEmptyMedals);
    }

    private static IReadOnlyList<LeaderboardPlayer> ToldApart(IReadOnlyList<LeaderboardPlayer> players)
    {
        Namesakes.TellApart(players.Select(player => player.DisplayUser));
        return players;
    }
}
