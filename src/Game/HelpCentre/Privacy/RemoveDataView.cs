/*
 * Draws the player's data removal in one of two states: a default one that offers the removal,
 * with an optional email to notify, and a pending one that offers to take it back. Remove checks
 * the email and opens the confirmation, whose first callback sends the request. Both the request
 * and its cancellation draw the expected state at once and go back if the answer is a refusal.
 * Answers about the latest status arrive in OnDataRequestStatusResponse, which hands the time of
 * the request to the model, from which the days remaining are read.
 */
using KovCentralTool;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>Asks for the removal of the player's data, counts the days until then, and takes it back.</summary>
public sealed class RemoveDataView : AbstractDataManagementView
{
    private const string NoWayBack = "remove_data_cannot_be_undone_status";

    public required StatusElement Status { get; init; }

    public required ButtonElement RemoveButton { get; init; }

    public required ButtonElement CancelRemovalButton { get; init; }

    public required ToggleElement EmailToggle { get; init; }

    public required InputTextElement EmailInput { get; init; }

    public required RemoveDataConfirmationView ConfirmationView { get; init; }

    /// <summary>
    /// Built on first use, because PrivacyManager is set by the object initializer and is not there
    /// yet when field initializers run.
    /// </summary>
    private RemoveDataModel Model => field ??= new RemoveDataModel(PrivacyManager);

    public override void Open()
    {
        Log.Info("REMOVE DATA VIEW");
        base.Open();
        KovCenter.Report("remove_data_view");
    }

    protected override void OnCreate()
    {
        CloseButton.Clicked += Close;
        RemoveButton.OnClick += Remove;
        CancelRemovalButton.OnClick += CancelRemoval;
        EmailToggle.onToggleValueChanged += AskForEmail;
        EmailToggle.Toggle.Clicked += () => AudioManager.instance?.PlaySound("UIClickForward");
        // Nothing typed asks for an address, "abc" is called invalid, and a valid address brings
        // the warning back.
        EmailInput.InputField.Field.Changed += text =>
            Status.Localise(text == "" ? "enter_your_email" : text.IsValidEmail() ? NoWayBack : "invalid_email");
    }

    protected override void Enable()
    {
        Title.Localise("remove_data_title");
        Description.Localise("remove_data_description");
        RemoveButton.Localise("remove_data_title");
        CancelRemovalButton.Localise("cancel_data_removal");
        EmailToggle.Localise("notify_me_via_email_when_done");
        DrawDefaultState();
        ShowStatus();
    }

    protected override void OnDataRequestStatusResponse(PrivacyResponseModel response)
    {
        if (response is not { Success: true, DataRemovalStatus: { } status })
        {
            // An answer that changes nothing leaves alone what the player has typed meanwhile, and no answer ends no removal.
            if (response.Success && !RemoveButton.Object.Active)
            {
                DrawDefaultState();
            }

            return;
        }

        // Comes before the drawing, since DrawPendingState asks the model for the days remaining.
        Model.UpdateDataRemovalProcessingTime(status.timeCreated);
        if (status.GetState() == DataRequestState.Pending)
        {
            DrawPendingState();
        }
    }

    private void AskForEmail(bool isOn)
    {
        EmailInput.Text = "";
        EmailInput.Object.Active = isOn;
        // Written last, so that this line stands even if clearing the field above raises Changed,
        // whose handler writes a status too.
        Status.Localise(isOn ? "enter_your_email" : NoWayBack);
    }

    private void Remove()
    {
        var email = EmailToggle.IsOn ? EmailInput.Text : null;
        // With the toggle off the email is null, the comparison gives true and the removal goes on
        // without one. Only an address that was asked for and is invalid stops here.
        if (email?.IsValidEmail() != false)
        {
            ConfirmationView.Open(Confirmed, DrawDefaultState, email);
        }

        void Confirmed()
        {
            DrawPendingState();
            Model.RequestDataRemoval(email, isAgreed =>
            {
                if (!isAgreed)
                {
                    // Goes before the error, because the default state writes its own status line
                    // and would cover it.
                    DrawDefaultState();
                    Status.ShowError("request_failed");
                }
            });
            GetLatestDataRequestStatus();
        }
    }

    private void CancelRemoval()
    {
        DrawDefaultState();
        Model.CancelDataRemoval(isAgreed =>
        {
            if (!isAgreed)
            {
                // The days come back as the heading, and the failure takes the place of the usual
                // note below them.
                DrawPendingState("request_failed");
            }
        });
        GetLatestDataRequestStatus();
    }

    private void DrawDefaultState()
    {
        ShowControls(isPending: false);
        EmailToggle.IsOn = false;
        // Called directly, so that the field is emptied and hidden even where the toggle was off
        // already and reports no change.
        AskForEmail(false);
    }

    private void DrawPendingState(string note = "data_removal_pending_status")
    {
        ShowControls(isPending: true);
        EmailInput.Hide();
        var days = Model.GetNumberOfDaysRemaining();
        // 0 and 1 take the singular text, 2 and more the plural.
        var remaining = string.Format(Localisation.GetString(days < 2 ? "day_remaining" : "days_remaining"), days);
        Status.ShowNote(remaining + ".", Localisation.GetString(note));
    }

    private void ShowControls(bool isPending)
    {
        // The remove button also serves as the mark of the state: OnDataRequestStatusResponse
        // takes its being hidden to mean that a pending removal is drawn.
        RemoveButton.Object.Active = EmailToggle.Object.Active = !isPending;
        CancelRemovalButton.Object.Active = isPending;
    }
}
