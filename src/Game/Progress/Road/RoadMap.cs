namespace Game.Progress;

/// <summary>Where everything lies on the road, measured down from its upper end. Level 1 is at the bottom.</summary>
internal sealed class RoadMap
{
    public const float BannerHeight = 128;

    private const float Foot = 24;
    private const float Head = 190;
    private const float LeastLastGround = 500;

    public RoadMap(ProgressionRoadTable road)
    {
        var y = Head;
        foreach (var tier in Enumerable.Reverse(road.ProgressionRoadTiers))
        {
            var top = Grounds.Count == 0 ? 0 : y - BannerHeight / 2;
            if (Grounds.Count == 0 && tier.ProgressionRoadLevels is [var only])
            {
                y = Math.Max(y, LeastLastGround - RungLook.HeightOf(only) - BannerHeight / 2);
            }
            foreach (var level in Enumerable.Reverse(tier.ProgressionRoadLevels))
            {
                Levels.Insert(0, Take(RungLook.HeightOf(level)));
            }
            Banners.Insert(0, Take(BannerHeight));
            var isFirst = tier == road.ProgressionRoadTiers[0];
            Grounds.Insert(0, new Stretch(top, y - top + (isFirst ? Foot : -BannerHeight / 2)));
        }
        Height = y + Foot;

        Stretch Take(float height) => new((y += height) - height, height);
    }

    public float Height { get; }

    /// <summary>The first is that of level 1.</summary>
    public List<Stretch> Levels { get; } = [];

    /// <summary>By the tier's place in the table.</summary>
    public List<Stretch> Banners { get; } = [];

    /// <summary>From the middle of a tier's banner to that of the next.</summary>
    public List<Stretch> Grounds { get; } = [];

    /// <summary>How far the road is scrolled where it shows a level.</summary>
    /// <param name="verticalPosition">Of the level: 0 at the window's lower edge, 1 at the upper.</param>
    public float ScrolledTo(int level, float verticalPosition)
    {
        var middle = Levels[Math.Clamp(level, 1, Levels.Count) - 1].Middle;
        return Math.Clamp(middle - Stage.Height * (1 - verticalPosition), 0, Math.Max(0, Height - Stage.Height));
    }

    public readonly record struct Stretch(float Top, float Height)
    {
        public float Middle => Top + Height / 2;

        public Box Box => Box.At(0, Top, Stage.Width, Height);

        public bool IsSeen(float scrolled) => Top < scrolled + Stage.Height && Top + Height > scrolled;
    }
}
