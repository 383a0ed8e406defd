/*
 * Lays out equal cells from the upper left, filling each row before the next. Measure and Arrange
 * both take the column count from Across, so the measured size fits the later placing.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children in cells of one size, row by row.</summary>
public sealed class Grid : Layout
{
    private Vector2 cell = new(100);
    private int columns;
    /// <summary>
    /// NaN stands for unset, and the rows then follow Spacing.
    /// </summary>
    private float rowSpacing = float.NaN;
    private bool centresLastRow;

    public Vector2 Cell { get => cell; set => Set(ref cell, value); }

    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value); }

    /// <summary>Between rows, when it differs from the spacing between columns.</summary>
    public float RowSpacing { get => float.IsNaN(rowSpacing) ? Spacing : rowSpacing; set => Set(ref rowSpacing, value); }

    /// <summary>Puts a last row that isn't full into the middle.</summary>
    public bool CentresLastRow { get => centresLastRow; set => Set(ref centresLastRow, value); }

    protected override Vector2 Measure(IReadOnlyList<SceneObject> parts, float room)
    {
        // Endless room gives int.MaxValue columns, which the number of parts caps. No parts give
        // 0, which must not reach the division below.
        var across = Math.Min(Across(room), parts.Count);
        var rows = across == 0 ? 0 : (parts.Count + across - 1) / across;
        return new Vector2(Length(across, cell.X, Spacing), Length(rows, cell.Y, RowSpacing));
    }

    protected override void Arrange(IReadOnlyList<SceneObject> parts, Vector2 room)
    {
        var across = Across(room.X);
        for (var i = 0; i < parts.Count; i++)
        {
            var (row, column) = (i / across, i % across);
            // With 7 parts in 3 columns the last row lacks 9 - 7 = 2, so its one part moves right
            // by one cell and spacing. Earlier rows come out negative and stay at 0.
            var missing = centresLastRow ? Math.Max(0, (row + 1) * across - parts.Count) : 0;
            var x = (column + missing / 2f) * (cell.X + Spacing);
            Put(parts[i], x, row * (cell.Y + RowSpacing), cell);
        }
    }

    private static float Length(int count, float size, float space) => count == 0 ? 0 : count * (size + space) - space;

    /// <summary>
    /// The last cell needs no spacing after it, so the room gets one more: 320 with cells of 100
    /// and spacing 10 gives 330 / 110 = 3. The 0.01 keeps rounding from losing a column.
    /// </summary>
    private int Across(float room) =>
        columns > 0 ? columns : float.IsInfinity(room) ? int.MaxValue : Math.Max(1, (int)((room + Spacing + 0.01f) / (cell.X + Spacing)));
}
