/*
 * Takes an email address, requests a copy of the player's data for it and draws how that request
 * stands. Send draws the pending state before the answer is there. The answer then runs through
 * OnDataRequestStatusResponse, the same path as a status that is looked up, which picks the
 * default, pending or ready drawing. Draw sets the description and the controls for all three, and
 * each caller writes the status after it.
 */
using MorlenConnector;

namespace KovCenterTool;

/// <summary>Has a locked copy of the player's data sent to an address, and shows its password.</summary>
public sealed class RequestDataView : AbstractDataManagementView
{
    public required StatusElement Status { get; init; }

    public required InputTextElement EmailInput { get; init; }

    public required ButtonElement SendButton { get; init; }

    public override void Open()
    {
        base.Open();
        KovCenter.Report("request_data_view");
    }

    protected override void OnCreate()
    {
        CloseButton.Clicked += Close;
        SendButton.OnClick += Send;
        EmailInput.InputField.Field.Submitted += _ => Send();
        EmailInput.InputField.Field.Changed += text => Status.Localise(text.IsValidEmail() ? "press_ok" : "enter_your_email");
    }

    protected override void Enable()
    {
        Title.Localise("request_data_title");
        DrawDefaultState();
        ShowStatus();
    }

    protected override void OnDataRequestStatusResponse(PrivacyResponseModel response)
    {
        // A failed answer, or one without a data dump, leaves the screen as it stands. Send deals
        // with its own failures after this returns.
        if (response is not { Success: true, DataDumpStatus: { } status })
        {
            return;
        }

        // Set before the drawing, so that the status line written below outlasts anything the
        // Changed handler writes. An expired request keeps its address for another try.
        EmailInput.Text = status.email ?? "";
        switch (status.GetState())
        {
            case DataRequestState.None or DataRequestState.Expired:
                DrawDefaultState();
                break;
            case DataRequestState.Pending:
                DrawPendingState();
                break;
            case DataRequestState.Ready:
                Draw("request_data_ready_description", canSend: false);
                if (status.folder is { } folder)
                {
                    // A long path breaks between its names.
                    var path = folder.Replace("/", "/\u200B").Replace("\\", "\\\u200B");
                    Description.Text = string.Format(Localisation.GetString("request_data_ready_here"), path);
                }

                // ShowSecret takes the last line for the password, so the localised text has to
                // end with the placeholder on its own line.
                Status.ShowSecret(string.Format(Localisation.GetString("data_ready_description_status"), status.password));
                break;
        }
    }

    private void Send()
    {
        // Checked here because both the button and the submitted field lead to this method,
        // whatever has been typed.
        if (!EmailInput.Text.IsValidEmail())
        {
            KovCenter.Report("request_data_invalid_ok_button");
            Status.ShowError("invalid_email");
            return;
        }

        KovCenter.Report("request_data_ok_button");
        DrawPendingState();
        PrivacyManager.RequestDataDump(EmailInput.Text, answer =>
        {
            OnDataRequestStatusResponse(answer);
            if (!answer.Success)
            {
                // The default state writes "enter_your_email", so the error has to follow it.
                DrawDefaultState();
                Status.ShowError("request_failed");
            }
        });
    }

    private void DrawDefaultState()
    {
        Draw("request_data_description", canSend: true);
        Status.Localise("enter_your_email");
        SendButton.Localise("ok");
    }

    private void DrawPendingState()
    {
        Draw("request_data_pending_description", canSend: false);
        Status.ShowNote(Localisation.GetString("your_request_is_pending_status"));
    }

    private void Draw(string description, bool canSend)
    {
        Description.Localise(description);
        // One flag for both, so the address cannot be edited while there is no button to send it.
        SendButton.Object.Active = EmailInput.InputField.Field.Interactable = canSend;
    }
}
