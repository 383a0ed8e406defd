/// <summary>Says at which level the chat opens.</summary>
public sealed class ChatExplanationPopup02 : PopUp
{
    public required Text DescriptionText { get; init; }

    public required Button OkButton { get; init; }

    /// <summary>
    /// Has to run before the text says anything: the template leaves it empty, and only the caller
    /// knows the level.
    /// </summary>
    public void Init(int requiredLevel) => DescriptionText.Translate("chat_setting_enable_description_xp", requiredLevel);

    protected override void Wake() => OkButton.Clicked += DismissPopup;
}
