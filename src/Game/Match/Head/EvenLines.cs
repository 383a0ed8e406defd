using Engine;

namespace Game.Match.Head;

/// <summary>Makes a text's box as narrow as its lines allow, so that no word is left alone in the last one.</summary>
public sealed class EvenLines : SceneComponent
{
    private const float Step = 10;

    protected override void Start()
    {
        var text = Object.Get<Text>()!;
        var height = text.HeightAt(Box.Width);
        while (Box.Width > Step && text.HeightAt(Box.Width - Step) <= height)
        {
            Box.Width -= Step;
        }
    }
}
