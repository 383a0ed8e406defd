namespace KovCenterTool;

/// <summary>Grows with the field in it, and pushes the end of the list above it up.</summary>
public sealed class WritingBar : SceneComponent
{
    public required InputField Line { get; init; }

    public required ScrollList List { get; init; }

    private float? lineHeight;

    protected override void LateFrame()
    {
        var grown = Line.Box.Height - (lineHeight ?? Line.Box.Height);
        lineHeight = Line.Box.Height;
        if (grown != 0)
        {
            Box.Height += grown;
            List.Box.Height -= grown;
            List.View.Scrolled = List.View.Range;
        }
    }
}
