/*
 * Slides one page sideways for SlidesScript: in from the right, off to the left while another
 * covers it, and out to the right when it ends. SlideTo stops the running movement before it
 * starts the next.
 */
namespace Game.Pages;

/// <summary>A page in the stack. It has one movement at a time, and each begins where the page is.</summary>
internal sealed class Page(SlideType kind, SceneObject screen)
{
    private Tween? movement;

    public SlideType Kind => kind;

    public SceneObject Screen => screen;

    public void ComeIn(Action done)
    {
        screen.Box.X = screen.Box.Width;
        SlideTo(0).Then(done);
    }

    public void Hide()
    {
        screen.Get<SlideBase>()?.OnSlideHidden();
        SlideTo(-screen.Box.Width).Then(() => screen.Active = false);
    }

    public void Unhide()
    {
        // Hide switches the screen off at the end of its movement, so it has to be on again before
        // it slides back.
        screen.Active = true;
        screen.Get<SlideBase>()?.OnSlideUnhidden();
        SlideTo(0);
    }

    public void GoOut(Action done)
    {
        // Covers the leaving page, so that presses no longer reach what is on it.
        screen.Add(new SceneObject("Shield") { new HitArea() });
        SlideTo(screen.Box.Width).Then(done);
    }

    public void FinishMoving() => movement?.Finish();

    private Tween SlideTo(float x)
    {
        movement?.Stop();
        return movement = screen.MoveTo(new Vector2(x, 0), Motion.Page).With(Ease.InOutQuart);
    }
}
