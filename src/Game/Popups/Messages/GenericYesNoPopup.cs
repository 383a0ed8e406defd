/// <summary>A question with two answers. Escape says no; the close button says nothing.</summary>
public sealed class GenericYesNoPopup : MessagePopup
{
    /// <summary>
    /// Nothing in this class closes the popup on confirm, so the action passed for it must do that.
    /// </summary>
    public required Button ConfirmButton { get; init; }

    public required Button DenyButton { get; init; }

    public void Initialize(
        string description,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError) =>
        InitializeWithTitle(description, null, confirmButtonText, denyButtonText, confirmButtonAction, denyButtonAction, showError);

    /// <summary>
    /// A null title makes Show pick one by showError: "popup_error_title" for true,
    /// "popup_info_title" for false.
    /// </summary>
    public void InitializeWithTitle(
        string description,
        string? title,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError)
    {
        Show(description, showError, title);
        ConfirmButton.Label = confirmButtonText;
        DenyButton.Label = denyButtonText;
        // Both actions are added to the buttons and not swapped in, so initialize a popup once; a
        // second call would leave the first pair attached as well.
        ConfirmButton.Clicked += confirmButtonAction;
        DenyButton.Clicked += denyButtonAction;
    }

    /// <summary>
    /// Goes through the button, so the deny action runs just as on a press.
    /// </summary>
    public override void EscapeClicked() => DenyButton.Click();
}
