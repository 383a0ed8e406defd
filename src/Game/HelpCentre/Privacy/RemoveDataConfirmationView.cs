/*
 * Shows a last question and passes the answer to whoever opened it. Open stores the two callbacks
 * and writes the description; the buttons, attached once in OnCreate, run the stored callback
 * through Answer, which then closes the view.
 */
namespace KovCenterTool;

/// <summary>Asks once more before a removal is requested.</summary>
public sealed class RemoveDataConfirmationView : AbstractDataManagementView
{
    private Action? confirmed;
    private Action? cancelled;

    public required ButtonElement ConfirmButton { get; init; }

    public required ButtonElement CancelButton { get; init; }

    public void Open(Action confirm, Action cancel, string? email)
    {
        Open();
        (confirmed, cancelled) = (confirm, cancel);
        // Written afresh at each opening, so an address added the last time doesn't stay.
        Description.Localise("remove_data_confirmation_description");
        if (!email.IsNullOrEmpty())
        {
            Description.Text += $"\n\n{Localisation.GetString("notify_me_via_email_when_done")}\n{email}";
        }

        KovCenter.Report("remove_data_confirmation_view");
    }

    protected override void OnCreate()
    {
        // The fields are read at the click, not here, where they are still null. So the handlers
        // serve the callbacks of the latest Open.
        ConfirmButton.OnClick += () => Answer("remove_data_confirmation_button", confirmed);
        CancelButton.OnClick += () => Answer("remove_data_cancel_button", cancelled);
        // Closing counts as cancelling. Escape and a click beside the frame press this button too.
        CloseButton.Clicked += () => Answer("remove_data_close_button", cancelled);
    }

    protected override void Enable()
    {
        Title.Localise("remove_data_confirmation_title");
        ConfirmButton.Localise("confirm");
        CancelButton.Localise("cancel");
    }

    private void Answer(string element, Action? action)
    {
        KovCenter.Report(element);
        action?.Invoke();
        Close();
    }
}
