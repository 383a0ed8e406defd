namespace Game.Events;

/// <summary>The league before the player's first match of the month: what there is to win, and the way in.</summary>
public sealed class LeagueInvitation : SceneComponent
{
    private const int MostBands = 3;

    private bool isShown;

    /// <summary>First, second, third.</summary>
    public required IReadOnlyList<LeaderboardPodiumItem> Podium { get; init; }

    public required SceneObject Bands { get; init; }

    public void Show(List<LeaderboardBucket> prizes)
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
