/*
 * Plays with the mouse on the tray and the rack of a match, and compares the order in the model
 * with the order on the canvas. The constructor starts a bot match and keeps the game's Hand,
 * which presses, moves and releases. Tiles are named by their place in the tray, so Rack and
 * LeftToRight return comparable numbers. Moves go through Settle, or another wait, before the
 * result is read, because a drag locks the board and tiles need time to slide.
 */
using System.Numerics;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match.Tiles;

public sealed class DragTests : IDisposable
{
    // The rack lies on this line, its tiles 99 apart around the middle of the canvas.
    private const float RackLine = -100;
    private const float TrayLine = -400;

    private readonly MatchTable table = new();
    private readonly Hand hand;

    public DragTests()
    {
        table.StartBotMatch();
        // The pause comes before the first press, so that tests find the tiles in place.
        table.Wait(0.5f);
        hand = table.Game.Hand;
    }

    private static TileCanvasScript Canvas => TileCanvasScript.getInstance();

    public void Dispose() => table.Dispose();

    [Fact]
    public void Taps_take_tiles_to_the_rack_and_back()
    {
        Tap(4);
        Tap(1);
        Assert.Equal([4, 1], Rack());

        Tap(4);
        Assert.Equal([1], Rack());
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void A_click_that_slips_is_still_a_click()
    {
        var tile = Canvas.TileSprites[4]!.Object;
        // The slip is about 18 units long, and the one on the rack below is 20; both must still
        // count as clicks and send the tile to the other side.
        hand.Drag(tile, Hand.MiddleOf(tile) + new Vector2(16, 9));
        table.Wait(1);
        Assert.Equal([4], Rack());

        tile = Canvas.GetTileSpriteAtRackPos(0)!.Object;
        hand.Drag(tile, Hand.MiddleOf(tile) + new Vector2(-20, 0));
        table.Wait(1);
        Assert.Empty(Rack());
        Assert.True(IsMyTurn);
    }

    /// <summary>
    /// Three tiles lie at -99, 0 and 99, and the nearest place wins. The border between the last
    /// two is 49.5, so 49 still means the middle and 50 the end. At 370, far past the last place,
    /// the tile takes the end too.
    /// </summary>
    [Theory]
    [InlineData(-40, new[] { 1, 0, 2 })]
    [InlineData(49, new[] { 1, 0, 2 })]
    [InlineData(50, new[] { 1, 2, 0 })]
    [InlineData(370, new[] { 1, 2, 0 })]
    public void A_rack_tile_takes_the_place_that_it_is_dragged_to(float x, int[] order)
    {
        Fill(3);

        hand.Drag(Tile(0), new Vector2(x, RackLine));
        Settle();

        Assert.Equal(order, Rack());
        Assert.Equal(order, LeftToRight());
    }

    [Fact]
    public void A_quick_throw_past_the_end_takes_the_last_place()
    {
        Fill(3);
        hand.Press(Hand.MiddleOf(Tile(0)));
        // One jump with a single step before the release, unlike a drag, leaves the rack hardly
        // any time to follow the tile.
        table.Game.Stage.Input.Move(new Vector2(300, RackLine));
        table.Game.Steps();
        table.Game.Stage.Input.Release(new Vector2(300, RackLine));
        Settle();

        Assert.Equal([1, 2, 0], Rack());
    }

    [Fact]
    public void The_rack_parts_for_a_tile_from_the_tray_and_closes_behind_one_that_leaves()
    {
        Fill(2);

        // Two tiles lie at either side of 0, so a tile dropped there must come between them.
        hand.Drag(Tile(5), new Vector2(0, RackLine));
        Settle();
        Assert.Equal([0, 5, 1], Rack());
        Assert.Equal([0, 5, 1], LeftToRight());

        hand.Drag(Tile(0), new Vector2(-200, TrayLine));
        Settle();
        Assert.Equal([5, 1], Rack());
        Assert.Equal([5, 1], LeftToRight());
    }

    [Fact]
    public void An_eighth_tile_goes_back_to_the_tray()
    {
        Fill(6);
        // Six letters and this wild card, whose tray place is -1, make seven tiles, which fills
        // the rack before the next one is dragged in.
        Board.tiles.Add(new TileData(-1, "*", 0, MatchModel.ClassicTileBack) { WildCardType = TileData.WildType.choice });
        Canvas.AddWildCardSprite(Board.tiles[^1]);
        Board.ChangeTileLoc(Board.tiles[^1], TileData.Location.rack);

        hand.Drag(Tile(6), new Vector2(0, RackLine));
        Settle();

        Assert.Equal([0, 1, 2, 3, 4, 5, -1], Rack());
        Assert.Equal(TileData.Location.tray, Board.tiles[6].location);
    }

    [Fact]
    public void Input_opens_again_however_a_drag_ends()
    {
        var place = Hand.MiddleOf(Tile(3));
        hand.Press(place);
        hand.MoveTo(place + new Vector2(30, 0));
        Assert.Equal(MatchModel.LockState.locked, Board.lockState);
        // Back at its starting point, the tile is let go without having changed places, and the
        // lock must open all the same.
        hand.MoveTo(place);
        hand.Release();
        Settle();

        hand.Press(place);
        hand.MoveTo(new Vector2(0, RackLine));
        // Here no release comes at all: losing the focus ends the drag, and the tile stays on the
        // rack where it was held.
        table.Game.Stage.Focus(false);
        Settle();

        Assert.Equal([3], Rack());
    }

    [Fact]
    public void A_round_that_ends_takes_the_tile_out_of_the_hand()
    {
        Fill(2);
        hand.Press(Hand.MiddleOf(Tile(3)));
        hand.MoveTo(new Vector2(0, RackLine));

        // The round ends while the tile is still held. The later move and release must not bring
        // it into round 2, whose rack has to be empty.
        MatchScreen.getInstance().SkipThisRound();
        table.Wait(0.5f);
        hand.MoveTo(new Vector2(50, RackLine));
        hand.Release();
        table.UntilMyTurn();

        Assert.Equal(2, Board.currentRound);
        Assert.Empty(Board.GetRackTiles());
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void Over_the_card_a_held_tile_only_goes_sideways()
    {
        var tile = Tile(0);
        hand.Press(Hand.MiddleOf(tile));
        // The hand goes far up to 500, but the tile follows only to x 0 and stays within 5 of the
        // height 0.
        hand.MoveTo(new Vector2(0, 500));
        table.Wait(0.2f);

        Assert.Equal(0, tile.Box.X, 1f);
        Assert.InRange(tile.Box.Y, -5, 5);
    }

    private static Engine.SceneObject Tile(int trayPos) => Canvas.TileSprites[trayPos]!.Object;

    /// <summary>The rack as the model has it, by the tiles' places in the tray.</summary>
    private static IEnumerable<int> Rack() => Board.GetRackTiles().Select(tile => tile.trayPos);

    /// <summary>The rack as it is seen.</summary>
    private static IEnumerable<int> LeftToRight() => Canvas.TileSprites
        .OfType<TileSprite>()
        .Where(sprite => sprite.tileData.location == TileData.Location.rack)
        .OrderBy(sprite => sprite.Box.X)
        .Select(sprite => sprite.tileData.trayPos);

    private void Tap(int trayPos)
    {
        hand.Tap(Tile(trayPos));
        Settle();
    }

    /// <summary>
    /// Tapping in tray order makes the rack read 0, 1, 2 and so on, which the expected orders in
    /// the tests build on.
    /// </summary>
    private void Fill(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Tap(i);
        }
    }

    private void Settle()
    {
        // The lock opens before the tiles have finished sliding, so a further pause is needed
        // before LeftToRight can trust their positions.
        table.Until(() => Board.lockState == MatchModel.LockState.unlocked, 2);
        table.Wait(0.3f);
    }
}
