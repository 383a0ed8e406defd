namespace Global.ChatSystem.UI;

/// <summary>Shares the page's height between the conversation, the shelf of phrases and the field that grows with its text.</summary>
public sealed class ChatBubbleScrollArea : SceneComponent
{
    public const float ShelfHeight = 442;

    private float sheetHeight;
    private float oneLine;

    /// <summary>The white sheet, held at its top.</summary>
    public required SceneObject Sheet { get; init; }

    public required SceneObject Mat { get; init; }

    public required PresetMessageContainer Shelf { get; init; }

    public required InputField Line { get; init; }

    protected override void Wake() => (sheetHeight, oneLine) = (Sheet.Box.Height, Line.Box.Height);

    protected override void Frame()
    {
        var lower = (1 - Shelf.Risen) * ShelfHeight - (Line.Box.Height - oneLine);
        Sheet.Box.Height = sheetHeight + lower;
        Mat.Box.Shift = new Vector2(0, -lower);
        Shelf.Object.Opacity = Shelf.Risen;
        foreach (var option in Shelf.ChatOptions)
        {
            option.Object.Active = Shelf.Risen > 0;
        }
    }
}
