/// <summary>The component on top of every full-screen page. A swipe to the right goes back.</summary>
public abstract class SlideBase : SceneComponent, ITakesDrag
{
    private bool hasJustBegun;

    public bool SwipeEnabled { get; set; } = true;

    /// <summary>Off: the balances move out of the screen while the page is open.</summary>
    public bool ShowsBalances { get; init; } = true;

    /// <summary>The pointer has moved by as much as made it a drag.</summary>
    public virtual void OnBeginDrag(Pointer pointer)
    {
        if (SwipeEnabled && IsBackwards(pointer.Moved) && !TutorialManager.Instance.IsGuiding)
        {
            SlidesScript.getInstance().GoBack();
        }
    }

    public virtual void OnDrag(Pointer pointer) { }

    public virtual void OnEndDrag(Pointer pointer) { }

    /// <summary>The page above it is going.</summary>
    public virtual void OnSlideUnhidden() { }

    /// <summary>Another page is coming over it.</summary>
    public virtual void OnSlideHidden() { }

    bool ITakesDrag.WantsDrag(Vector2 towards) => SwipeEnabled && IsBackwards(towards);

    void ITakesDrag.DragBegun(Pointer pointer) => hasJustBegun = true;

    void ITakesDrag.Dragged(Pointer pointer)
    {
        if (hasJustBegun)
        {
            hasJustBegun = false;
            OnBeginDrag(pointer);
        }

        OnDrag(pointer);
    }

    void ITakesDrag.DragEnded(Pointer pointer) => OnEndDrag(pointer);

    private static bool IsBackwards(Vector2 moved) => moved.X > 1.5f * Math.Abs(moved.Y);
}
