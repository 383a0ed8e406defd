/// <summary>A banner as its carousel knows it.</summary>
public sealed record BannerData(BaseBanner Banner, float BannerWidth, int SortOrderPosition)
{
    public string Name => Banner.Object.Name;

    /// <summary>From the middle of the row.</summary>
    public float X { get => Banner.Box.X; set => Banner.Box.X = value; }
}
