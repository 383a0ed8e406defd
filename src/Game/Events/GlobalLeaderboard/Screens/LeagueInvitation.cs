namespace Game.Events;

/// <summary>The league while nobody, or the player alone, is in it: what there is to win, and the way in.</summary>
public sealed class LeagueInvitation : SceneComponent
{
    private const int MostBands = 3;

    private bool isShown;

    /// <summary>First, second, third.</summary>
    public required IReadOnlyList<LeaderboardPodiumItem> Podium { get; init; }

    public required SceneObject PodiumIsWaiting { get; init; }

    public required SceneObject FirstHere { get; init; }

    public required SceneObject Bands { get; init; }

    /// <param name="alone">The player's standing, where there is no other.</param>
    public void Show(List<LeaderboardBucket> prizes, Standings? alone = null)
    {
        (PodiumIsWaiting.Active, Bands.Active, FirstHere.Active) = (alone == null, alone == null, alone != null);
        RaisePodium(prizes);
        if (alone?.At(1) is { } me)
        {
            Podium[0].ShowScore(1, me.Score, isMine: true, me.DisplayUser);
        }
    }

    private void RaisePodium(List<LeaderboardBucket> prizes)
    {
        if (isShown)
        {
            return;
        }

        isShown = true;
        foreach (var (index, step) in Podium.Index())
        {
            step.Configure(index, EventUtil.GetLeaderboardRewardForPosition(index + 1, prizes));
            step.Rise(delay: 0.12f * (Podium.Count - 1 - index));
        }

        Bands.Add(prizes
            .Where(band => band.PayoutBestPosition > Podium.Count)
            .Take(MostBands)
            .Select(band => LeaderboardRewardPanel.Make(band, isAlone: true)));
    }
}
