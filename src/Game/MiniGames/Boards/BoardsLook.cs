/*
 * Builds the object trees that Templates.Make hands out under the names in the attributes.
 * BoardBuilder takes the controller from a board's root but searches the tree for its BoardView,
 * so the view may sit in a child, as in the rack. Nothing here knows a level: models and tiles
 * come later, when BoardBuilder initialises the view and then the controller.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>The five boards, and the tiles on them.</summary>
internal static class BoardsLook
{
    private const float RackFace = 90;
    private const float RackStep = 97;
    /// <summary>
    /// The shelf isn't scaled, so faces of 84 stand 8 apart.
    /// </summary>
    private const float ShelfStep = 92;
    private static readonly SKColor Groove = SKColor.Parse("#3F8CCD");

    [Template(BoardBuilder.REGULAR_BOARD_PATH)]
    public static SceneObject Regular() => new("RegularBoard", Box.Sized(0, 0)) { new BoardView(), new RegularBoardController() };

    [Template(BoardBuilder.STACKED_BOARD_PATH)]
    public static SceneObject Stacked() => new("StackBoard", Box.Sized(0, 0)) { new BoardView(), new StackedBoardController() };

    [Template(BoardBuilder.RACK_BOARD_PATH)]
    public static SceneObject Rack()
    {
        var layer = new Layer { Level = Constants.MatLayerId };
        // The ring reaches 6 beyond the rack on all sides, which is its border's width, so the
        // border runs around the rack and not over its places. The radius grows by the same 6 to
        // keep the corners parallel.
        var ring = new SceneObject("FullRing", Box.Inset(-6, -6, -6, -6))
        {
            new Panel
            {
                Fill = SKColors.Transparent,
                Border = Colours.FireOrange,
                BorderWidth = 6,
                Radius = Radii.Rack + 6,
                TakesHits = false,
            },
        };
        ring.Opacity = 0;
        // The tiles' object is scaled by 90 / 84, so the step is divided by that: 97 * 84 / 90 is
        // about 90.5 inside, and 97 again in the rack, in line with the places below.
        var view = new RackView { CellSize = RackStep * Constants.Face / RackFace, Sorting = layer, FullRing = ring };
        // Seven places fill the width evenly: the last begins at 16 + 6 * 97 = 598 and ends at
        // 686, which leaves 16 of 702 on the right too.
        return new SceneObject("RackBoard", Box.At(24, 1032, 702, 124))
        {
            layer,
            new Panel { Fill = Groove, Radius = Radii.Rack, Shadow = Shadows.Groove },
            ring,
            Enumerable.Range(0, Level.RackSize).Select(column => new SceneObject("Place", Box.At(16 + column * RackStep, 17, 88, 90))
            {
                new Panel { Fill = SKColors.White.WithAlpha(36), Radius = 19 },
            }),
            Scaled(new SceneObject("Tiles", Box.Sized(0, 0, 0, 5)) { view }, RackFace / Constants.Face),
            new RackController { Rack = view },
        };
    }

    [Template(BoardBuilder.RACK_OVERFLOW_BOARD_PATH)]
    public static SceneObject Overflow() => new("RackOverflowBoard", Box.Around(new(375, 954), 0))
    {
        new Layer { Level = Constants.MatLayerId },
        new BoardView { CellSize = ShelfStep },
        new RackOverflowController(),
    };

    [Template(BoardBuilder.MATCH_BOARD_PATH)]
    public static SceneObject Match() =>
        Scaled(
            new SceneObject("MatchBoard", Box.Around(new(375, 516), 0))
            {
                // Scaled by 1.3, the step becomes 122.2 and a face 109.2, so 13 remain between
                // tiles.
                new BoardView { CellSize = 94 },
                new MatchBoardController(),
            },
            1.3f);

    /// <summary>
    /// The part after the folder must equal the tile type's Name, from which
    /// TileLibrary.GetTileTemplate builds the path.
    /// </summary>
    [Template(TileLibrary.Folder + "Regular")]
    public static SceneObject RegularTile() => Tile((collider, layer) => new RegularTileView { Collider = collider, Sorting = layer });

    [Template(TileLibrary.Folder + "Stacked")]
    public static SceneObject StackedTile() => Tile((collider, layer) => new StackedTileView { Collider = collider, Sorting = layer });

    [Template(TileLibrary.ElementTemplate)]
    public static SceneObject Element()
    {
        var tile = new MotifTile { Motif = 1 };
        var halo = new SceneObject("Halo", Box.Inset(-2, -2, -2, -8))
        {
            new Panel { Fill = Colours.Claimable, Radius = 20, Shadow = new Shadow(0, 9, Colours.Claimable), TakesHits = false },
        };
        halo.Active = false;
        // The face has an object of its own, so hover and press move it without disturbing the
        // element's place or its halo.
        return new SceneObject("Element", Box.Sized(Constants.Face, Constants.Face))
        {
            halo,
            new SceneObject("Face") { tile },
            new TileElementView { Tile = tile, Halo = halo },
        };
    }

    private static SceneObject Tile(Func<HitArea, Layer, TileView> view)
    {
        var (collider, layer) = (new HitArea(), new Layer { Enabled = false });
        // The collider is a whole cell wide, 88 against a face of 84, so neighbours on a board
        // with that step leave no dead strip between them.
        return new SceneObject("Tile", Box.Sized(Constants.Face, Constants.Face))
        {
            layer,
            new SceneObject("Collider", Box.Sized(Constants.Cell, Constants.Cell)) { collider },
            view(collider, layer),
        };
    }

    private static SceneObject Scaled(SceneObject board, float scale)
    {
        board.Box.Scale = new Vector2(scale);
        return board;
    }
}
