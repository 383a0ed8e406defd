namespace Game.Widgets;

/// <summary>Rows that scroll in their box. It clips them, so leave padding for their shadows.</summary>
public sealed class ScrollList : Widget
{
    /// <param name="layout">By default a column with the usual gap; a grid, or a row that scrolls sideways.</param>
    public ScrollList(Layout? layout = null)
    {
        var isSideways = layout is Row;
        Layout = layout ?? new Column { Spacing = 10 };
        Layout.FitsWidth = isSideways;
        Layout.FitsHeight = !isSideways;
        var box = new Box { AnchorMin = isSideways ? new(0, 0) : new(0, 1), AnchorMax = isSideways ? new(0, 1) : new(1, 1) };
        Content = new SceneObject("Rows", box) { Layout };
        View = new ScrollView { Content = Content, Horizontal = isSideways, Vertical = !isSideways };
        Parts.Add(new Mask());
        Parts.Add(View);
        Parts.Add(Content);
    }

    public Layout Layout { get; }

    public ScrollView View { get; }

    /// <summary>Holds the rows, for lists that add and move single ones.</summary>
    public SceneObject Content { get; }

    /// <summary>With it, the box is as high as the rows up to this height: for a list in a popup.</summary>
    public float? MostHeight { get; init; }

    /// <summary>Shows a row for each item in place of those before. It stays scrolled as far as it was.</summary>
    public void Show<T>(IEnumerable<T> items, Func<T, SceneObject> makeRow)
    {
        Content.DestroyChildren();
        Content.Add(items.Select(makeRow));
        Layout.Apply();
        LateFrame();
        View.Scrolled = Vector2.Clamp(View.Scrolled, Vector2.Zero, View.Range);
    }

    protected override void LateFrame()
    {
        if (MostHeight is { } most)
        {
            Box.Height = Math.Min(most, Content.Box.Height);
        }
    }
}
