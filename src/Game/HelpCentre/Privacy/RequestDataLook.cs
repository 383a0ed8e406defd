/*
 * Builds the sheet for requesting a copy of the player's data and returns the view that drives it.
 * The email field and the status are placed on the sheet and also given to the view, so both work
 * on the same objects.
 */
namespace KovCenterTool;

internal static class RequestDataLook
{
    public static RequestDataView Make(PrivacyManager privacy)
    {
        var (parts, send) = (new SheetParts("head-data-copy"), Buttons.Primary());
        var (email, status) = (DataManagementLook.Email(), DataManagementLook.Status());
        var sheet = new OverlaySheet(parts.Builder.Close().Add(email.Object, gap: 26).Add(status.Object, gap: 24).Button(send, "Send"));
        // The view is added in this very initializer, so Get finds it.
        return new SceneObject("RequestDataView")
        {
            sheet,
            new RequestDataView
            {
                PrivacyManager = privacy,
                Title = parts.Title,
                Description = parts.Description,
                CloseButton = sheet.CloseButton,
                Status = status,
                EmailInput = email,
                SendButton = SheetParts.Element(send),
            },
        }.Get<RequestDataView>()!;
    }
}
