namespace Game.Home;

/// <summary>Where the banners of a carousel stand: in a row whose ends meet behind the screen.</summary>
internal sealed class BannerRing(ScrollSnapNew carousel)
{
    private const float TintBegins = 130;
    private const float TintIsFull = 250;
    private const float FadeSeconds = 0.2f;

    /// <summary>In their sort order, which isn't that on the screen once the row has turned.</summary>
    public List<BannerData> Banners { get; set; } = [];

    public int Middle => Banners.Count == 0 ? -1 : Banners.IndexOf(Banners.MinBy(banner => Math.Abs(banner.X))!);

    /// <summary>Counting goes round at both ends.</summary>
    public BannerData this[int index] => Banners[(index + Banners.Count) % Banners.Count];

    public void LayOut(int middle)
    {
        for (var i = 0; i < Banners.Count; i++)
        {
            Banners[i].X = i == 0 ? 0 : Banners[i - 1].X + Step(Banners[i - 1], Banners[i]);
            Banners[i].Banner.AnalyticsPosition = i;
        }

        Shift(middle < Banners.Count ? -Banners[middle].X : 0);
        Pose();
        for (var i = 0; i < Banners.Count / 2; i++)
        {
            Wrap(fromLeft: false);
        }

        Pose();
    }

    public void Move(float by)
    {
        Shift(by);
        Wrap(fromLeft: by <= 0);
        Pose();
    }

    /// <summary>Takes the banner at that end to the other one, if nothing of it is seen.</summary>
    public void Wrap(bool fromLeft)
    {
        if (Banners.Count < 2)
        {
            return;
        }

        var (left, right) = (Banners.MinBy(banner => banner.X)!, Banners.MaxBy(banner => banner.X)!);
        var moved = fromLeft ? left : right;
        if (IsSeen(moved))
        {
            return;
        }

        moved.X = fromLeft ? right.X + Step(left, right) : left.X - Step(left, right);

        // In a short row it comes back where it is seen at once.
        moved.Banner.Object.Opacity = 0;
        moved.Banner.Object.FadeTo(1, FadeSeconds);
    }

    private float Step(BannerData one, BannerData other) => (one.BannerWidth + other.BannerWidth) / 2 + carousel.Spacing;

    private void Shift(float by) => Banners.ForEach(banner => banner.X += by);

    private bool IsSeen(BannerData banner)
    {
        var (low, high) = banner.Banner.Box.CanvasBounds();
        var middle = carousel.ContentHolder.Box.CanvasMiddle.X;
        return high.X - middle > -Stage.Width / 2 && low.X - middle < Stage.Width / 2;
    }

    private void Pose()
    {
        foreach (var (banner, _, _) in Banners)
        {
            var distance = Math.Abs(banner.Box.X);
            var scale = Math.Max(1 - distance * carousel.SideBannerScaleFunction, carousel.SideBannerMinScaleFactor);
            banner.Box.Scale = new(carousel.OverallScaling * scale);
            banner.Box.Angle = Math.Clamp(
                -banner.Box.X * carousel.SideBannerTiltFunction, -carousel.SideBannerMaxTilt, carousel.SideBannerMaxTilt);
            banner.SetTint(Math.Clamp((distance - TintBegins) / (TintIsFull - TintBegins), 0, 1) * carousel.SideBannerMaxTintAlpha);
        }

        if (Banners.Count > 0)
        {
            Banners[Middle].Banner.Object.Place = int.MaxValue;
        }
    }
}
