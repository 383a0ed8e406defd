/*
 * Draws a fixed set of specks drifting upwards, repeated sideways where the area is wider than the
 * stage. The constructor scatters them with a random seeded by the count, so equal counts give
 * equal patterns. Frame only adds to a shared rise, and Draw works out each height from that rise
 * and the map's lift, so no speck is moved or made again.
 */
namespace Game.Maps;

/// <summary>Blossoms, stars or bubbles that rise through a theme's sky, and come back from below.</summary>
public sealed class Specks : Drawable
{
    private const float RisesASecond = 12;
    private const float Largest = 26;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly PictureFile picture;
    private readonly (float X, float Y, float Size, float Opacity)[] specks;
    private float risen;
    private float lift;

    public Specks(MapTheme theme, int count)
    {
        TakesHits = false;
        picture = PictureFile.Of("own/journey-speck-" + theme.Speck);
        var random = new SeededRandom(count);
        // The height (i + random) / count puts one speck into each of count equal bands, which
        // avoids crowds and gaps.
        specks = [.. Enumerable.Range(0, count).Select(i =>
            (random.Range(0f, 1f), (i + random.Range(0f, 1f)) / count, random.Range(12, Largest), random.Range(0.4f, 0.9f)))];
    }

    /// <summary>How far a scrolling map has carried them up.</summary>
    public float Lift { get => lift; set => Set(ref lift, value); }

    protected override bool IsGround => true;

    protected override void Frame() => Set(ref risen, risen + RisesASecond * Stage.Liveliness.FrameTime);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var way = rect.Height + Largest;
        var width = Math.Min(rect.Width, Stage.Width);
        // An area 1800 wide on a stage of 750 gives 0.7, rounded up to one extra column on either
        // side.
        var beside = (int)MathF.Ceiling((rect.Width - width) / 2 / width);
        foreach (var speck in specks)
        {
            // The remainder is taken twice because % keeps a minus sign. With a height of 1000,
            // way is 1026: 102.6 - 200 gives -97.4, then 928.6, and y is 902.6. Taking off Largest
            // makes the jump happen above the top edge, out of sight.
            var y = ((speck.Y * way - risen - lift) % way + way) % way - Largest;
            for (var column = -beside; column <= beside; column++)
            {
                var x = rect.MidX - width / 2 + column * width + speck.X * (width - Largest);
                picture.Draw(canvas, SKRect.Create(x, rect.Top + y, speck.Size, speck.Size), paint.In(SKColors.White, speck.Opacity * opacity));
            }
        }
    }
}
