namespace Global.ChatSystem.UI;

/// <summary>Where a message is written. Enter or the button sends it; Escape and a click elsewhere keep it.</summary>
public sealed class ChatInputLine : SceneComponent
{
    public event Action? Sent;

    public required InputField Line { get; init; }

    public required Button SendButton { get; init; }

    public string text
    {
        get => Line.Field.Value;
        set
        {
            Line.Field.Value = value;
            ShowState();
        }
    }

    public void Activate() => ChatMobileKeyboard.OpenKeyboard();

    public void Deactivate() => ChatMobileKeyboard.CloseKeyboard();

    public void ClearText() => text = "";

    protected override void Wake()
    {
        Line.Field.Limit = ChatMobileKeyboard.CharacterLimit;
        Line.Field.Changed += _ => ShowState();
        Line.Field.Submitted += _ => Send();
        SendButton.Clicked += Send;
        ShowState();
    }

    /// <summary>The next message can be written at once.</summary>
    private void Send()
    {
        Sent?.Invoke();
        After(0, Activate);
    }

    /// <summary>With no words to keep, Escape leaves the chat at once.</summary>
    private void ShowState() => (SendButton.Interactable, Line.Field.PassesEscape) = (!string.IsNullOrWhiteSpace(text), text == "");
}
