/*
 * Holds a level as one bit per tile that still lies, plus a count per motif of what the rack
 * holds. The constructor works out once which tiles cover which; FreeTiles and FreedBy then only
 * compare masks with Lying. Take and PutBack both go through Change, which keeps bits, counts and
 * InRack in step. Neither checks its tile, so callers take only free tiles and put them back in
 * reverse order.
 */
using System.Numerics;
using BoardEngine;
using RuruVeze;

namespace TileLevels;

/// <summary>One click: on a tile, or on the stack whose top it is by then.</summary>
public readonly record struct Move(int Board, BoardCell Cell, int Motif);

/// <summary>A level in the middle of play, as bits: quick to try moves on and to take them back.</summary>
public sealed class Position
{
    /// <summary>
    /// The bits of a UInt128, one for each tile.
    /// </summary>
    public const int MostTiles = 128;

    private readonly List<Move> tiles = [];
    /// <summary>
    /// For each tile, the mask of all tiles over it, not just those touching it; below is the
    /// reverse, as lists of indices.
    /// </summary>
    private readonly UInt128[] above;
    private readonly int[][] below;
    private readonly int[] held;

    /// <summary>Of a level whose rack is empty.</summary>
    public Position(Level level)
    {
        var places = new List<(Vector2 Middle, int Height)>();
        foreach (var board in new[] { level.RegularBoardModel, level.StackedBoardModel })
        {
            foreach (var tile in board.GetTiles())
            {
                var middle = new Vector2(tile.Position.X, tile.Position.Y) + board.Layers[tile.LayerId].GlobalOffset;
                foreach (var (i, element) in tile.TileElements.Index())
                {
                    tiles.Add(new Move(board.Id, tile.Cell, element.Id));
                    // Later elements of a stack count as higher, so they cover the earlier ones at
                    // the same place.
                    places.Add((middle, tile.LayerId + i));
                }
            }
        }

        ArgumentOutOfRangeException.ThrowIfGreaterThan(tiles.Count, MostTiles);
        var all = Enumerable.Range(0, tiles.Count).ToArray();
        above = [.. all.Select(low => all.Where(high => Covers(high, low)).Aggregate(UInt128.Zero, (bits, high) => bits | Bit(high)))];
        below = [.. all.Select(high => all.Where(low => Covers(high, low)).ToArray())];
        // Indexed by motif number, so Kinds is the highest motif plus one, not the number of
        // different motifs.
        held = new int[tiles.Max(tile => tile.Motif) + 1];
        Reset();

        // Neighbours a full unit apart don't cover each other, while tiles shifted by half a unit
        // do; 0.99 leaves room for rounding.
        bool Covers(int high, int low) => tiles[high].Board == tiles[low].Board && places[high].Height > places[low].Height
            && Vector2.Abs(places[high].Middle - places[low].Middle) is { X: < 0.99f, Y: < 0.99f };
    }

    public IReadOnlyList<Move> Tiles => tiles;

    /// <summary>A bit for each tile that still lies. The rack follows from it.</summary>
    public UInt128 Lying { get; private set; }

    public int InRack { get; private set; }

    public int Kinds => held.Length;

    public bool IsWon => Lying == 0 && InRack == 0;

    public bool IsLost => InRack == Level.RackSize;

    public int Held(int motif) => held[motif];

    public List<int> FreeTiles()
    {
        var free = new List<int>();
        for (var tile = 0; tile < tiles.Count; tile++)
        {
            if ((Lying & Bit(tile)) != 0 && (Lying & above[tile]) == 0)
            {
                free.Add(tile);
            }
        }

        return free;
    }

    /// <summary>The tiles that only this one covers.</summary>
    public IEnumerable<int> FreedBy(int tile) => below[tile].Where(low => (above[low] & Lying) == Bit(tile));

    public void Take(int tile) => Change(tile, 1);

    /// <summary>
    /// Two more is one less, modulo three. After a third tile cleared a trio the count is 0, and (0
    /// + 2) % 3 brings back the two that were held.
    /// </summary>
    public void PutBack(int tile) => Change(tile, Level.Trio - 1);

    public void Reset()
    {
        (Lying, InRack) = (UInt128.MaxValue >> (MostTiles - tiles.Count), 0);
        Array.Clear(held);
    }

    private static UInt128 Bit(int tile) => UInt128.One << tile;

    /// <summary>
    /// Taking a third tile moves the count from 2 to 0 and InRack down by 2, so a completed trio
    /// never fills the rack. The XOR flips the tile's bit either way, which is why the same code
    /// takes and puts back.
    /// </summary>
    private void Change(int tile, int more)
    {
        ref var count = ref held[tiles[tile].Motif];
        var now = (count + more) % Level.Trio;
        (Lying, InRack, count) = (Lying ^ Bit(tile), InRack + now - count, now);
    }
}
