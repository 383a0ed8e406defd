namespace Game.Widgets;

/// <summary>A picture with an amount beside it, or below it as for a prize.</summary>
public sealed class IconAmount : Widget
{
    private readonly Picture icon = new() { TakesHits = false };
    private readonly LineLayout line;

    public IconAmount(float iconSize = 36, bool below = false)
    {
        TakesHits = false;
        line = below ? new Column() : new Row { Spacing = 6 };
        line.Along = Place.Middle;
        Text = new Text { Font = below ? Fonts.Button : Fonts.Subheading };
        Parts.Add(line);
        Parts.Add(new SceneObject("Icon", Box.Sized(iconSize, iconSize)) { icon });
        Parts.Add(new SceneObject("Amount") { Text });
    }

    public string Icon { get => icon.Name; set => icon.Name = value; }

    /// <summary>The picture, for what flies from or to it.</summary>
    public SceneObject IconObject => icon.Object;

    /// <summary>For words other than a plain number.</summary>
    public Text Text { get; }

    public long Amount
    {
        get;
        set
        {
            field = value;
            Text.Number = value;
        }
    }

    /// <summary>Where the two lie in their box; in its middle unless told.</summary>
    public Place Along { get => line.Along; set => line.Along = value; }
}
