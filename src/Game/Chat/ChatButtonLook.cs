/*
 * Builds the chat part of the match screen and wires its pieces together. Make creates the
 * buttons, the unread badge, the thread, the tip and both preview bubbles first, because the same
 * instances go into the scene tree and into the ChatController that drives them. The clips and
 * PreviewAround describe how a preview bubble appears, disappears and is placed.
 */
using Game.Match.Header;
using Global.ChatSystem;
using Global.ChatSystem.UI;
using MatchMain;

namespace Game.Chat;

/// <summary>What a match shows of the chat: a button beside the opponent, and a bubble for what they have just said.</summary>
internal static class ChatButtonLook
{
    private const float RightEdge = 716;

    /// <summary>
    /// Opacity is full after 0.1 seconds while the scale still grows from 0.6 to 1 until 0.25.
    /// </summary>
    public static readonly Clip ShowPreview = new("QuickChat_PlayerResponse_Show", 0.25f)
    {
        ClipTrack.Scale("", (0, 0.6f), (0.25f, 1, Ease.OutBack)),
        ClipTrack.Opacity("", (0, 0), (0.1f, 1)),
    };

    /// <summary>
    /// The object stays active until 0.149 and is switched off at 0.15, when the fade has ended;
    /// switching it off sooner would cut the fade short.
    /// </summary>
    public static readonly Clip HidePreview = new("QuickChat_PlayerResponse_Hide", 0.15f)
    {
        ClipTrack.Opacity("", (0, 1), (0.15f, 0)),
        ClipTrack.Active("", (0.149f, 1), (0.15f, 0)),
    };

    /// <summary>
    /// Shared by three buttons, which can lie on one another because ChatController.Offer leaves at
    /// most one of them active.
    /// </summary>
    public static Box ButtonPlace => Box.At(670, 44, 60, 60);

    public static SceneObject Make()
    {
        var chat = HeadLook.Disc("signs/chat-circle-dots-fill");
        // Two discs with the same picture, since each is a button of its own that is shown and
        // clicked separately.
        var (explanation, nobody) = (HeadLook.Disc("signs/chat-circle-slash-fill"), HeadLook.Disc("signs/chat-circle-slash-fill"));
        var alert = new UnreadChatCountIcon { Count = new Badge { TakesHits = false } };
        var (thread, tip) = (new ChatThreadManager(), Tip());
        var previews = new ChatPreviewBubbleManager { OpponentBubble = Preview(isMine: false), MyBubble = Preview(isMine: true) };
        return new SceneObject("Chat")
        {
            new SceneObject("ChatButton", ButtonPlace)
            {
                chat,
                new SceneObject("Unread", Box.At(36, -10, 32, 32)) { alert.Count, alert },
            },
            new SceneObject("ChatExplanation", ButtonPlace) { explanation },
            new SceneObject("NoChat", ButtonPlace) { nobody, new ToolTip { Button = nobody, Tooltip = tip } },
            tip,
            previews.OpponentBubble.Object,
            previews.MyBubble.Object,
            thread,
            previews,
            new ChatController
            {
                ChatButton = chat,
                ChatExplanationButton = explanation,
                ChatToolTipButton = nobody,
                NewMessageAlert = alert,
                Thread = thread,
                PreviewBubbles = previews,
            },
        };
    }

    /// <summary>
    /// As wide as its words, hanging from its speaker's face. It has the room beside the round's title and above the squares.
    /// </summary>
    public static Box PreviewAround(Text words, bool isMine)
    {
        const float Edge = 24;
        // The words get 40 units of room within the limits: 100 wide gives 140 and is raised to
        // 150, 180 gives 220, and 300 gives 340 and is cut to 260.
        var width = Math.Clamp(words.Measure().X + 40, 150, 260);
        // The player's own bubble starts 24 from the left, the opponent's ends 24 from the right,
        // so each grows towards the middle.
        return Box.At(isMine ? Edge : Stage.Width - Edge - width, 128, width, 54);
    }

    private static ChatMessageContainer Preview(bool isMine)
    {
        var container = new ChatMessageContainer
        {
            Text = new Text { Font = Fonts.Small, ShrinkTo = 0.8f },
            Sticker = new Picture { TakesHits = false },
            Clips = new ClipPlayer(ShowPreview, HidePreview),
            Area = new ClickArea(),
            IsMine = isMine,
        };
        // The new object needs no variable, as Make reaches it through the container's Object.
        // Only the bubble's shape is mirrored for the player's own side; words and sticker are its
        // siblings and stay readable.
        _ = new SceneObject(isMine ? "OwnChatPreview" : "ChatPreview")
        {
            new SceneObject("Bubble", new Box { AnchorMin = new(0), AnchorMax = new(1), Scale = new(isMine ? -1 : 1, 1) })
            {
                new Bubble { Shadow = Shadows.Toast },
            },
            new SceneObject("Words", Box.Inset(16, 0, 16, 0)) { container.Text },
            new SceneObject("Sticker", Box.Sized(50, 50)) { container.Sticker },
            container.Area,
            container.Clips,
            container,
        };
        return container;
    }

    private static SceneObject Tip()
    {
        // Its right side lies on RightEdge: 716 - 440 puts the left side at 276.
        var tip = new SceneObject("NoChatTip", Box.At(RightEdge - 440, 138, 440, 96))
        {
            new Bubble { Shadow = Shadows.Toast, TakesHits = false },
            new SceneObject("Words", Box.Inset(30, 8, 30, 8)) { new Text { Key = "chat_nobody_there", Wraps = true, MaxLines = 2 } },
        };
        return tip.Hidden();
    }
}
