/*
 * Previews one chat message in a bubble, as shortened text or as a sticker. DisplayChatMessage
 * sets the content, fits the box around it, activates the object and plays the opening clip, while
 * HideChatMessage only plays the closing one. Wake connects the click and keeps the bubble
 * inactive until the first message.
 */
using System.Globalization;
using Game.Chat;
using Global.ChatSystem.UI;

/// <summary>The beginning of a message, in a bubble below its sender's face. A click opens the chat.</summary>
public sealed class ChatMessageContainer : SceneComponent
{
    private const int MaxCharacters = 20;

    public required Text Text { get; init; }

    public required Picture Sticker { get; init; }

    public required ClipPlayer Clips { get; init; }

    public required ClickArea Area { get; init; }

    public bool IsMine { get; init; }

    public void DisplayChatMessage(string message)
    {
        var sticker = ChatStickerHandler.TryGetSticker(message);
        Sticker.Object.Active = sticker != null;
        // Without a sticker the picture keeps its last name, as it is inactive then.
        Sticker.Name = sticker ?? Sticker.Name;

        // What looks like one character is never cut in two.
        var characters = new StringInfo(sticker == null ? message.ReplaceLineEndings(" ") : "");
        // Exactly 20 text elements stay whole; of 25 the first 20 remain, followed by three dots.
        Text.Content = characters.LengthInTextElements > MaxCharacters
            ? characters.SubstringByTextElements(0, MaxCharacters) + "..."
            : characters.String;
        // The look is worked out from Text, so its content has to be set before.
        Box.CopyFrom(ChatButtonLook.PreviewAround(Text, IsMine));
        Object.Active = true;
        AudioManager.instance?.PlaySound("ChatOptionAppear");
        Clips.Play(ChatButtonLook.ShowPreview);
    }

    public void HideChatMessage()
    {
        AudioManager.instance?.PlaySound("ChatOptionDisappear");
        Clips.Play(ChatButtonLook.HidePreview);
    }

    public void PressChatBubble() => ChatController.Instance?.OpenChat();

    protected override void Wake()
    {
        Area.Clicked += PressChatBubble;
        Object.Active = false;
    }
}
