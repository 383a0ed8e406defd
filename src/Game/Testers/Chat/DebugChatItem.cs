/*
 * Shows one chat thread as a row with its type, words, id and number of messages. SetChatThread
 * fills the row and remembers the thread, which BtnPress later hands to the chat. The words come
 * from the id, so a thread reads the same wherever it is shown.
 */
using BrastelApi;

namespace Global.ChatSystem.DebugUI;

/// <summary>A thread in the list; a click makes it the chat's own.</summary>
internal sealed class DebugChatItem : SceneComponent
{
    private static readonly SKColor Current = new(255, 200, 255);

    /// <summary>
    /// Null until SetChatThread has run; until then a click does nothing.
    /// </summary>
    private ChatThread? chatThread;

    public required Clickable Button { get; init; }

    public required Panel ItemBg { get; init; }

    public required Text RoomTypeText { get; init; }

    public required Text RandomWordsText { get; init; }

    public required Text ChatIdText { get; init; }

    public required Text MsgCountText { get; init; }

    public void SetChatThread(ChatThread thread)
    {
        chatThread = thread;
        // This stays only if the thread has no id.
        ChatIdText.Content = "???";
        if (thread.Id is { } id)
        {
            ChatIdText.Content = $"{id.LongId} ({ThreadWords.Time(thread.LastUpdated, "d MMM - HH:mm")})";
            RandomWordsText.Content = ThreadWords.GenerateRandomString(id.LongId);
            // Only the chat's own thread gets the special colour; the others keep the fill their
            // card was made with. The list makes a new item for each thread, so no colour is
            // carried over.
            ItemBg.Fill = id == ChatController.Instance?.GetChatThread()?.Id ? Current : ItemBg.Fill;
        }

        // The first letter stands for the type, so "duel" would show "D". A null or empty type
        // gives an empty text.
        RoomTypeText.Content = thread.Type is [var first, ..] ? $"{char.ToUpperInvariant(first)}" : "";
        // The letter shares its object with the pale square behind it, so an empty type hides
        // both.
        RoomTypeText.Object.Active = RoomTypeText.Content != "";
        MsgCountText.Content = $"{thread.Messages.Count}";
    }

    public void BtnPress()
    {
        // The page is left and the keyboard closed before the chat is given its new thread.
        if (chatThread != null)
        {
            SlidesScript.getInstance().GoBack();
            ChatMobileKeyboard.CloseKeyboard();
            ChatController.Instance?.ForceChatThread(chatThread);
        }
    }

    protected override void Wake() => Button.Clicked += BtnPress;
}
