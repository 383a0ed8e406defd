/*
 * Joins the parts of the chat page, which don't listen to each other themselves. Wake connects
 * clicks, typing and sending, and fades the page in; Start then fills the header and settles
 * whether the player may write. When the page goes, ChatController is told.
 */
using Global.ChatSystem;
using Global.ChatSystem.UI;

namespace Global;

/// <summary>The conversation with the opponent, over the match.</summary>
public sealed class ChatSlide : SlideBase
{
    public required ChatTitleBar TitleBar { get; init; }

    public required ChatWelcomeMessage WelcomeMessage { get; init; }

    public required ChatMessageManager Messages { get; init; }

    public required PresetMessageContainer Shelf { get; init; }

    public required ChatBlockManager BlockManager { get; init; }

    public required ChatOptionsMenu Options { get; init; }

    public required Button OptionsButton { get; init; }

    public required Button CloseButton { get; init; }

    protected override void Wake()
    {
        var slides = SlidesScript.getInstance();
        OptionsButton.Clicked += Options.Open;
        OptionsButton.Clicked += () => WelcomeMessage.HideMessage();
        Messages.ChatInput.Line.Field.Changed += _ => WelcomeMessage.HideMessage();
        Messages.ChatInput.Sent += Shelf.MakeRoom;
        CloseButton.Clicked += slides.GoBack;
        // Whichever slide unloads, its type is ignored: the greeting goes at once and the field
        // gives up its keys.
        slides.SlideUnloading += WhileAlive<SlideType>(_ =>
        {
            WelcomeMessage.HideMessage(instant: true);
            Messages.ChatInput.Deactivate();
        });
        Object.Opacity = 0;
        // The page is shown with snap, without sliding in, so this fade is its whole entrance.
        Object.FadeTo(1, Motion.Dim);
    }

    protected override void Start()
    {
        TitleBar.SetOpponentNameAndAvatar();
        BlockManager.CheckBlockStatus();
        // Read only after CheckBlockStatus, so that a blocked chat gets neither the greeting nor
        // an active field.
        if (BlockManager.Panel.Active)
        {
            WelcomeMessage.HideMessage(instant: true);
        }
        else
        {
            Messages.ChatInput.Activate();
        }
    }

    protected override void Paused(bool paused)
    {
        // Acts on coming back, not on leaving; the text in the field stays.
        if (!paused && ChatMobileKeyboard.isActive)
        {
            ChatMobileKeyboard.CloseKeyboard();
        }
    }

    protected override void Destroyed() => ChatController.Instance?.ChatSlideDestroyed();
}
