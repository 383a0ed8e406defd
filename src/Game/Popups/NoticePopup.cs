/// <summary>A popup that is all look: its button closes it, and so does Escape.</summary>
public sealed class NoticePopup : PopUp
{
    public required Button ContinueButton { get; init; }

    public override void EscapeClicked() => DismissPopup();

    protected override void Wake() => ContinueButton.Clicked += DismissPopup;
}
