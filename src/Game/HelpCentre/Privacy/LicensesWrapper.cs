namespace KovCenterTool;

/// <summary>What the game contains of others, in their own words.</summary>
public sealed class LicensesWrapper : AbstractViewWrapper
{
    public required TitleElement Title { get; init; }

    public required TextElement Body { get; init; }

    public required ButtonElement OkButton { get; init; }

    public required Clickable CloseButton { get; init; }

    protected override void Wake()
    {
        OkButton.OnClick += Close;
        CloseButton.Clicked += Close;
    }

    protected override void Enable()
    {
        Title.Localise("licenses_title");
        OkButton.Localise("ok");
        Body.Text = KovCenterSettings.Licenses;
    }
}
