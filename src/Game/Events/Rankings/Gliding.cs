namespace Game.Events;

internal static class Gliding
{
    /// <summary>Scrolls a list by itself, and lets go as soon as the player moves it.</summary>
    public static Tween GlideTo(this ScrollView view, Vector2 place, float seconds)
    {
        view.StopMoving();
        var from = view.Scrolled;
        var last = from;
        return view.Object.Count(0, 1, seconds, part =>
        {
            if (!view.IsDragging && Vector2.Distance(view.Scrolled, last) < 1)
            {
                view.Scrolled = last = Vector2.Lerp(from, place, part);
            }
        }).With(Ease.OutSine);
    }
}
