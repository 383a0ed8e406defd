namespace Default;

/// <summary>The home tab: banners, the cards of matches, and the way into a new one.</summary>
public sealed class HomeView : View
{
    private const float MinCellWidth = 190;
    private const int MinColumns = 3;
    private const float FadeSeconds = 0.25f;

    private int? cardsBefore;

    /// <summary>Whoever has a card for the home screen puts it into this list's content.</summary>
    public required ScrollList MatchCards { get; init; }

    /// <summary>Stands in the cards' place while there are none.</summary>
    public required SceneObject NoCards { get; init; }

    /// <summary>Fills the room below a single row of cards.</summary>
    public required SceneObject Island { get; init; }

    public ExperienceBar? ExperienceBar => MainCanvasScript.Instance?.Header.ExperienceBar;

    /// <summary>As many whole columns as fit, and at least three, even if they reach into the margins.</summary>
    public void SetupMatchCardColumns()
    {
        var grid = (Grid)MatchCards.Layout;
        var missing = MinCellWidth * MinColumns - Room();
        if (missing > 0)
        {
            var less = MathF.Floor(missing / 2) + 1;
            grid.Padding = grid.Padding with { Left = grid.Padding.Left - less, Right = grid.Padding.Right - less };
        }

        grid.Cell = grid.Cell with { X = MathF.Floor(Room() / MathF.Floor(Room() / MinCellWidth)) - grid.Spacing };

        // Each column counts with its gap, which the last one doesn't need.
        float Room() => MatchCards.Box.Width - grid.Padding.Width + grid.Spacing;
    }

    protected override void Start()
    {
        SetupMatchCardColumns();
        AnalyticsInterface.Instance.OnTabOpened("Home");
        Log.Info($"[{GetType().Name}]: Initialised");
    }

    protected override void LateFrame()
    {
        var cards = 0;
        for (var i = 0; i < MatchCards.Content.Children.Count && cards <= MinColumns; i++)
        {
            cards += MatchCards.Content.Children[i].Active ? 1 : 0;
        }

        ShowUpTo(0, NoCards, cards);
        ShowUpTo(MinColumns, Island, cards);
        cardsBefore = cards;
    }

    private void ShowUpTo(int most, SceneObject filler, int cards)
    {
        var isWanted = cards <= most;
        if (cardsBefore == null || isWanted != (cardsBefore <= most))
        {
            Stage.Tweens.StopAll(filler);
            filler.Active = cardsBefore != null || isWanted;
            filler.FadeTo(isWanted ? 1 : 0, FadeSeconds).Then(() => filler.Active = isWanted);
        }
    }
}
