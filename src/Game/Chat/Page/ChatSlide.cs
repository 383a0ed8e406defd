using Global.ChatSystem;
using Global.ChatSystem.UI;

namespace Global;

/// <summary>The conversation with the opponent, over the match.</summary>
[Awaits(Feature.Tutorial, "ChatWelcomeMessage: the guide greets an empty chat until a message, the field or the menu sends her away")]
public sealed class ChatSlide : SlideBase
{
    public required ChatTitleBar TitleBar { get; init; }

    public required ChatMessageManager Messages { get; init; }

    public required ChatBlockManager BlockManager { get; init; }

    public required ChatOptionsMenu Options { get; init; }

    public required Button OptionsButton { get; init; }

    public required Button CloseButton { get; init; }

    protected override void Wake()
    {
        var slides = SlidesScript.getInstance();
        OptionsButton.Clicked += Options.Open;
        CloseButton.Clicked += slides.GoBack;
        slides.SlideUnloading += WhileAlive<SlideType>(_ => Messages.ChatInput.Deactivate());
        Object.Opacity = 0;
        Object.FadeTo(1, Motion.Dim);
    }

    protected override void Start()
    {
        TitleBar.SetOpponentNameAndAvatar();
        BlockManager.CheckBlockStatus();
    }

    protected override void Destroyed() => ChatController.Instance?.ChatSlideDestroyed();
}
