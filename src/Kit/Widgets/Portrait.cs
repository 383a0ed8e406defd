using Kov.Core.UI;

namespace Game.Widgets;

/// <summary>A person's face on a disc: one of the shipped animals, or a picture of their own.</summary>
public sealed class Portrait : Widget
{
    private const float AnimalShare = 0.76f;

    private static readonly Lazy<IReadOnlyDictionary<string, SKColor>> Discs = new(ReadDiscs);

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKPaint shade = new();
    private readonly Picture picture = new() { TakesHits = false };
    private string name = "";
    private float ring;
    private Shadow? shadow;

    public Portrait() => Parts.Add(new SceneObject("Face") { picture });

    /// <summary>Names of all shipped portraits.</summary>
    public static IEnumerable<string> Names => Discs.Value.Keys;

    /// <summary>One of the shipped portraits, as in "fox"; with its folder where it is none of the animals.</summary>
    public string Name
    {
        get => name;
        set
        {
            Set(ref name, value);
            picture.Name = value == "" || value.Contains('/') ? value : "objects/" + value;
            picture.Radius = 0;
            Fit();
        }
    }

    /// <summary>A picture of their own; it fills the disc.</summary>
    public PictureFile? File
    {
        get => name == "" ? picture.File : null;
        set
        {
            Set(ref name, "");
            picture.Name = "";
            picture.File = value;
            picture.Fit = PictureFit.Cover;
            picture.Radius = Radii.Pill;
            Fit();
        }
    }

    /// <summary>Where that picture comes from; one that arrives from elsewhere was meant for who was shown before.</summary>
    public string? Source { get; set; }

    /// <summary>A white line around the disc, inside its box.</summary>
    public float Ring
    {
        get => ring;
        set
        {
            Set(ref ring, value);
            Fit();
        }
    }

    public Shadow? Shadow { get => shadow; set => Set(ref shadow, value); }

    /// <summary>A shipped portrait with its ground, as a square like anybody's own picture.</summary>
    public static PictureFile AsPicture(string name) => new(new SKSize(100, 100), canvas =>
    {
        canvas.DrawColor(Discs.Value.GetValueOrDefault(name, Colours.Pale));
        PictureFile.Of("objects/" + name)
            .Draw(canvas, SKRect.Create(50 - 50 * AnimalShare, 50 - 50 * AnimalShare, 100 * AnimalShare, 100 * AnimalShare));
    });

    protected override SKRect Reach(SKRect rect) => shadow?.With(rect) ?? rect;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var radius = rect.Width / 2;
        shadow?.Draw(canvas, rect, radius, opacity, shade);
        if (ring > 0)
        {
            Disc(SKColors.White, radius);
        }

        Disc(Discs.Value.GetValueOrDefault(name, Colours.Pale), radius - ring);

        void Disc(SKColor colour, float size)
        {
            canvas.DrawCircle(rect.MidX, rect.MidY, size, paint.In(colour, opacity));
        }
    }

    private static IReadOnlyDictionary<string, SKColor> ReadDiscs()
    {
        var colours = Content.ReadJson<Dictionary<string, string>>("pictures/portraits.json") ?? [];
        return colours.ToDictionary(disc => disc.Key, disc => disc.Value.TryParseAsColor(Colours.Pale));
    }

    /// <summary>An animal leaves some room on the disc, a picture of their own fills it.</summary>
    private void Fit()
    {
        var share = picture.Radius > 0 ? 1 : AnimalShare;
        picture.Box.CopyFrom(new Box
        {
            AnchorMin = new((1 - share) / 2),
            AnchorMax = new((1 + share) / 2),
            ExtraSize = new(-2 * ring * share),
        });
    }
}
