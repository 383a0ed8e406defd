namespace Game.Widgets;

/// <summary>Makes a text's box as narrow as its lines allow, so that no word is left alone in the last one.</summary>
public sealed class EvenLines : SceneComponent
{
    private const float Step = 10;

    /// <summary>The least width in which a text takes no more lines than in this one.</summary>
    public static float Narrowed(Text text, float width)
    {
        var height = text.HeightAt(width);
        while (width > Step && text.HeightAt(width - Step) <= height)
        {
            width -= Step;
        }

        return width;
    }

    protected override void Start() => Box.Width = Narrowed(Object.Get<Text>()!, Box.Width);
}
