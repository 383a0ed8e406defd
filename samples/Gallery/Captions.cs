namespace Game.Gallery;

/// <summary>The lines of text between the widgets.</summary>
internal static class Captions
{
    public static readonly Font Heading = Fonts.Heading with { Size = 26 };
    public static readonly Font Note = Fonts.Body with { Size = 21 };

    /// <summary>One line with its baseline at y; x is its left end, middle or right end.</summary>
    public static SceneObject Write(string words, Font font, float x, float y, Align align = Align.Left)
    {
        const float Room = 1200;
        var left = align switch { Align.Left => x, Align.Right => x - Room, _ => x - Room / 2 };
        return new SceneObject(words, Box.At(left, y - 0.3f * font.Size - 20, Room, 40))
        {
            new Text { Content = words, Font = font, Colour = Colours.Text, Align = align },
        };
    }
}
