/*
 * Builds the pieces that ChatBubbleSpawner stacks: bubbles with words, stickers and date chips.
 * Make chooses between Words and Sticker, which size the piece and let Side choose its horizontal
 * place, and then adds time, retry button, face and clip. Each piece is made at height 0, and the
 * spawner moves it down to its place.
 */
using Global.ChatSystem;
using Global.ChatSystem.UI;

namespace Game.Chat;

/// <summary>What stands in a conversation. All begin at its top; the player's lie on the left, as the player's face does.</summary>
internal static class ChatBubbleLook
{
    public const float Width = 702;

    private const float FaceSize = 52;
    private const float SpaceForPortrait = FaceSize + 8;
    /// <summary>
    /// 18 + 52 + 8 = 78 between the column's edge and the bubble, kept free even where no face is
    /// shown, so bubbles of one speaker line up.
    /// </summary>
    private const float Margin = 18 + SpaceForPortrait;
    private const float Padding = 30;
    private const float WidestText = 440;
    private const float TimeRoom = 70;
    private const float StickerSize = 168;

    private static readonly Clip Pop = new("ChatBubblePop", 0.25f) { ClipTrack.Scale("", (0, 0.4f), (0.25f, 1, Ease.OutBack)) };

    private static readonly Clip Wobble = new("ChatStickerWobble", 0.7f)
    {
        ClipTrack.Scale("", (0, 0.4f), (0.25f, 1, Ease.OutBack)),
        ClipTrack.Angle("Picture", (0.2f, 0), (0.35f, 6), (0.55f, -6), (0.7f, 0)),
    };

    /// <param name="speaker">Their face stands beside it; none where it goes on with what they said before.</param>
    /// <param name="isNew">It pops out of its sharp corner.</param>
    public static ChatBubble Make(ChatMessage message, DisplayUser? speaker, bool isNew)
    {
        var isMine = message.isFromLocalPlayer;
        var sticker = ChatStickerHandler.TryGetSticker(message.messageContent);
        var place = sticker != null ? Sticker(sticker, isMine) : Words(message.messageContent, isMine);
        var (width, height) = (place.Box.Width, place.Box.Height);
        // The opponent's sticker lies at the right of its box, so its time takes the first 70
        // units on the left. Elsewhere the time ends 24 before the right edge.
        var timeEnd = sticker != null && !isMine ? TimeRoom : width - 24;
        var bubble = new ChatBubble
        {
            Time = new Text { Font = Fonts.Label, Colour = Colours.TextSoft, Align = Align.Right },
            RetryButton = new Button { Kind = ButtonKind.Primary, Icon = "signs/arrows-clockwise-bold", IconSize = 28, Side = 4 },
        };
        place.Add(new SceneObject("Time", Box.At(timeEnd - TimeRoom, height - 54, TimeRoom, 30)) { bubble.Time });
        place.Add(new SceneObject("Retry", Box.At(width - 76, height - 70, 50, 50)) { bubble.RetryButton });
        // Adding the component makes the piece its Object, which the spawner needs for placing it.
        place.Add(bubble);
        // Held at the upper corner next to the speaker's face, so the clip's scaling grows from
        // there.
        place.Box.HeldAt(isMine ? 0 : 1, 1);
        if (speaker != null)
        {
            var face = new Portrait();
            // Seen from the column, the player's face stands at 78 - 60 = 18. The opponent's
            // bubble ends at 624 and the face begins 8 further on, at 632, and ends at 684, again
            // 18 from the edge.
            var x = isMine ? -SpaceForPortrait : width + SpaceForPortrait - FaceSize;
            place.Add(new SceneObject("Speaker", Box.At(x, 0, FaceSize, FaceSize)) { face });
            face.Show(speaker);
        }

        if (isNew)
        {
            place.Playing(sticker != null ? Wobble : Pop);
        }

        return bubble;
    }

    public static SceneObject Date(string day)
    {
        var words = new Text { Content = day, Font = Fonts.Chip };
        // The chip follows its text, with 20 to spare on both sides, and is centred in the column.
        var width = words.Measure().X + 40;
        return new SceneObject("Date", Box.At((Width - width) / 2, 0, width, 36))
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Pill },
            new SceneObject("Words") { words },
        };
    }

    private static SceneObject Words(string content, bool isMine)
    {
        var words = new Text { Content = content, Font = Fonts.Heading, Align = Align.Left, Wraps = true, BreaksEvenly = false };
        // Text measured at 100.3 gets 101 + 2 = 103, a little slack so that a single line doesn't
        // wrap. From 440 on it wraps, and the height is asked for that width.
        var width = Math.Min(WidestText, MathF.Ceiling(words.Measure().X) + 2);
        var height = words.HeightAt(width);
        // Room for the time is added beside the words: 103 + 60 + 70 = 233 wide, and 570 at most.
        var box = Side(isMine, width + 2 * Padding + TimeRoom, height + 44);
        var fill = isMine ? Colours.OwnRow : Colours.Pale;
        // The small square in the same fill lies over the rounded panel and makes the corner at
        // the speaker's face sharper.
        return new SceneObject("Message", box)
        {
            new Panel { Fill = fill, Radius = Radii.Sheet },
            new SceneObject("Corner", Box.At(isMine ? 0 : box.Width - 44, 0, 44, 44)) { new Panel { Fill = fill, Radius = 12 } },
            new SceneObject("Words", Box.At(Padding, 22, width, height)) { words },
        };
    }

    private static SceneObject Sticker(string picture, bool isMine) =>
        new("Sticker", Side(isMine, StickerSize + TimeRoom + 16, StickerSize))
        {
            House.Picture(picture, Box.At(isMine ? 0 : TimeRoom + 16, 0, StickerSize, StickerSize)),
        };

    /// <summary>
    /// The opponent's box is counted from the right: one 233 wide begins at 702 - 78 - 233 = 391.
    /// </summary>
    private static Box Side(bool isMine, float width, float height) =>
        Box.At(isMine ? Margin : Width - Margin - width, 0, width, height);
}
