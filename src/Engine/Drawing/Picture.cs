using SkiaSharp;

namespace Engine;

/// <summary>A picture, as large as fits into its rectangle without being bent.</summary>
public sealed class Picture : Drawable
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private PictureFile? file;
    private string name = "";
    private SKColor? tint;

    /// <summary>The shipped file below "pictures", as in "signs/gear-six-fill".</summary>
    public string Name
    {
        get => name;
        set
        {
            Set(ref name, value);
            File = value == "" ? null : PictureFile.Of(value);
        }
    }

    /// <summary>What is shown; set it for pictures made at run time.</summary>
    public PictureFile? File { get => file; set => Set(ref file, value); }

    /// <summary>Paints the picture's shape in one colour.</summary>
    public SKColor? Tint { get => tint; set => Set(ref tint, value); }

    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (file == null)
        {
            return;
        }

        var colour = tint ?? SKColors.White;
        paint.Color = colour.WithAlpha((byte)(colour.Alpha * Math.Clamp(opacity, 0, 1)));
        file.Draw(canvas, rect.AspectFit(file.Size), paint, tint != null);
    }
}
