/*
 * Draws a level bar in two layers with a label on it. Show stores the level, experience and gain
 * and sets the bar to the state before the gain; Grow then counts from 0 to the gain and passes
 * each value to Add. Add works out level, label and both fractions, which Draw paints. It begins
 * from the stored start each time and not from the last step, so steps may be skipped or repeated
 * without an error adding up. Show has to come before Grow.
 */
namespace Game.Match.Overlays;

/// <summary>How far the player's level is, and in a lighter gold what the match has added to it.</summary>
public sealed class LevelGain : Widget
{
    private readonly FilledPaint gold = new();
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Text label = new() { Font = Fonts.Name };
    private int startLevel;
    private int startExperience;
    private int gained;
    /// <summary>
    /// The fractions of the bar filled by the experience from before the match and by the present
    /// total.
    /// </summary>
    private float before;
    private float now;

    public LevelGain() => Parts.Add(label);

    /// <summary>The level that is shown at the moment.</summary>
    public int Level { get; private set; }

    public string Label => label.Content;

    /// <summary>Stays hidden where the settings know no such level.</summary>
    public void Show(int level, int experience, int gain)
    {
        (startLevel, startExperience, gained) = (level, experience, gain);
        Object.Active = level <= GameData.Instance.GetMaxLevel();
        if (Object.Active)
        {
            Add(0);
        }
    }

    /// <summary>Adds what the match gave; a full bar begins anew with the next level.</summary>
    public void Grow()
    {
        if (Object.Active)
        {
            Object.Count(0, gained, Motion.Fill, part => Add((int)part)).With(Ease.OutQuart);
        }
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var alpha = (byte)(255 * Math.Clamp(opacity, 0, 1));
        using var shape = new SKRoundRect(rect, rect.Height / 2);
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        paint.Color = Colours.Track.WithAlpha(alpha);
        canvas.DrawRect(rect, paint);
        paint.Color = MatchColours.Sunlight.WithAlpha(alpha);
        // The total goes first and the old part over it, so that only the gain remains visible in
        // the lighter colour.
        DrawPart(canvas, rect, now, paint);
        DrawPart(canvas, rect, before, gold.For(Colours.Gold, rect, opacity));
        canvas.Restore();
    }

    private static void DrawPart(SKCanvas canvas, SKRect rect, float part, SKPaint paint)
    {
        if (part > 0)
        {
            var radius = rect.Height / 2;
            var right = rect.Left + rect.Width * Math.Min(1, part);
            // A part narrower than the round end is pushed out to the left, where the clip cuts it
            // off, so its right end keeps its shape. In a bar of 300 by 40 that starts at 0, a
            // part of 0.05 ends at 15 and starts at -25.
            canvas.DrawRoundRect(new SKRect(Math.Min(rect.Left, right - 2 * radius), rect.Top, right, rect.Bottom), radius, radius, paint);
        }
    }

    private void Add(int part)
    {
        var tables = GameData.Instance;
        (Level, var experience) = (startLevel, startExperience + part);
        var needed = tables.GetRelativeLevelUnlockRequirement(Level);
        // One gain can pass several levels. With 80 experience, a part of 50 and 100 needed, 30
        // are left for the next level; if that needs 120, the bar stands at 0.25. The top level
        // ends the loop.
        while (experience >= needed && !tables.IsTopLevel(Level))
        {
            experience -= needed;
            Level++;
            needed = tables.GetRelativeLevelUnlockRequirement(Level);
        }

        var isTop = tables.IsTopLevel(Level);
        now = isTop ? 1 : experience / (float)Math.Max(1, needed);
        // After a level has been passed, all experience in the new one comes from the match, so
        // the old part is 0. At the top level both fractions are 1.
        before = Level > startLevel ? 0 : isTop ? 1 : Math.Min(now, startExperience / (float)Math.Max(1, needed));
        label.Translate(isTop ? "level_top" : "outro_level", Level, Texts.Number(experience), Texts.Number(needed));
        Object?.Redraw();
    }
}
