/*
 * Fills the plate from the settings whenever TrackingWrapper calls UpdateUi. The logo's colour
 * comes from the entry shared with the popup, and all else from plateConfig.
 */
namespace KovCenterTool;

/// <summary>Stands around the system's question and points at it.</summary>
public sealed class TrackingPlateContainer : SceneComponent
{
    public required LogoElement Logo { get; init; }

    public required TextElement Title { get; init; }

    public required TextElement Description { get; init; }

    public required Picture Arrow { get; init; }

    public void UpdateUi(IdfaOptInConfig config, Language language)
    {
        var plate = config.plateConfig;
        Logo.Color = config.logo.GetColor();
        Title.Show(plate.plateTitle, language, IdfaPlateConfig.DefaultPlateTitleKey);
        Description.Show(plate.plateDescription, language, IdfaPlateConfig.DefaultPlateDescKey);
        // Hiding the arrow doesn't skip its tint, so the colour is already right when later
        // settings show it again.
        Arrow.Object.Active = plate.plateArrow.enabled;
        Arrow.Tint = plate.plateArrow.GetColor();
    }
}
