/*
 * Moves one tile on the screen and turns presses on it into calls to the controller. A press that
 * travels at least Slip becomes a drag: it locks the puzzle, follows the pointer and lets
 * GTWTileCanvasScript.TileDrag move the tile in the model, until DragComplete is called on
 * release. A shorter one counts as a tap. The lock taken for a drag isn't released in this class.
 */
using MatchMain;
using static GuessTheWord.GTWModel;

namespace GuessTheWord;

/// <summary>A tile of the puzzle. It is tapped or dragged.</summary>
public sealed class GTWTileSprite : SceneComponent, ITakesClick, ITakesDrag, ITakesHover, ITapTile
{
    private const float UnitsASecond = 1500;
    private const float ShortestWay = 0.2f;

    /// <summary>A hand that went no further only slipped while it clicked.</summary>
    private const float Slip = 36;

    /// <summary>
    /// Where the tile lies or is flying to. It is null during a drag, so that the next FlyTo sets
    /// off whatever the place.
    /// </summary>
    private TilePlace? goal;
    private Tween? move;
    private Vector2 pressPlace;
    /// <summary>
    /// From the pointer to the tile's position at the press; without it the tile would jump to the
    /// pointer when the drag begins.
    /// </summary>
    private Vector2 grip;

    public required TileData Tile { get; init; }

    public required LetterTile Face { get; init; }

    public required ClipPlayer Clips { get; init; }

    public bool IsDragging { get; private set; }

    TileData ITapTile.Data => Tile;

    private static GTWModel Puzzle => GTWModel.getInstance();

    private static GTWController Screen => GTWController.getInstance()!;

    public void Deal(TilePlace place)
    {
        // Remembered here too, so that an Arrange that asks for the same place leaves the tile
        // alone.
        goal = place;
        (Box.Position, Box.Scale, Box.Angle) = (place.Position, new(place.Scale), place.Angle);
        Clips.Play("TileDealt_Fast");
    }

    /// <summary>Says how many seconds it takes; none when the tile is there or on its way already.</summary>
    public float FlyTo(TilePlace place)
    {
        if (goal == place)
        {
            return 0;
        }

        goal = place;
        // Starts from where the tile is now, so that a tile sent elsewhere in mid-flight turns
        // without a jump.
        var from = TilePlace.Of(Object);
        var seconds = Math.Max(ShortestWay, LayoutUtil.GetDuration(from.Position, place.Position, UnitsASecond));

        // On its way it must not take the click that is meant for a tile below it.
        Face.TakesHits = false;
        // Two moves at once would both write to the box.
        move?.Stop();
        move = Object.Count(0, 1, seconds, part =>
        {
            Box.Position = Vector2.Lerp(from.Position, place.Position, part);
            Box.Scale = new(float.Lerp(from.Scale, place.Scale, part));
            Box.Angle = float.Lerp(from.Angle, place.Angle, part);
        }).With(Ease.OutQuart).Then(() => Face.TakesHits = true);
        return seconds;
    }

    public void Hop(float delay) => After(delay, () => Clips.Play("Hop"));

    public void Tap()
    {
        if (Puzzle.lockState == LockState.locked)
        {
            return;
        }

        BringToFront();
        // The model decides, not the place on the screen, so a tile still on its way to the rack
        // already counts as a rack tile.
        if (Tile.location == TileData.Location.rack)
        {
            Screen.RackTileClick(Tile);
        }
        else
        {
            Screen.TrayTileClick(Tile);
        }
    }

    /// <summary>
    /// The pointer can enter or leave during a drag, and the tile must go on looking held.
    /// </summary>
    void ITakesHover.Entered() => Face.Hold = IsDragging ? TileHold.Held : TileHold.Hovered;

    void ITakesHover.Left() => Face.Hold = IsDragging ? TileHold.Held : TileHold.Rests;

    void ITakesClick.Clicked(Pointer pointer) => Tap();

    void ITakesDrag.DragBegun(Pointer pointer) => (pressPlace, grip) = (pointer.Place, Box.Position - pointer.Place);

    void ITakesDrag.Dragged(Pointer pointer)
    {
        // A press at (0, 0) that reaches (20, 30) has gone about 36.06 and becomes a drag; (20,
        // 20) is about 28.3 and remains a tap.
        if (!IsDragging && Puzzle.lockState == LockState.unlocked && Vector2.Distance(pointer.Place, pressPlace) >= Slip)
        {
            (IsDragging, goal, Puzzle.lockState, Face.Hold) = (true, null, LockState.locked, TileHold.Held);
            // A flight still under way would pull the tile off the pointer.
            move?.Stop();
            BringToFront();
        }

        if (IsDragging)
        {
            // It stays on the lower half of the screen.
            Box.Position = pointer.Place with { Y = Math.Min(pointer.Place.Y, 0) } + grip;
            // Called on each movement, so the model and the other tiles follow before the tile is
            // let go.
            Screen.Tiles.TileDrag(this);
        }
    }

    void ITakesDrag.DragEnded(Pointer pointer)
    {
        // A press that went further than Slip while dragging wasn't allowed does nothing.
        if (IsDragging)
        {
            (IsDragging, Face.Hold) = (false, TileHold.Rests);
            Screen.DragComplete(Tile);
        }
        else if (Vector2.Distance(pointer.Place, pressPlace) < Slip)
        {
            Tap();
        }
    }

    private void BringToFront() => Object.Place = int.MaxValue;
}
