using BrastelApi.Happenings;

/// <summary>
/// How a feature that a level opens is shown, in its popup and on the road. <see cref="FeaturePictures"/> knows its
/// pictures.
/// </summary>
public sealed class FeaturePanelPair
{
    public string UnlockPopupTitleKey { get; set; } = "";

    /// <summary>Its text may have a place for the event's name.</summary>
    public string UnlockPopupDescKey { get; set; } = "";

    public string UnlockPopupImageName { get; set; } = "";

    public string RewardRoadTitleKey { get; set; } = "";

    public string RewardRoadIconName { get; set; } = "";

    public HappeningData? HappeningData { get; set; }

    public EventConfigurationBase? EventConfig { get; set; }

    /// <summary>The tab where the feature lives, if any.</summary>
    public HomeTab UnlockedView { get; set; }
}
