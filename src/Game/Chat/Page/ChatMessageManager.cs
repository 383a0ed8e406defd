using Global.ChatSystem.UI;
using ThreadMessage = BrastelApi.ChatMessage;

namespace Global.ChatSystem;

/// <summary>Gives each message of the thread its bubble, once, and sends what the player writes.</summary>
public sealed class ChatMessageManager : SceneComponent
{
    /// <summary>The service's time of the newest message dealt with. Not its place in the list: long threads are cut.</summary>
    private long handledUntil;

    public required ChatInputLine ChatInput { get; init; }

    public required ChatBubbleSpawner Spawner { get; init; }

    /// <summary>Fills a page that has just opened with the newest messages, those that are still on their way too.</summary>
    public void ShowHistory(List<ThreadMessage> messages, int maximum)
    {
        handledUntil = messages.SkipLast(maximum).LastOrDefault(message => message.IsConfirmed)?.Timestamp ?? 0;
        UpdateMessageList(messages);
        foreach (var waiting in messages.Where(message => !message.IsConfirmed))
        {
            Spawner.PutMessageOnScreen(new ChatMessage(waiting));
            if (waiting.IsRefused)
            {
                MarkUnsent(waiting.Message ?? "");
            }
        }
    }

    public void UpdateMessageList(List<ThreadMessage> messages)
    {
        foreach (var message in messages.FindAll(message => message.IsConfirmed && message.Timestamp > handledUntil))
        {
            handledUntil = message.Timestamp;
            Spawner.PutMessageOnScreen(new ChatMessage(message));
        }
    }

    public void SendMessageFromSelf()
    {
        var text = ChatInput.text;
        ChatInput.ClearText();
        SendMessageFromSelf(text);
    }

    public void SendMessageFromSelf(string? text)
    {
        if (!string.IsNullOrWhiteSpace(text))
        {
            Spawner.PutMessageOnScreen(new ChatMessage(text, Clock.Current.LocalNow, isFromLocalPlayer: true, isTempMessage: true));
            ChatController.Instance?.SendChat(text);
        }
    }

    public void MarkUnsent(string text) => Spawner.WaitingFor(text)?.ShowUnsent(retry: () => ChatController.Instance?.SendAgain(text));

    protected override void Wake() => ChatInput.Sent += SendMessageFromSelf;
}
