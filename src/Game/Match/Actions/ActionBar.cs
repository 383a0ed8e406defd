namespace MatchMain;

/// <summary>
/// The row of buttons below the tray. It rises when the letters lie there and sinks when the word is played. Buttons
/// that hide for a moment keep their places.
/// </summary>
public sealed class ActionBar : SceneComponent
{
    private const float Below = -190;
    private const float Rising = 0.3f;
    private const float Sinking = 0.18f;

    // The letter bag has to leave first.
    private const float AfterBag = 0.2f;

    private bool isUp;
    private Tween? move;

    public required SceneObject Row { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    /// <summary>Gives each button its place, from left to right.</summary>
    public static void Arrange(IReadOnlyList<SceneObject> places)
    {
        const float left = 24;
        const float all = 702;
        var gap = places.Count > 3 ? 12 : 14;
        var room = all - gap * (places.Count - 1);

        // What is between the outer buttons is a little wider.
        var inner = places.Count > 3 ? 1.22f : 1.14f;
        var unit = room / (Math.Min(2, places.Count) + Math.Max(0, places.Count - 2) * inner);
        var x = left;
        for (var i = 0; i < places.Count; i++)
        {
            var width = i == 0 || i == places.Count - 1 ? unit : unit * inner;
            places[i].Box.Size = new Vector2(width, places[i].Box.Height);
            places[i].Box.Offset = places[i].Box.Offset with { X = x + width / 2 };
            x += width + gap;
        }
    }

    protected override void Wake()
    {
        Row.Active = false;
        Row.Box.Shift = new Vector2(0, Below);
    }

    protected override void Frame()
    {
        if (isUp != Match.IsRoundOpen && (isUp || Match.lockState == MatchModel.LockState.unlocked))
        {
            isUp = !isUp;
            move?.Stop();
            move = isUp
                ? Move(0, Rising).With(Ease.OutBack).Delay(AfterBag)
                : Move(Below, Sinking).With(Ease.InCubic).Then(() => Row.Active = false);
            Row.Active = true;
        }
    }

    private Tween Move(float to, float seconds)
    {
        var from = Row.Box.Shift.Y;
        return Row.Count(0, 1, seconds, part => Row.Box.Shift = new Vector2(0, from + (to - from) * part));
    }
}
