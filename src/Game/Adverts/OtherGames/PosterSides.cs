namespace Game.Adverts;

/// <summary>Beside a poster, a wide window shows the colours of its edges: mirrored, its words would be read backwards.</summary>
internal sealed class PosterSides(Picture poster) : Drawable
{
    private const int Columns = 6;

    private readonly SKPaint paint = new();
    private (PictureFile Poster, PictureFile Haze)? known;

    protected override bool IsGround => true;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (poster.File is not { } file || rect.Width <= Stage.Width)
        {
            return;
        }

        if (known?.Poster != file)
        {
            known = (file, file.Cut(Columns, Columns * 2));
        }

        var (side, haze) = ((rect.Width - Stage.Width) / 2, known!.Value.Haze);
        Smear(SKRect.Create(rect.Left, rect.Top, side * Columns, rect.Height), rect.Left);
        Smear(SKRect.Create(rect.Right - side * Columns, rect.Top, side * Columns, rect.Height), rect.Right - side);

        void Smear(SKRect whole, float left)
        {
            canvas.Save();
            canvas.ClipRect(SKRect.Create(left, rect.Top, side, rect.Height));
            haze.Draw(canvas, whole, paint.In(SKColors.White, opacity));
            canvas.Restore();
        }
    }
}
