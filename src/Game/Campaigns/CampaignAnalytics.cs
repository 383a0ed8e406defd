/// <summary>What became of the offer that was shown last.</summary>
public sealed class CampaignAnalytics
{
    public required CampaignConfig Campaign { get; init; }

    public required CampaignConfig.CampaignVariant Variant { get; init; }

    public List<CampaignConfig> SubCampaigns { get; init; } = [];

    public CampaignAnalyticsParameters.ShowReason ShowReason { get; init; }

    public CampaignAnalyticsParameters.PopupInput PopupInput { get; set; } = CampaignAnalyticsParameters.PopupInput.No;

    /// <summary>Of the offer that was bought; -1 for none.</summary>
    public int ConvertedIndex { get; set; } = -1;
}

public static class CampaignAnalyticsParameters
{
    public enum ShowReason
    {
        AppStart = 0,
        Interval = 1,
        Toast = 2,
        ShopOpened = 3,
        Manual = 4,
    }

    public enum PopupInput
    {
        Yes = 0,
        No = 1,
        ForceClose = 2,
    }
}
