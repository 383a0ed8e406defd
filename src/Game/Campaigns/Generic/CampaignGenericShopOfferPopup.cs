/// <summary>Several offers under a header and in colours that the campaign chooses.</summary>
public sealed class CampaignGenericShopOfferPopup : CampaignMultiOfferPopup
{
    public required SceneObject HeaderContainer { get; init; }

    /// <summary>Makes the line that narrow offers share.</summary>
    public required Func<SceneObject> MakeSharedRow { get; init; }

    public required DynamicPaletteCollection PaletteCollection { get; init; }

    public override void InitializeWithAnalytics(
        CampaignConfig campaign, CampaignConfig.CampaignVariant variant, CampaignAnalyticsParameters.ShowReason showReason)
    {
        // The base goes first, because the steps below work on SubOfferItems and Campaign, which
        // this class doesn't fill itself.
        base.InitializeWithAnalytics(campaign, variant, showReason);
        // Only the first entry of the custom data is looked at. Without settings there, the popup
        // stays as the base has set it up.
        if (campaign.CustomData is not [GenericShopOfferSettings settings, ..])
        {
            Log.Error($"[{GetType().Name}]: No generic offer settings set for this popup {campaign.Id}");
            return;
        }

        SetupHeader(settings.HeaderResourcesPath);
        SetupColours(PaletteCollection, settings.OverridePaletteID, settings.PopupOverrideColours);
        // Bundles carry their own palettes: they follow the same palette id as the popup but take
        // their own colour changes.
        foreach (var bundle in SubOfferItems.OfType<CampaignGenericShopBundleItem>())
        {
            SetupColours(bundle.PaletteCollection, settings.OverridePaletteID, settings.BundleOverrideColours);
        }

        // Two or more narrow offers move together into one new row; a single one stays where it
        // is, since it has nothing to share with.
        if (SubOfferItems.FindAll(row => row.CollapseToSingleRow) is [_, _, ..] narrow)
        {
            var shared = MakeSharedRow();
            SubOffersContainer.Add(shared);
            narrow.ForEach(row => row.Object.MoveTo(shared, keepPlace: false));
        }
    }

    private static void SetupColours(DynamicPaletteCollection palettes, string paletteID, DynamicPaletteColoursOverride? changes)
    {
        palettes.ApplyPaletteWithID(paletteID);
        // Null, empty or all-grey changes leave the palette chosen by id in place. Otherwise the
        // changes go into the palette at index 0, which has to be applied again to show them.
        if (changes is { ColourOverrides.Count: > 0, AllColoursGrey: false })
        {
            palettes.Palettes[0].ImportOverrideColours(changes);
            palettes.ApplyPaletteWithIndex(0);
        }
    }

    private void SetupHeader(string path)
    {
        if (string.IsNullOrWhiteSpace(path))
        {
            // A missing path isn't fatal: the popup keeps its own title and description.
            Log.Error($"[{GetType().Name}]: No header resource path set for this popup {Campaign.Id}");
            return;
        }

        var template = CampaignConfigHelper.Asset(CampaignFolders.Headers, path);
        // A template that isn't found and one without a CampaignGenericShopHeader end the same
        // way, with the popup's own texts kept.
        if (template?.Make(HeaderContainer).Get<CampaignGenericShopHeader>() is not { } header)
        {
            Log.Error($"[{GetType().Name}]: No header prefab could be found at the given path {CampaignFolders.Headers}{path}"
                + $" for this popup {Campaign.Id}, ");
            return;
        }

        // The old texts must be hidden before Parts is pointed at the header's, or the new ones
        // would be hidden instead.
        Parts.Title?.Object.Active = Parts.Description!.Object.Active = false;
        (Parts.Title, Parts.Description) = (header.TitleText, header.DescText);
        // The base call has already run with the old texts, so the words are set again to reach
        // the header's.
        SetupTexts();
    }
}

/// <summary>The art and the words above such offers.</summary>
public sealed class CampaignGenericShopHeader : SceneComponent
{
    public required Text TitleText { get; init; }

    public required Text DescText { get; init; }
}

/// <summary>A main reward with further ones, in the popup's colours.</summary>
public sealed class CampaignGenericShopBundleItem : CampaignOfferBase
{
    public required DynamicPaletteCollection PaletteCollection { get; init; }
}

public sealed class CampaignGenericShopCardPackItem : CampaignOfferBase
{
    protected override void SetupCustomRewards()
    {
        // Only the first reward is checked. An empty list fails the pattern too, and then no
        // rewards are set up at all.
        if (Campaign.CustomRewards is [var first, ..] && RewardUtil.IsRewardCardPackType(first))
        {
            base.SetupCustomRewards();
        }
        else
        {
            Log.Error($"[{GetType().Name}] Error: Attempting to initialise CampaignGenericShopCardPackItem with an event reward"
                + " that's not a card pack");
        }
    }
}
