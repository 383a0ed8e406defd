using BoardEngine;

namespace RuruVeze;

/// <summary>The tiles in the rack's groove, which can shine through the dim of a popup or of the tutorial.</summary>
public sealed class RackView : BoardView
{
    // The others close the gap only when the three have begun to shrink.
    private const float Vanishing = 0.18f;
    private const float Shake = 8;

    private long vanishedIn = -1;

    public required Layer Sorting { get; init; }

    public required SceneObject FullRing { get; init; }

    public override void DestroyTile(TileView tile)
    {
        vanishedIn = Clock.Current.Frame;
        base.DestroyTile(tile);
    }

    public override void SwapTiles(BoardCell one, BoardCell other) =>
        Exchange(one, other, RuruVezeAnimationType.RackShuffle, vanishedIn == Clock.Current.Frame ? Vanishing : 0);

    public void Highlight(bool isLifted) => Sorting.Level = isLifted ? Constants.TutorialTileLayerId : Constants.MatLayerId;

    /// <summary>The ring comes and the tiles shake when the last one has landed.</summary>
    public void ShowFull(bool isFull)
    {
        Sorting.Level = isFull ? Constants.PopupLayerId + 1 : Constants.MatLayerId;
        FullRing.FadeTo(isFull ? 1 : 0, Motion.Dim);
        if (isFull)
        {
            Object.Count(0, 1, 0.5f, part => Box.Shift = new Vector2(Shake * (1 - part) * MathF.Sin(part * 8 * MathF.PI), 0));
        }
    }
}
