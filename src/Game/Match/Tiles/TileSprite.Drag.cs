namespace MatchMain;

/// <summary>Follows the pointer that holds it.</summary>
public sealed partial class TileSprite
{
    private const float Rising = 0.12f;

    /// <summary>A hand that went no further only slipped while it clicked.</summary>
    private const float Slip = 36;

    // From the pointer to the tile's middle, for a tile of full size.
    private Vector2 grip;
    private Vector2 pointer;
    private Vector2 pressPlace;
    private TileData.Location pressedIn;
    private bool hasOnlySlipped;

    /// <summary>The hand was quicker than the tile before it: this one follows as soon as that has landed.</summary>
    private bool isAwaited;

    public bool IsDragging { get; private set; }

    /// <summary>Lets go of the tile wherever it is, as when the round ends under the player's hand.</summary>
    public void EndDrag()
    {
        IsDragging = false;
        Rest();
    }

    void ITakesDrag.DragBegun(Pointer start)
    {
        pointer = pressPlace = start.Place;
        pressedIn = tileData.location;
        hasOnlySlipped = !tileData.IsWildcard;
        isAwaited = Match.lockState == MatchModel.LockState.tileTapsOnly;
        Lift();
    }

    void ITakesDrag.Dragged(Pointer moved)
    {
        hasOnlySlipped &= Vector2.Distance(moved.Place, pressPlace) < Slip;
        if (isAwaited)
        {
            Lift();
        }

        if (IsDragging)
        {
            pointer = moved.Place;
            Follow();
            Canvas.TileDrag(this);
        }
    }

    void ITakesDrag.DragEnded(Pointer end)
    {
        isAwaited = false;
        if (!IsDragging)
        {
            return;
        }

        EndDrag();
        if (hasOnlySlipped && tileData.location == pressedIn)
        {
            Canvas.TileSlipped();
            Tap();
        }
        else
        {
            Canvas.TileEndDrag(this);
        }
    }

    private void Lift()
    {
        if (Match.lockState != MatchModel.LockState.unlocked
            || tileData.location is not (TileData.Location.tray or TileData.Location.rack))
        {
            return;
        }

        isAwaited = false;
        IsDragging = true;
        grip = (Box.Position - pointer) / Box.Scale.X;
        if (tileData.IsWildcard)
        {
            // Its letter may change with its place.
            ShowArrows(false);
            Face.Style = TileStyle.Wildcard;
            Face.Letter = "";
            Face.Points = 0;
        }

        BringToFront();
        Rise();
        Canvas.TileBeginDrag(this);
    }

    private void Rise()
    {
        Face.Hold = TileHold.Held;
        move?.Stop();
        var (scale, angle) = (Box.Scale.X, Box.Angle);
        move = Object.Count(0, 1, Rising, part =>
        {
            Box.Scale = new(scale + (1 - scale) * part);
            Box.Angle = angle * (1 - part);
            Follow();
        }).With(Ease.OutQuad);
    }

    /// <summary>The tile stays on the lower half of the screen; over the card it only goes sideways.</summary>
    private void Follow() => Box.Position = pointer with { Y = Math.Min(pointer.Y, 0) } + grip * Box.Scale.X;
}
