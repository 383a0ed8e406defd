/// <summary>A message with one button.</summary>
public sealed class GenericMessagePopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    public void Initialize(string description, bool showError) => InitializeWithTitle(description, null, showError);

    /// <summary>
    /// The popup is dismissed before buttonAction runs, as Initialize adds DismissPopup to Clicked
    /// first.
    /// </summary>
    public void Initialize(string description, bool showError, Action buttonAction)
    {
        Initialize(description, showError);
        ContinueButton.Clicked += buttonAction;
    }

    /// <summary>
    /// Call it once per popup: each call adds another DismissPopup to the button. A null title
    /// gives the usual one for news or errors.
    /// </summary>
    public void InitializeWithTitle(string description, string? title, bool showError)
    {
        Show(description, showError, title);
        ContinueButton.Clicked += DismissPopup;
    }

    public override void EscapeClicked() => DismissPopup();
}
