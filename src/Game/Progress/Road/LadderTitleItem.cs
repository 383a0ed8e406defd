/// <summary>The banner with which a tier of the road begins.</summary>
public sealed class LadderTitleItem : SceneComponent
{
    public required Text TitleText { get; init; }

    public required Panel Ribbon { get; init; }

    public ProgressionRoadTier? RoadTier { get; private set; }

    public void Initialise(ProgressionRoadTier tier)
    {
        RoadTier = tier;
        // Null when the tier has no frame or the frame has no look; the banner is then purple and
        // its title gets no key.
        var look = tier.GetVisuals();
        var colour = look?.BannerColor ?? Colours.Purple;
        TitleText.Key = look?.TierTitleKey;
        Ribbon.Fill = Fill.Down(colour, colour.Towards(Colours.DarkBlue, 0.18f));
    }
}
