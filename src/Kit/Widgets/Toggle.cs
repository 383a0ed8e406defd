/*
 * Draws a sliding switch whose look hangs on one animated number, the glide's value between 0 for
 * off and 1 for on. A change of state in the base class calls Update, which sends the glide to its
 * new end, and Draw then derives the knob's place, the colours and the sign from that value.
 */
namespace Game.Widgets;

/// <summary>The switch of the settings, 104 x 56.</summary>
public sealed class Toggle : ToggleSwitch
{
    private const float Knob = 46;

    private static readonly SKColor OffShade = SKColor.Parse("#B2CBE1");
    private static readonly SKColor OffSide = SKColor.Parse("#8FA9C4");

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Glide place;
    private string sign = "signs/check-bold";

    public Toggle() => place = new Glide(this);

    /// <summary>On the knob while it is on; a lock, say, while it can't be switched.</summary>
    public string Sign { get => sign; set => Set(ref sign, value); }

    // It lies in lists that are pulled by whatever is under the finger.
    protected override bool ClicksOnPress => false;

    protected override void Update()
    {
        base.Update();
        // OutBack shoots past its end before it settles, so the value can leave 0 to 1 for a
        // moment.
        place.To(IsToggled ? 1 : 0, Motion.Release, Ease.OutBack);
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        // Colours and opacity need a share within 0 and 1; the knob's place below uses the raw
        // value, which lets it swing over.
        var on = Math.Clamp(place.Value, 0, 1);
        var radius = rect.Height / 2;
        canvas.DrawRoundRect(rect, radius, radius, paint.In(OffShade.Towards(Colours.DarkBlue, on), opacity));
        var inside = rect with { Top = rect.Top + 4 };
        using (var track = new SKRoundRect(rect, radius))
        {
            canvas.Save();
            canvas.ClipRoundRect(track, antialias: true);
            // Starts 4 lower and ends 4 below the track, so the clip leaves a darker rim along the
            // upper edge only.
            canvas.DrawRoundRect(
                inside with { Bottom = rect.Bottom + 4 }, radius, radius,
                paint.In(Colours.SwitchOff.Towards(Colours.DarkBlue, on), opacity));
            canvas.Restore();
        }

        // At a width of 104 the centre travels 48, from 28 to 76, which keeps 5 free at either
        // end.
        var x = rect.Left + 5 + Knob / 2 + (rect.Width - 10 - Knob) * place.Value;
        var y = rect.Top + 3 + Knob / 2;
        canvas.DrawCircle(x, y + 5, Knob / 2, paint.In(OffSide.Towards(Colours.SideLight, on), opacity));
        canvas.DrawCircle(x, y, Knob / 2, paint.In(SKColors.White, opacity));
        // A switch that can't be used shows its sign at full strength even while off.
        if (on > 0 || !Interactable)
        {
            PictureFile.Of(sign).Draw(
                canvas, SKRect.Create(x - 14, y - 14, 28, 28),
                paint.In(Colours.DarkBlue, Interactable ? on * opacity : opacity), tinted: true);
        }

        if (HasKeyboard)
        {
            FocusRing.Draw(canvas, rect, radius, opacity, paint);
        }
    }
}
