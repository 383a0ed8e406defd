/*
 * Connects the main sheet of the privacy controls to its two further steps. Wake attaches the
 * clicks, Open reports the visit, and Enable sets the texts. The steps open over this sheet, which
 * isn't closed for them.
 */
namespace KovCenterTool;

/// <summary>Offers a copy of the player's data, and its removal.</summary>
public sealed class DataManagementWrapper : AbstractViewWrapper
{
    public required TitleElement Title { get; init; }

    public required TextElement Description { get; init; }

    public required ButtonElement RequestDataButton { get; init; }

    public required ButtonElement RemoveDataButton { get; init; }

    public required Clickable CloseButton { get; init; }

    public required RequestDataView RequestDataView { get; init; }

    public required RemoveDataView RemoveDataView { get; init; }

    public override void Open(Language language)
    {
        base.Open(language);
        KovCenter.Report("privacy_controls_view");
    }

    protected override void Wake()
    {
        // Attached here and not in Enable, which would add the handlers again whenever the sheet
        // is shown.
        RequestDataButton.OnClick += RequestDataView.Open;
        RemoveDataButton.OnClick += RemoveDataView.Open;
        CloseButton.Clicked += Close;
    }

    protected override void Enable()
    {
        // Set at each enabling, so the texts follow a change of language.
        Title.Localise("data_management_title");
        Description.Localise("data_management_description");
        RequestDataButton.Localise("request_data_title");
        RemoveDataButton.Localise("remove_data_title");
    }
}
