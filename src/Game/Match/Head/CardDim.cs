using Engine;
using Game.Look;
using SkiaSharp;

namespace Game.Match.Head;

/// <summary>Dims the score card alone, so that what lies over it stands out. The round label stays bright.</summary>
public sealed class CardDim : Shape
{
    private static readonly SKRect Label = SKRect.Create(266, -16, 170, 34);

    private SKRect window;

    public CardDim()
    {
        Fill = Colours.DarkBlue.WithAlpha(140);
        TakesHits = false;
    }

    /// <summary>A part that stays bright, from the card's upper left corner.</summary>
    public SKRect Window { get => window; set => Reshape(ref window, value); }

    public bool CoversLabel { get; init; }

    public static SceneObject Make(bool coversLabel = false) => new("Dim", Box.At(24, 148, 702, 520))
    {
        new CardDim { CoversLabel = coversLabel },
        new Mask { Radius = Radii.Panel },
    };

    protected override SKPath MakeOutline(SKRect rect)
    {
        var shape = Round(rect, Radii.Panel);
        shape = window.IsEmpty ? shape : shape.Op(Round(Inside(rect, window), LineFrame.Radius), SKPathOp.Difference);
        return CoversLabel ? shape : shape.Op(Round(Inside(rect, Label), Label.Height / 2), SKPathOp.Difference);
    }

    private static SKRect Inside(SKRect rect, SKRect part)
    {
        part.Offset(rect.Left, rect.Top);
        return part;
    }

    private static SKPath Round(SKRect rect, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(rect, radius, radius);
        return path.Detach();
    }
}
