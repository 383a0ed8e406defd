namespace Game.Match.Messages;

/// <summary>Dims the score card alone, so that what lies over it stands out. The round label stays bright.</summary>
public sealed class CardDim : Shape
{
    private static readonly SKRect Label = SKRect.Create(266, -16, 170, 34);

    private IReadOnlyList<SKRect> windows = [];

    public CardDim()
    {
        Fill = Colours.DarkBlue.WithAlpha(140);
        TakesHits = false;
    }

    /// <summary>Parts that stay bright, from the card's upper left corner.</summary>
    public IReadOnlyList<SKRect> Windows { get => windows; set => Reshape(ref windows, value); }

    public bool CoversLabel { get; init; }

    public static SceneObject Make(bool coversLabel = false) => new("Dim", Box.At(24, 148, 702, 520))
    {
        new CardDim { CoversLabel = coversLabel },
        new Mask { Radius = Radii.Panel },
    };

    /// <summary>Where another thing lies on the card.</summary>
    public SKRect Within(SceneObject thing)
    {
        var (min, max) = thing.Box.CanvasBounds();
        var (left, top) = (Box.CanvasBounds().Min.X, Box.CanvasBounds().Max.Y);
        return new SKRect(min.X - left, top - max.Y, max.X - left, top - min.Y);
    }

    protected override SKPath MakeOutline(SKRect rect)
    {
        using var whole = new SKPathBuilder();
        whole.AddRect(rect);
        var path = whole.Detach();
        foreach (var window in windows)
        {
            path = Without(path, rect, window, LineFrame.Radius);
        }

        return CoversLabel ? path : Without(path, rect, Label, Label.Height / 2);
    }

    private static SKPath Without(SKPath path, SKRect rect, SKRect part, float radius)
    {
        using var spared = new SKPathBuilder();
        part.Offset(rect.Left, rect.Top);
        spared.AddRoundRect(part, radius, radius);
        using (path)
        {
            return path.Op(spared.Detach(), SKPathOp.Difference);
        }
    }
}
