namespace Game.Look;

/// <summary>The game's type: one face in three weights.</summary>
public static class Fonts
{
    private const string Heavy = "Baloo2-ExtraBold.ttf";

    public static readonly Font Headline = new(Heavy, 116);
    public static readonly Font BigNumber = new(Heavy, 108);
    public static readonly Font SmallNumber = new(Heavy, 66);
    public static readonly Font Title = new(Heavy, 58);

    /// <summary>A title on the art of a popup.</summary>
    public static readonly Font ArtTitle = new(Heavy, 54);

    public static readonly Font Score = new(Heavy, 50);
    public static readonly Font ButtonLarge = new(Heavy, 48);
    public static readonly Font Points = new(Heavy, 44);
    public static readonly Font PopupTitle = Points;

    /// <summary>On two buttons that share a row.</summary>
    public static readonly Font Answer = new(Heavy, 36);
    public static readonly Font Button = new(Heavy, 34);
    public static readonly Font Heading = new(Heavy, 32);

    /// <summary>The first line of a row, and small buttons.</summary>
    public static readonly Font Subheading = new(Heavy, 28);
    public static readonly Font Body = new("Baloo2-SemiBold.ttf", 26);

    /// <summary>On a small card.</summary>
    public static readonly Font Name = new(Heavy, 24);
    public static readonly Font Chip = new(Heavy, 23);
    public static readonly Font Label = new("Baloo2-Bold.ttf", 22);

    /// <summary>The second line of a row.</summary>
    public static readonly Font Note = Body with { Size = 22 };

    /// <summary>Nothing is smaller.</summary>
    public static readonly Font Small = new(Heavy, 20);
}
