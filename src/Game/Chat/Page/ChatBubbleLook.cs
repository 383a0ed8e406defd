using Global.ChatSystem;
using Global.ChatSystem.UI;

namespace Game.Chat;

/// <summary>What stands in a conversation. All begin at its top; the player's lie on the left, as the player's face does.</summary>
internal static class ChatBubbleLook
{
    public const float Width = 702;

    private const float Margin = 26;
    private const float Padding = 34;
    private const float WidestText = 440;
    private const float TimeRoom = 66;
    private const float StickerSize = 140;

    public static ChatBubble Make(ChatMessage message)
    {
        var isMine = message.isFromLocalPlayer;
        var place = ChatStickerHandler.TryGetSticker(message.messageContent) is { } sticker
            ? Sticker(sticker, isMine)
            : Words(message.messageContent, isMine);
        var (width, height) = (place.Box.Width, place.Box.Height);
        var bubble = new ChatBubble
        {
            Time = new Text { Font = Fonts.Note, Colour = Colours.TextSoft, Align = Align.Right },
            RetryButton = new Button { Kind = ButtonKind.Primary, Icon = "signs/arrows-clockwise-bold", IconSize = 28, Side = 4 },
        };
        place.Add(new SceneObject("Time", Box.At(width - TimeRoom - 26, height - 54, TimeRoom, 30)) { bubble.Time });
        place.Add(new SceneObject("Retry", Box.At(width - 76, height - 70, 50, 50)) { bubble.RetryButton });
        place.Add(bubble);
        return bubble;
    }

    public static SceneObject Date(string day)
    {
        var words = new Text { Content = day, Font = Fonts.Chip };
        var width = words.Measure().X + 40;
        return new SceneObject("Date", Box.At((Width - width) / 2, 0, width, 36))
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Pill },
            new SceneObject("Words") { words },
        };
    }

    private static SceneObject Words(string content, bool isMine)
    {
        var words = new Text { Content = content, Font = Fonts.Button, Align = Align.Left, Wraps = true };
        var width = Math.Min(WidestText, MathF.Ceiling(words.Measure().X) + 2);
        var height = words.HeightAt(width);
        var box = Side(isMine, width + 2 * Padding + TimeRoom, height + 44);
        var fill = isMine ? Colours.OwnRow : Colours.Pale;
        return new SceneObject("Message", box)
        {
            new Panel { Fill = fill, Radius = Radii.Sheet },
            new SceneObject("Corner", Box.At(isMine ? 0 : box.Width - 44, 0, 44, 44)) { new Panel { Fill = fill, Radius = 12 } },
            new SceneObject("Words", Box.At(Padding, 22, width, height)) { words },
        };
    }

    private static SceneObject Sticker(string picture, bool isMine) =>
        new("Sticker", Side(isMine, StickerSize + TimeRoom + 30, StickerSize))
        {
            House.Picture(picture, Box.At(0, 0, StickerSize, StickerSize)),
        };

    private static Box Side(bool isMine, float width, float height) =>
        Box.At(isMine ? Margin : Width - Margin - width, 0, width, height);
}
