namespace Game.Widgets;

/// <summary>A person in a list, 702 x 90: place, portrait, name, a note below it, and a value or a button at the end.</summary>
public sealed class ListRow : Widget
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Text place = Line(Fonts.Heading, Align.Centre);
    private readonly Text name = Line(Fonts.Subheading, Align.Left);
    private readonly Text note = Line(Fonts.Note, Align.Left);
    private readonly Text value = Line(Fonts.Heading, Align.Right);
    private readonly SceneObject person;
    private bool isOwn;

    public ListRow()
    {
        Portrait = new Portrait();
        Parts.Add(new SceneObject("Place", Box.At(0, 24, 70, 40)) { place });
        person = new SceneObject("Person")
        {
            new SceneObject("Portrait", Box.At(18, 11, 68, 68)) { Portrait },
            new SceneObject("Name", Box.At(102, 12.7f, 380, 36)) { name },
            new SceneObject("Note", Box.At(102, 44, 380, 32)) { note },
        };
        Parts.Add(person);
        Parts.Add(new SceneObject("Value", Box.Inset(480, 0, 18, 1)) { value });
    }

    public Portrait Portrait { get; }

    /// <summary>The place in a ranking; without one the person moves to the edge.</summary>
    public string Place
    {
        get => place.Content;
        set
        {
            place.Content = value;
            person.Box.Offset = new(value == "" ? 0 : 50, 0);
        }
    }

    public string Name { get => name.Content; set => name.Content = value; }

    public string Note { get => note.Content; set => note.Content = value; }

    public string Value { get => value.Content; set => this.value.Content = value; }

    /// <summary>The player's own row.</summary>
    public bool IsOwn { get => isOwn; set => Set(ref isOwn, value); }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        canvas.DrawRoundRect(rect, Radii.MatchCard, Radii.MatchCard, paint.In(isOwn ? Colours.OwnRow : SKColors.White, opacity));
    }

    private static Text Line(Font font, Align align) => new() { Font = font, Align = align };
}
