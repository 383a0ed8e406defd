namespace KovCenterTool;

/// <summary>What every frame in the overlay begins with: art, a title and a few lines.</summary>
internal sealed class SheetParts
{
    public SheetParts(string art, float height = 230, params IEnumerable<SceneObject> things)
        : this(new PopupBuilder().Art("own/" + art, height, things)) { }

    public SheetParts(PopupBuilder builder)
    {
        var (title, description) = (new Text(), new Text());
        Builder = builder;
        Builder.Title(title).Body(description);
        title.Object.Add(Title = new TitleElement { Label = title });
        description.Object.Add(Description = new TextElement { Label = description });
    }

    public PopupBuilder Builder { get; }

    public TitleElement Title { get; }

    public TextElement Description { get; }

    /// <summary>Keeps the colours and the type that the look has given it.</summary>
    public static ButtonElement Element(Button button)
    {
        var element = new ButtonElement { Button = button, Label = button.Text, AutoApplyTheme = false };
        button.Object.Add(element);
        return element;
    }
}
