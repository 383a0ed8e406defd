/*
 * Draws clouds and prop-bearing islets from two fixed tables, but only when the rect is at least
 * Room wider than the stage. Draw sends each entry's part through Height, which combines it with
 * the shared lift into a wrapped vertical position, and Put centres the picture there. Clouds come
 * first so that islets cover them, and each prop follows its own island to stand on top.
 */
using Game.Events;

namespace Game.Maps;

/// <summary>Clouds and small islands that a wide window shows beside a map. They pass slowly, and come back from below.</summary>
internal sealed class SideIslets(MapTheme theme) : Drawable
{
    private const float Room = 260;
    private const float IsletOpacity = 0.62f;

    /// <summary>From the middle of the canvas, the height as a part of the way that they pass.</summary>
    private static readonly (float X, float Y, float Scale)[] Clouds =
    [
        (-940, 0.16f, 1), (-560, 0.42f, 0.8f), (-1080, 0.60f, 1.1f), (-660, 0.84f, 0.95f),
        (690, 0.24f, 0.85f), (1060, 0.36f, 1), (840, 0.62f, 0.85f), (1090, 0.86f, 1.05f),
    ];

    private static readonly (float X, float Y, float Scale, int Prop)[] Islets =
    [
        (-620, 0.22f, 0.42f, 0), (-840, 0.44f, 0.62f, 1), (-540, 0.64f, 0.3f, 0), (-980, 0.78f, 0.58f, 0),
        (680, 0.10f, 0.4f, 1), (820, 0.42f, 0.6f, 0), (560, 0.72f, 0.32f, 1), (920, 0.76f, 0.62f, 1),
    ];

    private readonly PictureFile cloud = JourneyThemeSprite.LoadThemeSprite(theme, "cloud") ?? PictureFile.Placeholder;
    private readonly PictureFile island = JourneyThemeSprite.LoadThemeSprite(theme, "island") ?? PictureFile.Placeholder;
    /// <summary>
    /// Islets picks from these by 0 and 1, so the theme has to list two props.
    /// </summary>
    private readonly PictureFile[] props = [.. theme.Props.Take(2).Select(prop => PictureFile.Of("objects/" + prop))];
    private readonly SKPaint paint = new();
    private float lift;

    /// <summary>How far the map has carried them up.</summary>
    public float Lift { get => lift; set => Set(ref lift, value); }

    protected override bool IsGround => true;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (rect.Width < Stage.Width + Room)
        {
            return;
        }

        foreach (var (x, y, scale) in Clouds)
        {
            Put(canvas, cloud, x, Height(rect, y), scale, 0.6f * opacity);
        }

        foreach (var (x, y, scale, prop) in Islets)
        {
            // The value top is the island's centre, so half its scaled height is taken off below
            // to reach its upper edge.
            var (top, size) = (Height(rect, y), 120 * scale);
            Put(canvas, island, x, top, scale, IsletOpacity * opacity);

            // It stands on the island's grass.
            var foot = top - island.Size.Height * scale / 2 + 76 * scale;
            props[prop].Draw(canvas, SKRect.Create(x - size / 2, foot - size, size, size), paint.In(SKColors.White, IsletOpacity * opacity));
        }
    }

    private float Height(SKRect rect, float part)
    {
        var way = rect.Height + 2 * Room;
        // The second modulo keeps the result within 0 and way once lift exceeds the part. With a
        // rect 1000 high, way is 1520; part 0.5 and lift 900 give -140, then 1380, so 1120 below
        // the rect's top, out of sight.
        return rect.Top - Room + ((part * way - lift) % way + way) % way;
    }

    private void Put(SKCanvas canvas, PictureFile picture, float x, float y, float scale, float opacity)
    {
        var (width, height) = (picture.Size.Width * scale, picture.Size.Height * scale);
        picture.Draw(canvas, SKRect.Create(x - width / 2, y - height / 2, width, height), paint.In(SKColors.White, opacity));
    }
}
