/*
 * Tiles shrunken samples into numbered PNG sheets, each with its name above it. Write works out
 * the cell size and how many cells fit, then hands each page of names to WriteSheet, which has
 * SamplePictures draw them one by one. Faults are gathered along the way and don't stop the rest.
 */
using Global;
using SkiaSharp;

namespace Look;

/// <summary>Draws many samples in one go, about ten labelled screens to a picture.</summary>
internal static class ContactSheets
{
    private const int SheetWidth = 1600;
    private const int CellArea = 155_000;
    private const int Gap = 4;
    private const int Caption = 24;

    /// <returns>Whether every sample came up without an error or a cut text.</returns>
    public static bool Write(string folder, ViewOptions options, IReadOnlyList<string> names)
    {
        // Keeps the proportions but gives each cell about the same area. A 750 x 1334 screen
        // becomes 295 x 525, which makes 5 columns and 800 / 525 + 1 = 2 rows, so 10 to a sheet.
        var shrink = MathF.Sqrt((float)CellArea / options.Width / options.Height);
        var cell = new Engine.Screen((int)(options.Width * shrink), (int)(options.Height * shrink));
        var columns = Math.Max(1, SheetWidth / cell.Width);
        var isWhole = true;
        foreach (var (index, page) in names.Chunk(columns * (SheetWidth / 2 / cell.Height + 1)).Index())
        {
            var path = Path.Combine(folder, $"{index + 1:00}.png");
            isWhole &= WriteSheet(path, page, columns, cell, options.Language);
            Console.WriteLine($"{path}: {page[0]} to {page[^1]}");
        }

        return isWhole;
    }

    private static bool WriteSheet(string path, string[] names, int columns, Engine.Screen cell, LocaleUtil.LOCALE language)
    {
        var (width, height) = (cell.Width + Gap, Caption + cell.Height);
        // The last column needs no gap, and the rows are rounded up: 7 names in 5 columns take (7
        // + 4) / 5 = 2 rows.
        using var sheet = SKSurface.Create(new SKImageInfo(columns * width - Gap, (names.Length + columns - 1) / columns * height));
        using var face = SKTypeface.FromFile(Path.Combine(Base.Content.Folder, "fonts", "NotoSans-Bold.ttf"));
        using var font = new SKFont(face, 15);
        using var ink = new SKPaint { IsAntialias = true };
        sheet.Canvas.Clear(SKColors.White);
        var isWhole = true;
        foreach (var (index, name) in names.Index())
        {
            var (x, y) = (index % columns * width, index / columns * height);
            // The image is painted inside the callback because Draw disposes of it before
            // returning. A sample that fails before that leaves its cell white under a red name.
            var isFine = SamplePictures.Draw(name, language, cell, image => sheet.Canvas.DrawImage(image, x, y + Caption, SKSamplingOptions.Default));
            isWhole &= isFine;
            ink.Color = isFine ? SKColors.Black : SKColors.Red;
            sheet.Canvas.DrawText(name, x + Gap, y + Caption - 6, SKTextAlign.Left, font, ink);
        }

        using var whole = sheet.Snapshot();
        SamplePictures.Save(whole, path);
        return isWhole;
    }
}
