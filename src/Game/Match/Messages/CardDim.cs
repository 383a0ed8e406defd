namespace Game.Match.Messages;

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
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(rect);
        Spare(window, LineFrame.Radius);
        if (!CoversLabel)
        {
            Spare(Label, Label.Height / 2);
        }

        return path.Detach();

        void Spare(SKRect part, float radius)
        {
            part.Offset(rect.Left, rect.Top);
            path.AddRoundRect(part, radius, radius);
        }
    }
}
