namespace BoardEngine;

/// <summary>A column and a row, or as many of each. Row 0 is shown at the top.</summary>
public readonly record struct GridPosition(int X, int Y);

/// <summary>A cell in one of a board's layers.</summary>
public readonly record struct BoardCell(int X, int Y, int Layer = 0)
{
    public GridPosition Position => new(X, Y);
}
