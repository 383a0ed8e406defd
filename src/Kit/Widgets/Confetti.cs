namespace Game.Widgets;

/// <summary>Blossoms and strips of paper in the colours of the bonuses. They begin anywhere in the object's box.</summary>
public static class Confetti
{
    private static readonly SKColor[] Colours =
    [
        Bonus.DoubleLetter.Fill, Bonus.TripleLetter.Fill, Bonus.DoubleWord.Fill, Bonus.TripleWord.Fill,
        Look.Colours.Purple, Look.Colours.FireOrange, SKColors.White,
    ];

    private static readonly PictureFile[] Pieces = In(Colours);

    /// <summary>The pieces in other colours.</summary>
    public static PictureFile[] In(params SKColor[] colours) => [.. colours.Select(BlossomOf), .. colours.Select(StripOf)];

    /// <summary>Falls slowly for as long as it emits, over the whole height.</summary>
    public static Particles Falling() => new()
    {
        Pictures = Pieces,
        Rate = 8,
        Size = new Span(24, 38),
        Direction = new Span(260, 280),
        Speed = new Span(130, 200),
        Life = new Span(8, 11),
        Spin = new Span(-60, 60),
        Tumble = new Span(0.2f, 0.5f),
    };

    /// <summary>Falls fast, some 900 units: send off 36 for a cheer.</summary>
    public static Particles Shower() => new()
    {
        Pictures = Pieces,
        Size = new Span(24, 38),
        Direction = new Span(255, 285),
        Speed = new Span(250, 550),
        Gravity = 400,
        Life = 1.4f,
        Spin = new Span(-200, 200),
        Tumble = new Span(0.5f, 1.2f),
    };

    /// <summary>A screen's confetti, for results that are worth it.</summary>
    public static SceneObject Make()
    {
        var falling = Falling();
        falling.Emits = true;
        return new SceneObject("Confetti", Box.At(0, -40, Stage.Width, 20)) { falling };
    }

    public static PictureFile BlossomOf(SKColor colour) => new(new SKSize(40, 40), canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.Translate(20, 20);
        canvas.Scale(19 / BlossomShape.Radius);
        canvas.DrawPath(BlossomShape.Whole, paint);
        paint.Color = colour == SKColors.White ? Bonus.DoubleWord.PreviewFill : SKColors.Black.WithAlpha(24);
        canvas.DrawCircle(0, 0, BlossomShape.HubRadius * 0.7f, paint);
    });

    private static PictureFile StripOf(SKColor colour) => new(new SKSize(40, 22), canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawRoundRect(SKRect.Create(2, 2, 36, 18), 5, 5, paint);
    });
}
