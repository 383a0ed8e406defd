using BoardEngine;

namespace RuruVeze;

/// <summary>Puts a level's five boards on the screen, with the layers and the stacks in the middle of the lawn.</summary>
public sealed class BoardBuilder : SceneComponent
{
    public const string REGULAR_BOARD_PATH = "Prefabs/RegularBoard";
    public const string STACKED_BOARD_PATH = "Prefabs/StackBoard";
    public const string RACK_BOARD_PATH = "Prefabs/RackBoard";
    public const string RACK_OVERFLOW_BOARD_PATH = "Prefabs/RackOverflowBoard";
    public const string MATCH_BOARD_PATH = "Prefabs/MatchBoard";

    // From the lowest row of the layers to the top of the highest stack.
    private const float StackGap = 1.9f * Constants.Cell;
    private const float ShelfRises = 0.3f;

    // The lawn on the canvas, y up.
    private const float LawnWidth = 704;
    private const float LawnTop = Stage.Height / 2 - 120;
    private const float LawnBottom = LawnTop - 792;
    private const float AboveShelf = LawnBottom + 48;

    private (Vector2 Min, Vector2 Max) heap;

    /// <summary>Holds the layers and the stacks, which move and shrink together.</summary>
    public required SceneObject Lawn { get; init; }

    /// <summary>Lies hidden in the mat until the first tiles are set aside.</summary>
    public required SceneObject Shelf { get; init; }

    public RegularBoardController RegularBoardController { get; private set; } = null!;

    public StackedBoardController StackedBoardController { get; private set; } = null!;

    public RackController RackBoardController { get; private set; } = null!;

    public RackOverflowController RackOverflowBoardController { get; private set; } = null!;

    public MatchBoardController MatchBoardController { get; private set; } = null!;

    /// <summary>Those that the player takes tiles from.</summary>
    public TakingBoardController[] TakingBoards => [RegularBoardController, StackedBoardController, RackOverflowBoardController];

    public List<TileElementView> TileElementViews => [.. Lawn.FindAll<BoardView>().SelectMany(view => view.GetTileElementViews())];

    public void Init(TileAnimationSystem animations, Level level, UndoController undo)
    {
        RegularBoardController = Create<RegularBoardController>(REGULAR_BOARD_PATH, level.RegularBoardModel, Lawn);
        StackedBoardController = Create<StackedBoardController>(STACKED_BOARD_PATH, level.StackedBoardModel, Lawn);
        RackBoardController = Create<RackController>(RACK_BOARD_PATH, level.RackBoardModel, Object);
        RackBoardController.Undo = undo;
        RackOverflowBoardController = Create<RackOverflowController>(RACK_OVERFLOW_BOARD_PATH, level.RackOverflowBoardModel, Object);
        MatchBoardController = Create<MatchBoardController>(MATCH_BOARD_PATH, level.MatchBoosterBoardModel, Object);
        EventSystem.Subscribe(EventKey.RackOverflow, RaiseShelf);
        AdjustPositions();

        T Create<T>(string template, BoardModel model, SceneObject parent) where T : BoardController
        {
            var board = Templates.Make(template, parent)!;
            var (controller, view) = (board.Get<T>()!, board.Find<BoardView>()!);
            view.Initialize(model, animations);
            controller.Initialize(model, view);
            view.RefreshBoardView();
            return controller;
        }
    }

    public void Dispose()
    {
        foreach (var board in Object.FindAll<BoardController>().ToList())
        {
            board.Dispose();
        }
    }

    /// <summary>The middles of the outermost tiles, as the lawn sees them.</summary>
    private (Vector2 Min, Vector2 Max)? GetBoundsForBoard(SceneObject board) =>
        board.FindAll<TileElementView>().Select(element => Lawn.Box.FromCanvas(element.Box.CanvasPosition)).ToList() is [_, ..] places
            ? (places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max))
            : null;

    private void AdjustPositions()
    {
        var layers = GetBoundsForBoard(RegularBoardController.Object) ?? default;
        if (GetBoundsForBoard(StackedBoardController.Object) is { } stacks)
        {
            StackedBoardController.Box.Position =
                new Vector2((layers.Min.X + layers.Max.X - stacks.Min.X - stacks.Max.X) / 2, layers.Min.Y - StackGap - stacks.Max.Y);
        }

        var all = GetBoundsForBoard(Lawn) ?? default;
        heap = (all.Min - new Vector2(Constants.Cell / 2), all.Max + new Vector2(Constants.Cell / 2));
        (Lawn.Box.Position, var scale) = Fit(LawnBottom);
        Lawn.Box.Scale = new Vector2(scale);
    }

    /// <summary>In the lawn's middle; moved up, and then shrunk, as far as it takes to stay above a line.</summary>
    private (Vector2 Place, float Scale) Fit(float bottom)
    {
        var (size, middle) = (heap.Max - heap.Min, (heap.Min + heap.Max) / 2);
        var scale = Math.Min(1, Math.Min(LawnWidth / size.X, (LawnTop - bottom) / size.Y));
        var y = Math.Max((LawnTop + LawnBottom) / 2, bottom + size.Y * scale / 2);
        return (new Vector2(0, y) - middle * scale, scale);
    }

    private void RaiseShelf(RuruVezeEvent news)
    {
        if (Shelf.Active)
        {
            return;
        }

        Shelf.Active = true;
        Shelf.Count(Shelf.Box.Height, 0, ShelfRises, down => Shelf.Box.Shift = new Vector2(0, -down)).With(Ease.OutBack);
        var (place, scale) = Fit(AboveShelf);
        Lawn.MoveTo(place, ShelfRises).With(Ease.OutQuart);
        Lawn.ScaleTo(scale, ShelfRises).With(Ease.OutQuart);
    }
}
