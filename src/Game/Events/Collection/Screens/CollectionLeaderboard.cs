/*
 * Fills a scrolling list with the places that the content's buckets pay for, and brings the
 * player's own row into view. Make builds the list and its spinner; Initialise then starts
 * PopulateLeaderboard, which adds rows in batches behind the spinner, shows the list, scrolls, and
 * raises OnLeaderboardPopulated. The rows' own stats events are passed on through this class.
 */
using Game.Events;

/// <summary>The ranking of a collection: a row for every place that has a prize, held or not.</summary>
public sealed class CollectionLeaderboard : SceneComponent
{
    public const float Width = 592;

    private const int BatchingCount = 4;
    private const float ScrollToMyItemDuration = 1;

    public event Action? OnLeaderboardPlayerStatsOpened;

    public event Action? OnLeaderboardPlayerStatsClosed;

    public event Action? OnLeaderboardPopulated;

    public required ScrollList List { get; init; }

    public required SceneObject LoadingSpinner { get; init; }

    public MedalLeaderboardItem? MyLeaderboardItem { get; private set; }

    public static CollectionLeaderboard Make(float height)
    {
        var ranking = new CollectionLeaderboard
        {
            List = new ScrollList(new Column { Spacing = RankingRowParts.Gap, Padding = new Edges(0, 0, 0, 24) }),
            LoadingSpinner = RankingArt.Loading(Box.Sized(72, 72)),
        };
        _ = new SceneObject("Ranking", Box.Sized(Width, height))
        {
            new SceneObject("List") { ranking.List },
            House.SoftEnd(Width),
            ranking.LoadingSpinner,
            ranking,
        };
        return ranking;
    }

    /// <param name="isOver">Nobody can join any more.</param>
    public void Initialise(CollectionEventContent content, Standings standings, bool isOver)
    {
        // A run still under way would go on adding its rows among the new ones, so it is stopped
        // first.
        StopAll();
        Run(PopulateLeaderboard(content, standings, isOver));
    }

    /// <summary>Brings a row to the middle, from the top.</summary>
    public void ScrollToLeaderboardItem(SceneObject row, float duration)
    {
        List.View.Scrolled = Vector2.Zero;
        List.View.GlideTo(LeaderboardEventSlide.GetSnapToPositionToBringChildIntoView(List.View, row), duration);
    }

    private IEnumerable<Wait?> PopulateLeaderboard(CollectionEventContent content, Standings standings, bool isOver)
    {
        (LoadingSpinner.Active, List.Object.Active, MyLeaderboardItem) = (true, false, null);
        List.Content.DestroyChildren();
        // Once the event is over nobody can join, so a lone player then sees all the places and
        // not the invitation.
        var isAlone = standings.IsMineAlone && !isOver;
        foreach (var bucket in content.LeaderboardBuckets.Where(bucket => !isAlone || bucket.PayoutBestPosition == 1))
        {
            // Buckets for places 1, 2 to 3 and 4 to 10 make ten rows; a lone player gets just the
            // row for place 1.
            for (var place = bucket.PayoutBestPosition; place <= (isAlone ? 1 : bucket.PayoutWorstPosition); place++)
            {
                var row = RankingRowParts.Make(Width, Colours.SurfaceQuiet, CollectionArt.Of(content).Collectable);
                List.Content.Add(row.Object);
                standings.Fill(row, place, [bucket], showEmptyMedals: place == standings.MyPlace);
                row.OnPlayerStatsOpened += () => OnLeaderboardPlayerStatsOpened?.Invoke();
                row.OnPlayerStatsClosed += () => OnLeaderboardPlayerStatsClosed?.Invoke();
                // Read after Fill has given the row its place; other rows leave the earlier find
                // as it is.
                MyLeaderboardItem = row.IsMine ? row : MyLeaderboardItem;
                // Pauses after rows 4, 8, 12 and so on, which spreads the building of a long list.
                if (List.Content.Children.Count % BatchingCount == 0)
                {
                    yield return null;
                }
            }
        }

        if (isAlone)
        {
            List.Content.Add(RankingArt.FirstHere(Box.Sized(Width, 236), Colours.SurfaceQuiet));
        }

        (LoadingSpinner.Active, List.Object.Active) = (false, true);
        // The list has only just become active, so the routine pauses once before the scroll needs
        // the row's position.
        yield return null;
        if (MyLeaderboardItem != null)
        {
            ScrollToLeaderboardItem(MyLeaderboardItem.Object, ScrollToMyItemDuration);
        }

        // Raised even if no row is the player's, and without waiting for the scroll to finish.
        OnLeaderboardPopulated?.Invoke();
    }
}
