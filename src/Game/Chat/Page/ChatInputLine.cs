namespace Global.ChatSystem.UI;

/// <summary>Where a message is written. Enter or the button sends it; Escape and a click elsewhere keep it.</summary>
public sealed class ChatInputLine : SceneComponent
{
    private const int LongestMessage = 450;

    public event Action? Sent;

    public required InputField Line { get; init; }

    public required Button SendButton { get; init; }

    public string text
    {
        get => Line.Field.Value;
        set
        {
            Line.Field.Value = value;
            ShowSendButton();
        }
    }

    public void Activate() => Line.Field.Focus();

    public void Deactivate() => Line.Field.Leave();

    public void ClearText() => text = "";

    protected override void Wake()
    {
        Line.Field.Limit = LongestMessage;
        Line.Field.Changed += _ => ShowSendButton();
        Line.Field.Submitted += _ => Send();
        SendButton.Clicked += Send;
        ShowSendButton();
    }

    /// <summary>The next message can be written at once.</summary>
    private void Send()
    {
        Sent?.Invoke();
        After(0, Activate);
    }

    private void ShowSendButton() => SendButton.Interactable = !string.IsNullOrWhiteSpace(text);
}
