namespace Game.Statistics;

/// <summary>All places on the page that show the face or the name of one of the two rivals.</summary>
public sealed class RivalSide(PeopleColours colours)
{
    private readonly List<Portrait> portraits = [];
    private readonly List<Text> names = [];

    public PeopleColours Colours => colours;

    /// <summary>This week's.</summary>
    public Text Average { get; } = new() { Font = Fonts.Subheading, Align = Align.Right };

    public SceneObject Face(Box box, float ring = 0)
    {
        portraits.Add(new Portrait { Ring = ring, TakesHits = false });
        return StatsParts.Face(portraits[^1], box);
    }

    public Text Name(Font font, Align align)
    {
        names.Add(new Text { Font = font, Align = align, ShrinkTo = 0.7f });
        return names[^1];
    }

    public void Show(DisplayUser user, RivalStats thisWeek)
    {
        portraits.ForEach(portrait => portrait.Show(user));
        names.ForEach(name => name.Content = user.DisplayName);
        PlayerFigures.Write(Average, Figures.Counted(thisWeek.AverageGameScore));
    }
}
