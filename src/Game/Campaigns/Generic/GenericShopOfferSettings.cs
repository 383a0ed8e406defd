/// <summary>How a popup of several offers is dressed.</summary>
public sealed class GenericShopOfferSettings : CampaignCustomData
{
    /// <summary>Below <see cref="CampaignFolders.Headers"/>.</summary>
    public string HeaderResourcesPath { get; set; } = "";

    public string OverridePaletteID { get; set; } = "";

    public DynamicPaletteColoursOverride? PopupOverrideColours { get; set; }

    public DynamicPaletteColoursOverride? BundleOverrideColours { get; set; }
}
