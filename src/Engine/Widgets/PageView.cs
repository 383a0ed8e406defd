using System.Numerics;
using Base;

namespace Engine;

/// <summary>Pages beside each other, each as large as its object. A swipe or code turns them, and one always comes to rest.</summary>
public sealed class PageView : Drawable, ITakesDrag
{
    private const float FastSwipe = 350;

    private readonly Glide place;
    private double lastTime;
    private float speed;
    private int count;

    public PageView() => place = new Glide(this, Show);

    /// <summary>Its children are the pages, in their order.</summary>
    public required SceneObject Pages { get; init; }

    /// <summary>From page to page; by default the width of the object.</summary>
    public float Step { get; set; }

    public float Seconds { get; set; } = 0.3f;

    public Ease Ease { get; set; } = Ease.OutQuart;

    public bool TakesDrags { get; set; } = true;

    public int Current { get; private set; }

    /// <summary>Where it stands between the pages, for dots and highlights that move along.</summary>
    public float Place => place.Value;

    /// <summary>Another page is becoming the current one.</summary>
    public event Action<int>? Turned;

    public event Action<float>? Moved;

    private int Last => Math.Max(0, Pages.Children.Count - 1);

    private float Width => Step > 0 ? Step : Box.Width;

    public void Next() => GoTo(Current + 1);

    public void Previous() => GoTo(Current - 1);

    public void GoTo(int page, bool animate = true)
    {
        page = Math.Clamp(page, 0, Last);
        if (animate)
        {
            place.To(page, Seconds, Ease);
        }
        else
        {
            place.Jump(page);
        }

        if (page != Current)
        {
            Current = page;
            Turned?.Invoke(page);
        }
    }

    bool ITakesDrag.WantsDrag(Vector2 towards) => TakesDrags && Math.Abs(towards.X) > Math.Abs(towards.Y);

    void ITakesDrag.DragBegun(Pointer pointer)
    {
        lastTime = Clock.Current.GameTime;
        speed = 0;
    }

    void ITakesDrag.Dragged(Pointer pointer)
    {
        if (!TakesDrags)
        {
            return;
        }

        var by = (Box.FromCanvas(pointer.Place - pointer.Moved) - Box.FromCanvas(pointer.Place)).X;
        var isBeyond = place.Value + by / Width < 0 || place.Value + by / Width > Last;
        place.Jump(place.Value + by / Width * (isBeyond ? 0.35f : 1));
        var now = Clock.Current.GameTime;
        speed = now > lastTime ? by / (float)(now - lastTime) : speed;
        lastTime = now;
    }

    void ITakesDrag.DragEnded(Pointer pointer)
    {
        var isFast = Math.Abs(speed) > FastSwipe && Clock.Current.GameTime - lastTime < 0.1;
        var page = isFast ? Current + Math.Sign(speed) : (int)MathF.Round(place.Value);
        GoTo(Math.Clamp(page, Current - 1, Current + 1));
    }

    protected internal override void Enable() => Arrange();

    protected internal override void LateFrame()
    {
        if (count != Pages.Children.Count)
        {
            Arrange();
        }
    }

    private void Arrange()
    {
        count = Pages.Children.Count;
        for (var i = 0; i < count; i++)
        {
            var page = Pages.Children[i].Box;
            page.X = i * Width;
        }

        if (Current > Last)
        {
            GoTo(Last, animate: false);
        }

        HideNeighbours(place.Value);
    }

    /// <summary>A wide window would show pages that rest beside the canvas.</summary>
    private void HideNeighbours(float now)
    {
        for (var i = 0; i < Pages.Children.Count && Step <= 0; i++)
        {
            Pages.Children[i].Opacity = Math.Abs(i - now) < 1 ? 1 : 0;
        }
    }

    private void Show(float now)
    {
        Pages.Box.X = -now * Width;
        HideNeighbours(now);
        Moved?.Invoke(now);
    }
}
