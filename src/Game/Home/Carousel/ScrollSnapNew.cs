using Game.Home;

/// <summary>An endless row of banners. One stands in the middle; a drag or a timer brings the next.</summary>
public sealed class ScrollSnapNew : Drawable, ITakesDrag, ITakesWheel
{
    private const float ScrollSeconds = 1;
    private const float SnapSpeed = 300;
    private const int RecentDeltas = 10;

    private readonly BannerRing ring;
    private readonly List<float> dragDeltas = [];
    private Tween? timer;
    private Tween? scrolling;
    private bool initialScroll;
    private bool autoScroll;
    private float scrollFrequencyTime = 3;
    private float scrollStartDelayTime = 3;
    private bool isDragging;
    private int dragStartIndex;
    private float deltaSum;

    public ScrollSnapNew() => ring = new BannerRing(this);

    /// <summary>With the length of the whole drag.</summary>
    public event Action<float>? OnDragFinish;

    public event Action? OnAutoScrollFinish;

    /// <summary>With the banner that has come to rest in the middle.</summary>
    public event Action<BannerData>? BannerSelected;

    /// <summary>The banners' parent; the middle of its box is that of the row.</summary>
    public required SceneObject ContentHolder { get; init; }

    public float Spacing { get; init; } = -15;

    public float OverallScaling { get; init; } = 1;

    /// <summary>Lost with each unit from the middle.</summary>
    public float SideBannerScaleFunction { get; init; } = 0.0015f;

    public float SideBannerMinScaleFactor { get; init; } = 0.5f;

    /// <summary>Degrees for each unit from the middle.</summary>
    public float SideBannerTiltFunction { get; init; } = 0.02f;

    public float SideBannerMaxTilt { get; init; } = 10;

    public float SideBannerMaxTintAlpha { get; init; } = 0.4f;

    public float DragMultiplier { get; init; } = 1;

    /// <summary>For a row that one chooses from: it comes to rest in this time from anywhere, and follows the mouse wheel.</summary>
    public float? GlideSeconds { get; init; }

    public bool IsAutoScrollInProgress { get; private set; }

    private bool IsPointedAt => Stage.Input.IsOver(Object);

    /// <param name="sortOrder">The banners' tags in their order; without it they stand as they come.</param>
    public void AddBanners(IEnumerable<BaseBanner> banners, IList<string>? sortOrder = null)
    {
        var added = banners.Select((banner, i) =>
            new BannerData(banner, banner.Box.Width * OverallScaling, sortOrder?.IndexOf(banner.SortOrderTag) ?? i));
        var held = IsPointedAt ? GetClosestBannerToCenter() : null;
        ring.Banners = [.. ring.Banners.Concat(added).OrderBy(banner => banner.SortOrderPosition)];
        BeginAnew(held);
    }

    public void RemoveBanner(BaseBanner banner) => RemoveBanners([banner]);

    public void RemoveBanners(IEnumerable<BaseBanner> banners)
    {
        var held = IsPointedAt ? GetClosestBannerToCenter() : null;
        foreach (var banner in banners)
        {
            if (ring.Banners.RemoveAll(known => known.Banner == banner) > 0)
            {
                banner.Object.Destroy();
            }
        }

        BeginAnew(held);
    }

    public void SetRemoteAutoScrollSettings(bool initial, bool automatic, float frequencyTime, float startDelayTime) =>
        (initialScroll, autoScroll, scrollFrequencyTime, scrollStartDelayTime) = (initial, automatic, frequencyTime, startDelayTime);

    /// <summary>Null in an empty row.</summary>
    public BannerData? GetClosestBannerToCenter() => ring.Banners.ElementAtOrDefault(ring.Middle);

    public int GetIndexOfClosestBannerToCenter() => ring.Middle;

    public void ScrollToNextBanner(float timeToScroll)
    {
        if (ring.Banners.Count == 0)
        {
            return;
        }

        ring.Wrap(fromLeft: true);
        ScrollTo(ring[ring.Middle + 1], timeToScroll, () =>
        {
            initialScroll = IsAutoScrollInProgress = false;
            OnAutoScrollFinish.Raise("[ScrollSnapNew] scrolled");
        });
        IsAutoScrollInProgress = true;
    }

    public void SnapToBanner(BaseBanner banner) => ScrollTo(banner, 0.01f);

    public void GlideTo(BaseBanner banner) => ScrollTo(banner, GlideSeconds ?? ScrollSeconds);

    public void StopAutoScrollTimer() => timer?.Stop();

    public void StopAnims()
    {
        scrolling?.Stop();
        IsAutoScrollInProgress = false;
    }

    /// <summary>Drags the row as a hand would, by the curve's value at each step.</summary>
    public IEnumerable<Wait?> ScrollDrag(Func<float, float> curve, float scrollTime, int steps, string soundTag)
    {
        BeginDrag();
        for (var step = 0; isDragging && step < steps; step++)
        {
            var (middle, by) = (ring.Middle, curve((float)step / steps));
            Drag(float.IsFinite(by) ? by : 0, 1);
            yield return Wait.Seconds(scrollTime / steps);
            if (ring.Middle != middle && soundTag != "")
            {
                AudioManager.instance?.PlaySound(soundTag);
            }
        }

        EndDrag();
    }

    bool ITakesWheel.WantsWheel(Vector2 lines) => GlideSeconds != null && ring.Banners.Count >= 2 && !isDragging;

    void ITakesWheel.Scrolled(Vector2 lines) => GlideTo(ring[ring.Middle + Math.Sign(lines.X - lines.Y)].Banner);

    bool ITakesDrag.WantsDrag(Vector2 towards) => Math.Abs(towards.X) > Math.Abs(towards.Y);

    void ITakesDrag.DragBegun(Pointer pointer) => BeginDrag();

    void ITakesDrag.Dragged(Pointer pointer) => Drag(pointer.Moved.X, DragMultiplier);

    void ITakesDrag.DragEnded(Pointer pointer) => EndDrag();

    protected override void Wake()
    {
        // A row on a page or in a popup has nothing to do with the pages that come and go.
        if (Object.FindAbove<View>() != null)
        {
            var pages = SlidesScript.getInstance();
            pages.SlideLoaded += WhileAlive<SlideType>(_ => Snap());
            pages.LastSlideUnloaded += WhileAlive(() => StartAutoScrollTimer(scrollStartDelayTime));
        }
    }

    /// <param name="held">Stays in the middle if it is still there.</param>
    private void BeginAnew(BannerData? held)
    {
        StopAnims();
        ring.LayOut(held != null && ring.Banners.IndexOf(held) is >= 0 and var place ? place : initialScroll ? 0 : 1);
        if (initialScroll)
        {
            ScrollToNextBanner(ScrollSeconds);
        }

        StartAutoScrollTimer(scrollStartDelayTime);
    }

    private void StartAutoScrollTimer(float extraDelay = 0)
    {
        StopAutoScrollTimer();
        if (autoScroll && !isDragging && ring.Banners.Count >= 2)
        {
            timer = After(scrollFrequencyTime + extraDelay, Scroll, realTime: true);
        }

        void Scroll()
        {
            // Behind a page nobody would see it move, and below a hand it would change what is clicked.
            if (!SlidesScript.IsSlideOpen && !IsPointedAt)
            {
                ScrollToNextBanner(ScrollSeconds);
            }

            StartAutoScrollTimer();
        }
    }

    private void ScrollTo(BaseBanner banner, float seconds)
    {
        if (ring.Banners.Find(known => known.Banner == banner) is { } target)
        {
            ScrollTo(target, seconds);
        }
    }

    /// <summary>Moves by differences, so that banners can change ends on the way.</summary>
    private void ScrollTo(BannerData target, float seconds, Action? done = null)
    {
        StopAnims();
        var remaining = target.X;
        scrolling = Object.Count(remaining, 0, seconds, now =>
        {
            ring.Move(now - remaining);
            remaining = now;
        }).With(Ease.OutQuad).Then(() =>
        {
            done?.Invoke();
            if (GetClosestBannerToCenter() is { } middle)
            {
                BannerSelected.Raise("[ScrollSnapNew] selected", middle);
            }
        });
    }

    private void BeginDrag()
    {
        if (ring.Banners.Count >= 2)
        {
            StopAutoScrollTimer();
            StopAnims();
            (isDragging, dragStartIndex, deltaSum) = (true, ring.Middle, 0);
            dragDeltas.Clear();
        }
    }

    private void Drag(float delta, float multiplier)
    {
        if (!isDragging)
        {
            return;
        }

        ring.Move(delta * multiplier);
        deltaSum += delta;
        dragDeltas.Add(delta);
        if (dragDeltas.Count > RecentDeltas)
        {
            dragDeltas.RemoveRange(0, RecentDeltas / 2);
        }
    }

    private void EndDrag()
    {
        if (isDragging)
        {
            isDragging = false;
            Snap();
            OnDragFinish.Raise("[ScrollSnapNew] dragged", deltaSum);
        }
    }

    /// <summary>However short a swipe is, it brings another banner.</summary>
    private void Snap()
    {
        if (ring.Banners.Count == 0)
        {
            return;
        }

        StopAutoScrollTimer();
        var middle = ring.Middle;
        var target = ring[middle != dragStartIndex ? middle : dragDeltas.Sum() < 0 ? middle + 1 : middle - 1];
        ScrollTo(target, GlideSeconds ?? Math.Abs(target.X) / SnapSpeed, () => StartAutoScrollTimer());
    }
}
