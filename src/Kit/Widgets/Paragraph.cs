namespace Game.Widgets;

/// <summary>Keeps a text in a layout as narrow as its lines allow, so that no word is left alone in the last one.</summary>
public sealed class Paragraph : SceneComponent
{
    private float? room;
    private string? fitted;

    protected override void LateFrame()
    {
        var text = Object.Get<Text>()!;
        if (fitted != text.Content)
        {
            var part = Object.Get<LayoutPart>()!;
            room ??= part.Width;
            part.Width = EvenLines.Narrowed(text, room!.Value);
            fitted = text.Content;
        }
    }
}
