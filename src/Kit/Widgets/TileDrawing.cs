using System.Collections.Concurrent;
using System.Text;

namespace Game.Widgets;

/// <summary>What a tile shows, and the drawing of it in a square of 100. Each is drawn once for every size.</summary>
internal sealed record TileDrawing(TileStyle Style, string Letter, string Points)
{
    public const float Unit = 100;

    // A match shows some thirty tiles at a time.
    private const int MostKept = 300;

    private static readonly ConcurrentDictionary<TileDrawing, PictureFile> Known = new();
    private static readonly SKRect Dish = SKRect.Create(6.5f, 6.5f, 87, 87);

    // The outline and the side reach beyond the face.
    private static readonly SKRect Whole = new(-5, -5, 105, 115);

    public PictureFile Picture
    {
        get
        {
            if (Known.Count > MostKept)
            {
                Known.Clear();
            }

            return Known.GetOrAdd(this, static drawing => new PictureFile(Whole.Size, drawing.Draw));
        }
    }

    private bool HasMarkAbove => Letter.Normalize(NormalizationForm.FormD) is [_, >= '\u0300' and <= '\u030C'];

    /// <summary>Where the picture lies when the face fills its parent.</summary>
    public static Box Place() => new()
    {
        AnchorMin = new(Whole.Left / Unit, 1 - Whole.Bottom / Unit),
        AnchorMax = new(Whole.Right / Unit, 1 - Whole.Top / Unit),
    };

    private void Draw(SKCanvas canvas)
    {
        canvas.Translate(-Whole.Left, -Whole.Top);
        Fill(canvas, SKRect.Create(-1.4f, -1.4f, 102.8f, 111.9f), 21.9f, Style.Side, 0.7f, 1);
        Fill(canvas, SKRect.Create(0, 0, Unit, Unit), 20.5f, Style.Face, 0, 1);
        Fill(canvas, Dish, 15, Style.Dish, 0, 0.55f);
        DrawPattern(canvas);
        if (HasMarkAbove)
        {
            // At full size the mark would touch the rim.
            DrawLetter(canvas, 68, Points == "" ? 50 : 47.5f, 73);
        }
        else if (Points == "")
        {
            // Nothing asks the letter to step aside.
            DrawLetter(canvas, 76, 50, 72);
        }
        else if (Letter == "Q")
        {
            DrawQ(canvas);
        }
        else
        {
            DrawLetter(canvas, 76, 47.5f, 69.3f);
        }

        using var ink = new SKPaint { IsAntialias = true, Color = Style.Ink };
        DrawPoints(canvas, ink);
    }

    private static void Fill(SKCanvas canvas, SKRect rect, float radius, TileStyle.Pair colours, float from, float to)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, rect.Top + rect.Height * from), new SKPoint(0, rect.Top + rect.Height * to),
            [colours.Top, colours.Bottom], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    private void DrawPattern(SKCanvas canvas)
    {
        if (Style.Pattern == "")
        {
            return;
        }

        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        var isChosen = Style == TileStyle.Wildcard && Letter != "";
        using var dish = new SKRoundRect(Dish, 15);
        canvas.Save();
        canvas.ClipRoundRect(dish, antialias: true);
        PictureFile.Of(Style.Pattern).Draw(canvas, isChosen ? SKRect.Create(6, 6, 32, 32) : Dish, paint, tinted: false);
        canvas.Restore();
    }

    private void DrawLetter(SKCanvas canvas, float size, float centre, float baseline)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Style.Engrave };
        canvas.Write(Letter, size, centre, baseline + 1.8f, SKTextAlign.Center, paint);
        paint.Color = Style.Ink;
        canvas.Write(Letter, size, centre, baseline, SKTextAlign.Center, paint);
    }

    /// <summary>Its tail would run into the points, so a margin around them is cut out of it.</summary>
    private void DrawQ(SKCanvas canvas)
    {
        using var margin = new SKPaint
        {
            IsAntialias = true,
            BlendMode = SKBlendMode.DstOut,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 6,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.SaveLayer();
        DrawLetter(canvas, 70, 44.5f, 64.1f);
        DrawPoints(canvas, margin);
        canvas.Restore();
    }

    private void DrawPoints(SKCanvas canvas, SKPaint paint) => canvas.Write(Points, 22, 90, 90, SKTextAlign.Right, paint);
}
