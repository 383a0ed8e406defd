/// <summary>A message that only code can close.</summary>
public sealed class UnDismissableMessagePopup : MessagePopup
{
    public void Initialize(string description, bool showError) => Show(description, showError);

    public override void EscapeClicked() { }
}
