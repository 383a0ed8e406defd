namespace Global;

/// <summary>The settings document "CarouselAutoScroll": how the home screen's banners move by themselves.</summary>
public sealed class CarouselAutoScroll
{
    /// <summary>One step at once, to show that the row moves.</summary>
    public bool InitialScroll { get; set; }

    public bool AutoScroll { get; set; }

    public float ScrollFrequencyTime { get; set; } = 3;

    public float ScrollStartDelayTime { get; set; } = 3;
}
