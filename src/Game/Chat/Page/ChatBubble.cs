using System.Globalization;

namespace Global.ChatSystem.UI;

/// <summary>One message or sticker. It gets its time when the service has it.</summary>
public sealed class ChatBubble : SceneComponent
{
    private string content = "";
    private Action? sendAgain;

    public required Text Time { get; init; }

    /// <summary>In place of the time when the message didn't arrive: it sends it once more.</summary>
    public required Button RetryButton { get; init; }

    public bool IsUnsent => RetryButton.Object.Active;

    public void SetMessage(ChatMessage message)
    {
        content = message.messageContent;
        Time.Content = message.isTempMessage ? "" : message.dateSent.ToString("HH:mm", CultureInfo.InvariantCulture);
        RetryButton.Object.Active = false;
    }

    public bool TextMatches(string text) => text == content;

    public void ShowUnsent(Action retry)
    {
        sendAgain = retry;
        RetryButton.Object.Active = true;
    }

    protected override void Wake() => RetryButton.Clicked += () =>
    {
        RetryButton.Object.Active = false;
        sendAgain?.Invoke();
    };
}
