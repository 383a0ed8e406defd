using SkiaSharp;

namespace Engine;

/// <summary>How a picture meets a rectangle of other proportions.</summary>
public enum PictureFit
{
    /// <summary>As large as fits.</summary>
    Inside,

    /// <summary>Large enough to fill it; what sticks out is cut off.</summary>
    Cover,

    /// <summary>Bent into it.</summary>
    Stretch,
}

/// <summary>How a part of a picture grows to the whole.</summary>
public enum Growth
{
    Right,
    Up,

    /// <summary>Clockwise from the top.</summary>
    Round,
}

/// <summary>A picture in its rectangle.</summary>
public sealed class Picture : Drawable
{
    private const float Ahead = 400;

    // In units from one picture of the window to the next.
    private const float Fast = 60;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private PictureFile? file;
    private string name = "";
    private PictureFit fit;
    private float radius;
    private float amount = 1;
    private Growth growth;
    private Tone tone = Tone.Plain;
    private Tone? drawnTone;
    private SKPaint? plain;
    private float lastY = float.MaxValue;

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

    /// <summary>It moves by whole pixels, which is far quicker to paint: for grounds that scroll and never change their size.</summary>
    public bool SnapsToPixels { get; init; }

    public PictureFit Fit { get => fit; set => Set(ref fit, value); }

    /// <summary>Rounds the corners of what is shown; anything beyond half the height makes a disc.</summary>
    public float Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>How much of the picture is there, 0 to 1.</summary>
    public float Amount { get => amount; set => Set(ref amount, Math.Clamp(value, 0, 1)); }

    public Growth Growth { get => growth; set => Set(ref growth, value); }

    /// <summary>Paints the picture's shape in one colour.</summary>
    public SKColor? Tint { get => tone.Tint; set => Change(tone with { Tint = value }); }

    /// <summary>Between the picture's own colours, 0, and the tint alone, 1.</summary>
    public float TintStrength { get => tone.TintStrength; set => Change(tone with { TintStrength = value }); }

    /// <summary>Multiplied with the picture's colours; white leaves them.</summary>
    public SKColor Light { get => tone.Light; set => Change(tone with { Light = value }); }

    /// <summary>Between the picture's own colours, 0, and none, 1.</summary>
    public float Grey { get => tone.Grey; set => Change(tone with { Grey = value }); }

    /// <summary>1 is the picture's own, 0 black.</summary>
    public float Brightness { get => tone.Brightness; set => Change(tone with { Brightness = value }); }

    /// <summary>Has another thread paint a shipped picture that will soon be seen. It needn't be on the stage yet.</summary>
    public void Prepare(Stage stage)
    {
        if (file != null && stage.Scale > 0)
        {
            var (picture, place) = Lay(file, Box.Rect, stage);
            picture.Prepare(place.Size, stage.Scale);
        }
    }

    /// <summary>A landscape is made ready before it comes into sight.</summary>
    protected internal override SKRect Reach(SKRect rect) =>
        SnapsToPixels ? SKRect.Inflate(rect, IsFree ? Stage.View.Width : 0, Ahead) : rect;

    /// <summary>Grounds that scroll go on beside the canvas too.</summary>
    protected internal override bool IsFree => SnapsToPixels && Math.Abs(Box.Width - Stage.Width) < 2;

    protected internal override bool IsGround =>
        radius == 0 && amount >= 1 && file != null && (fit != PictureFit.Inside || IsLike(file.Size));

    internal override void DrawGround(SKCanvas canvas, SKRect rect, SKRect view, float opacity)
    {
        var (picture, brush) = Toned(file!);
        var place = fit == PictureFit.Stretch ? rect : rect.AspectFill(picture.Size);
        Show(canvas, picture.Over(view, place), view, brush.In(SKColors.White, opacity));
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (file == null || amount <= 0)
        {
            return;
        }

        var (toned, brush) = Toned(file);
        var (picture, whole) = Lay(toned, rect, Object.Stage);
        if (SnapsToPixels && canvas.QuickReject(whole))
        {
            if (!IsFree || !Passes(canvas.TotalMatrix))
            {
                picture.Prepare(whole.Size, canvas.TotalMatrix.ScaleY);
            }

            return;
        }

        var shown = SKRect.Intersect(rect, whole);
        var isCut = (fit == PictureFit.Cover && !IsFree) || radius > 0 || amount < 1;
        if (isCut)
        {
            canvas.Save();
            Cut(canvas, shown);
        }

        Show(canvas, picture, whole, brush.In(SKColors.White, opacity));
        if (isCut)
        {
            canvas.Restore();
        }
    }

    /// <summary>What is shown of a picture, and where.</summary>
    /// <param name="stage">A snapshot is on none.</param>
    private (PictureFile Picture, SKRect Place) Lay(PictureFile picture, SKRect rect, Stage? stage)
    {
        var whole = fit switch
        {
            PictureFit.Inside => rect.AspectFit(picture.Size),
            PictureFit.Cover => rect.AspectFill(picture.Size),
            _ => rect,
        };
        if (!IsFree)
        {
            return (picture, whole);
        }

        var window = stage!.View;
        var view = SKRect.Create(rect.MidX - window.Width / 2, whole.Top, window.Width, whole.Height);
        return (picture.Over(view, whole), view);
    }

    /// <summary>Colours that stay are painted in once; only those that are changing are filtered at each picture.</summary>
    private (PictureFile, SKPaint) Toned(PictureFile original)
    {
        var stays = (drawnTone ?? tone) == tone;
        drawnTone = tone;
        return stays && tone != Tone.Plain && original.In(tone) is { } toned ? (toned, plain ??= new() { IsAntialias = true }) : (original, paint);
    }

    private void Show(SKCanvas canvas, PictureFile picture, SKRect place, SKPaint brush)
    {
        if (!SnapsToPixels)
        {
            DrawSharp(canvas, picture, place, brush);
        }
        else if (IsFree && brush is { Color.Alpha: byte.MaxValue, ColorFilter: null })
        {
            picture.DrawLarge(canvas, place, brush, Passes(canvas.TotalMatrix));
        }
        else
        {
            picture.DrawAt(canvas, place, brush, isStill: true);
        }
    }

    /// <summary>Whether it moves too fast to be worth keeping.</summary>
    private bool Passes(in SKMatrix place)
    {
        var moved = MathF.Abs(place.TransY - lastY);
        lastY = place.TransY;
        return moved > Fast * place.ScaleY;
    }

    private void Cut(SKCanvas canvas, SKRect shown)
    {
        if (radius > 0)
        {
            using var corners = new SKRoundRect(shown, radius);
            canvas.ClipRoundRect(corners, antialias: true);
        }
        else
        {
            canvas.ClipRect(shown, antialias: true);
        }

        if (amount >= 1)
        {
            return;
        }

        switch (growth)
        {
            case Growth.Right:
                canvas.ClipRect(SKRect.Create(shown.Left, shown.Top, shown.Width * amount, shown.Height), antialias: true);
                break;
            case Growth.Up:
                var height = shown.Height * amount;
                canvas.ClipRect(SKRect.Create(shown.Left, shown.Bottom - height, shown.Width, height), antialias: true);
                break;
            default:
                using (var pie = Pie(shown, amount))
                {
                    canvas.ClipPath(pie, antialias: true);
                }

                break;
        }
    }

    private static bool IsLike(SKSize size) => Math.Abs(size.Width / size.Height - Stage.Width / Stage.Height) < 0.01f;

    /// <summary>A part of a disc that reaches beyond the corners.</summary>
    private static SKPath Pie(SKRect rect, float amount)
    {
        using var pie = new SKPathBuilder();
        pie.MoveTo(rect.MidX, rect.MidY);
        pie.ArcTo(SKRect.Inflate(rect, rect.Width, rect.Height), -90, amount * 360, false);
        pie.Close();
        return pie.Detach();
    }

    private void Change(Tone value)
    {
        if (tone != value)
        {
            Set(ref tone, value);
            paint.ColorFilter?.Dispose();
            paint.ColorFilter = value.Filter();
        }
    }
}
