/*
 * Shows a list of options as a wheel and reads the choice from the scroll position alone, so no
 * separate selection has to be kept in step. Initialize adds the rows, SetValue jumps to one, and
 * LateFrame rolls to the nearest row once dragging has ended and the wheel is slow or has rested.
 * Restyle redraws the rows after a move.
 */
namespace Global.PlayerSurvey;

/// <summary>A list that rolls, and comes to rest with one row in its middle.</summary>
public sealed class DateWheel : SceneComponent
{
    public const float RowHeight = 65;

    private const float SnapThreshold = 30;
    private const float SnapAfter = 0.1f;
    private const float SnapSeconds = 0.25f;
    private const float Warp = 0.2f;

    private Tween? snap;
    private float resting;

    public required ScrollView Scroll { get; init; }

    /// <summary>The row that is nearest to the middle.</summary>
    public int Value => Math.Clamp((int)MathF.Round(Scroll.Scrolled.Y / RowHeight), 0, Math.Max(0, Rows.Count - 1));

    private IReadOnlyList<SceneObject> Rows => Scroll.Content.Children;

    public void Initialize(IReadOnlyList<string> options)
    {
        // Room above and below lets the first and last row reach the middle. With a height of 455
        // it is 195, so row i is in the middle at a scroll of 65 times i.
        var above = (Box.Height - RowHeight) / 2;
        Scroll.Content.Box.Height = 2 * above + options.Count * RowHeight;
        foreach (var option in options)
        {
            var box = Box.At(0, above + Rows.Count * RowHeight, Box.Width, RowHeight);
            Scroll.Content.Add(new SceneObject(option, box) { new Text { Content = option, Font = Fonts.Answer } });
        }

        Scroll.Moved += _ =>
        {
            resting = 0;
            Restyle();
        };
        Restyle();
    }

    public void SetValue(int value)
    {
        snap?.Stop();
        Scroll.StopMoving();
        // Needs rows: with none the upper bound is -1 and Clamp throws.
        Scroll.Scrolled = new(0, Math.Clamp(value, 0, Rows.Count - 1) * RowHeight);
        Restyle();
    }

    protected override void LateFrame()
    {
        if (Scroll.IsDragging)
        {
            snap?.Stop();
            snap = null;
            return;
        }

        resting += Clock.Current.FrameTime;
        // At a scroll of 100 the nearest row is 2, since 100 / 65 is about 1.54, and the wheel
        // rolls on to 130.
        var (from, to) = (Scroll.Scrolled.Y, Value * RowHeight);
        var isSlow = Scroll.Speed.Y is not 0 and > -SnapThreshold and < SnapThreshold;
        if (snap == null && Math.Abs(from - to) > 0.01f && (isSlow || resting > SnapAfter))
        {
            Scroll.StopMoving();
            snap = Object.Count(from, to, SnapSeconds, now => Scroll.Scrolled = new(0, now)).With(Ease.OutBack).Then(() => snap = null);
        }
    }

    /// <summary>Rows squash and fade towards the ends, as on a drum.</summary>
    private void Restyle()
    {
        for (var i = 0; i < Rows.Count; i++)
        {
            // One row off the middle gives 0.8, two give 0.6, and from three on the lower limit of
            // 0.5 holds.
            var part = Math.Clamp(1 - Warp * Math.Abs(Scroll.Scrolled.Y / RowHeight - i), 0.5f, 1);
            Rows[i].Box.Scale = new(1, part);
            Rows[i].Opacity = part;
        }
    }
}
