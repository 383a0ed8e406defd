namespace KovCenterTool;

/// <summary>What the game contains of others, in their own words.</summary>
public sealed class LicensesWrapper : ReadingWrapper
{
    protected override void Enable()
    {
        base.Enable();
        Sheet.Title.Localise("licenses_title");
        Sheet.Text.Show([KovCenterSettings.Licenses], ReadingLook.Paragraph);
    }
}
