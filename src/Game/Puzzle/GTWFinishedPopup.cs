namespace GuessTheWord;

/// <summary>All pictures are guessed. Its only way out leads on.</summary>
public sealed class GTWFinishedPopup : PopUp
{
    public required Button ConfirmButton { get; init; }

    public void Confirm()
    {
        DismissPopup();
        GTWController.GTWFinishedPopupDismissed();
    }

    public override void EscapeClicked() { }

    protected override void Wake() => ConfirmButton.Clicked += Confirm;
}
