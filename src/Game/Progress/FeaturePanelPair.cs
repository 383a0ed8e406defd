using BrastelApi.Happenings;

/// <summary>How a feature shows itself on the road, and when it is unlocked.</summary>
public sealed class FeaturePanelPair
{
    public string UnlockPopupTitleKey { get; set; } = "";

    /// <summary>The term of a text that may name the event as {0}.</summary>
    public string UnlockPopupDescKey { get; set; } = "";

    public string UnlockPopupImageName { get; set; } = "";

    public string RewardRoadTitleKey { get; set; } = "";

    public string RewardRoadIconName { get; set; } = "";

    /// <summary>The event of this kind that is on now, if any.</summary>
    public HappeningData? HappeningData { get; set; }

    public EventConfigurationBase? EventConfig { get; set; }

    /// <summary>The tab on which the feature lives.</summary>
    public Default.Model.View UnlockedView { get; set; }
}
