using Global.ChatSystem;

namespace Global;

public sealed partial class SlidesScript
{
    /// <summary>The score card becomes the conversation, so the page doesn't slide in.</summary>
    public void ShowChat() => Show<ChatSlide>(SlideType.Chat, showBackButton: false, snap: true);

    public ChatMessageManager? GetChatMessageManager() => GetCurrentSlide<ChatSlide>()?.Messages;

    public ChatBlockManager? GetChatBlockManager() => GetCurrentSlide<ChatSlide>()?.BlockManager;
}
