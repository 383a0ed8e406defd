/// <summary>The toasts that keep offers in view between their popups.</summary>
public sealed class CampaignToastsManager : ToastsManagerBase
{
    public void DisplayToastsForCampaigns(List<CampaignConfig> campaigns)
    {
        // The list is rebuilt from nothing on each call, so an empty one just clears the toasts.
        GetAllToasts().ForEach(toast => RemoveToast(toast));
        if (campaigns.Count > 0)
        {
            var ids = string.Join(',', campaigns.Select(campaign => campaign.Id));
            Log.Info($"[{GetType().Name}]: Creating toasts for the following visible campaigns ({ids})");
        }

        foreach (var campaign in campaigns)
        {
            // A campaign without an asset is logged and skipped, and the others still get their
            // toasts.
            if (campaign.GetToasterAsset() is { } asset)
            {
                ShowToast<CampaignToastController>(campaign.Id, asset.Path, toast => toast.Initialize(campaign));
            }
            else
            {
                Log.Error($"[{GetType().Name}]: The toast prefab for the campaign {campaign.Id} is null");
            }
        }
    }

    protected override void Start()
    {
        // Catches up when the controller was ready before this manager started. Toasts that are
        // already there are left alone, as rebuilding would remove them first.
        if (CampaignsController.Instance is { ReadyForPopupsTriggered: true } campaigns && ToastCount == 0)
        {
            DisplayToastsForCampaigns(campaigns.VisibleToastCampaigns);
        }
    }
}
