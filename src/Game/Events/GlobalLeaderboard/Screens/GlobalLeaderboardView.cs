/*
 * Draws a leaderboard as a scrolling list with a small pool of rows. Initialise turns the cached
 * view into standings for Populate, or shows the invitation in place of the list. Populate sets
 * the standings and the length of the content, then calls ScrollValueChanged, which also runs on
 * later scrolls: it works out the visible places, moves rows between the used and free pools, and
 * puts the player's own row last. Places count from 1, and tops are measured downwards.
 */
using BrastelApi.Happenings;
using Game.Events;

/// <summary>
/// One leaderboard as a list. Only the places in sight have rows, which are used again and again; the player's own floats
/// over the list and stays at its edge while its place is out of sight.
/// </summary>
public sealed class GlobalLeaderboardView : SceneComponent
{
    /// <summary>So many rows fill the highest list.</summary>
    private const int PoolSize = 10;

    private const float Pitch = RankingRowParts.Height + RankingRowParts.Gap;
    private const float PaddingTop = 6;

    private readonly List<MedalLeaderboardItem> usedPoolItems = [];
    private readonly Stack<MedalLeaderboardItem> freePoolItems = [];
    private List<LeaderboardBucket> buckets = [];
    private Standings? standings;
    private int places;

    public event Action? OnLeaderboardPlayerStatsOpened;

    public event Action? OnLeaderboardPlayerStatsClosed;

    public required ScrollView Scroll { get; init; }

    public required SceneObject NoLeaderboard { get; init; }

    public required MedalLeaderboardItem PlayerItem { get; init; }

    public required Func<MedalLeaderboardItem> MakeRow { get; init; }

    /// <summary>What the player's row keeps from the lower edge.</summary>
    public required float PaddingBottom { get; init; }

    /// <summary>Where the player's row stays while its place is farther down.</summary>
    private float Lowest => Scroll.Box.Height - RankingRowParts.Height - PaddingBottom;

    /// <summary>
    /// Measured from the top of the visible area. A place beyond the list has no spot of its own,
    /// so it counts as endlessly far down and its row ends up at the lower edge.
    /// </summary>
    private float OwnTop => standings!.MyPlace > places ? float.MaxValue : TopOf(standings.MyPlace) - Scroll.Scrolled.Y;

    /// <summary>Null where the month is over and nobody can join.</summary>
    private LeagueInvitation? Invitation => NoLeaderboard.Get<LeagueInvitation>();

    public void Initialise(HappeningData happening, GlobalLeaderboardEventContent content, GlobalLeaderboardHandler.Size size)
    {
        var view = GlobalLeaderboardEventMethods.Get().GetCachedHandler(happening, size).ViewCache;
        // A list needs both a rank above 0 and at least one top entry; a missing view fails here
        // as well.
        if (view?.GetEntry() is not { Rank: > 0 } mine || view.GetTopEntries() is not [_, ..] top)
        {
            DisplayNoLeaderboard();
            Invitation?.Show(content.GetBucketsForSize(size));
            return;
        }

        var people = LocalProfileManager.Instance;
        var players = top.ConvertAll(entry => new LeaderboardPlayer(people.GetDisplayUserFromStatsLeaderboardEntry(entry), entry.Value));
        Populate(new Standings(players, (int)mine.Rank, mine.Value), content.GetBucketsForSize(size));
    }

    public void SetViewActive(bool isActive) => Object.Active = isActive;

    public void DisplayNoLeaderboard()
    {
        (NoLeaderboard.Active, Scroll.Object.Active, PlayerItem.Object.Active) = (true, false, false);
    }

    public MedalLeaderboardItem? GetUsedLeaderboardItemForPosition(int position) => usedPoolItems.Find(row => row.Position == position);

    public void ScrollValueChanged(Vector2 position)
    {
        if (standings != null)
        {
            var (first, last) = GetVisiblePlaces();
            UpdatePooledLevelItems(first, last);
            PlacePlayerItem();
        }
    }

    /// <summary>A short list goes on with the free places that have a prize.</summary>
    internal void Populate(Standings shown, List<LeaderboardBucket> prizes)
    {
        if (shown.IsMineAlone && Invitation != null)
        {
            DisplayNoLeaderboard();
            Invitation.Show(prizes, shown);
            return;
        }

        (standings, buckets) = (shown, prizes);
        (NoLeaderboard.Active, Scroll.Object.Active, PlayerItem.Object.Active) = (false, true, true);
        // With 3 players and prizes down to place 20, this is max(3, min(10, 20)) = 10 places; 25
        // players give 25. Without prizes the inner Max is 0 and the players alone count.
        places = Math.Max(
            shown.Players.Count,
            Math.Min(PoolSize, prizes.Select(bucket => bucket.PayoutWorstPosition).DefaultIfEmpty().Max()));
        // An own place beyond the list gets one more row of room: 50 places and rank 730 make 51
        // rows.
        var rowsShown = shown.MyPlace > places ? places + 1 : places;
        Scroll.Content.Box.Height = PaddingTop + rowsShown * Pitch - RankingRowParts.Gap + PaddingBottom;
        Fill(PlayerItem, shown.MyPlace);
        // An empty range sends the used rows back to the pool. Without it, rows whose places stay
        // in sight would keep the old standings, as a place that has a row isn't filled again.
        UpdatePooledLevelItems(0, -1);
        ScrollValueChanged(default);
    }

    protected override void Wake()
    {
        Scroll.Moved += ScrollValueChanged;
        Listen(PlayerItem);
    }

    private static float TopOf(int place) => PaddingTop + (place - 1) * Pitch;

    private static void PutAt(MedalLeaderboardItem row, float top) => row.Box.Offset = new(0, -top - RankingRowParts.Height / 2);

    private (int First, int Last) GetVisiblePlaces()
    {
        var top = Scroll.Scrolled.Y - PaddingTop;
        // With rows 90 high and a gap of 10, a scroll of 206 makes top 200 and first floor(210 /
        // 100) + 1 = 3; a visible height of 500 makes the last place ceil(700 / 100) = 7. Max
        // keeps first at 1 when the list is pulled past its start.
        var first = Math.Max(1, (int)MathF.Floor((top + RankingRowParts.Gap) / Pitch) + 1);

        // Below the player's row at the lower edge, others would look like the next ones.
        var height = OwnTop > Lowest ? Lowest : Scroll.Box.Height;
        return (first, Math.Min(places, (int)MathF.Ceiling((top + height) / Pitch)));
    }

    private void UpdatePooledLevelItems(int first, int last)
    {
        // Rows out of range are freed first so that the loop below can reuse them; this one runs
        // backwards because RemoveAt shifts the later rows.
        for (var i = usedPoolItems.Count - 1; i >= 0; i--)
        {
            if (usedPoolItems[i] is var row && (row.Position < first || row.Position > last))
            {
                row.Object.Active = false;
                freePoolItems.Push(row);
                usedPoolItems.RemoveAt(i);
            }
        }

        for (var place = first; place <= last; place++)
        {
            if (place != standings!.MyPlace && GetUsedLeaderboardItemForPosition(place) == null)
            {
                var row = freePoolItems.TryPop(out var free) ? free : CreatePoolItem();
                row.Object.Active = true;
                Fill(row, place);
                PutAt(row, TopOf(place));
                usedPoolItems.Add(row);
            }
        }
    }

    private void PlacePlayerItem()
    {
        // Math.Clamp throws if Lowest is less than PaddingTop, so the list must be high enough for
        // one row and its paddings.
        var top = Math.Clamp(OwnTop, PaddingTop, Lowest);
        PutAt(PlayerItem, top);
        PlayerItem.SetShadowActive(Math.Abs(top - OwnTop) > 1);
    }

    private MedalLeaderboardItem CreatePoolItem()
    {
        var row = MakeRow();
        Scroll.Content.Add(row.Object);
        // Subscribed once, when the row is made; doing it at reuse would raise the events several
        // times.
        Listen(row);
        return row;
    }

    private void Fill(MedalLeaderboardItem row, int place)
    {
        standings!.Fill(row, place, buckets);
        row.UseShorthandForPoints();
    }

    private void Listen(MedalLeaderboardItem row)
    {
        row.OnPlayerStatsOpened += () => OnLeaderboardPlayerStatsOpened?.Invoke();
        row.OnPlayerStatsClosed += () => OnLeaderboardPlayerStatsClosed?.Invoke();
    }
}
