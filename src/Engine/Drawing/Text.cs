using System.Numerics;
using SkiaSharp;

namespace Engine;

public enum Align
{
    Left,
    Centre,
    Right,
}

public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}

/// <summary>
/// Words on the screen, in the house's body font and colour unless told. What is too long for the rectangle shrinks a
/// little, then ends in "…".
/// </summary>
public sealed class Text : Drawable
{
    // Half the height of capitals: it puts them into the middle of their line.
    private const float BaselineBelowMiddle = 0.3f;

    private const float Smallest = 0.05f;

    private readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private string content = "";
    private string? key;
    private double? number;
    private object[] values = [];
    private Font font = new("Baloo2-SemiBold.ttf", 26);
    private SKColor colour = Kov.Core.UI.KovPalette.DarkBlue;
    private Align align = Align.Centre;
    private VerticalAlign verticalAlign = VerticalAlign.Middle;
    private TextRules rules = new(Wraps: false, Fits: true, MaxLines: 0, ShrinkTo: 0.85f, LineHeight: 1.3f, Even: true);
    private SKColor? outline;
    private float outlineWidth = 20;
    private Shadow? shadow;
    private bool marks;
    private bool capitals;
    private ShapedText? shaped;
    private TextLayout? layout;
    private SKSize layoutSize;

    // Layouts ask in every step in which anything moves.
    private Vector2? natural;
    private (float Width, float Height)? wrapped;

    public Text() => TakesHits = false;

    /// <summary>What is shown, as it stands. Setting it ends a translation.</summary>
    public string Content
    {
        get => content;
        set
        {
            (key, number) = (null, null);
            Reshape(ref content, value ?? "");
        }
    }

    /// <summary>
    /// A whole number as the player's language writes it. It is never cut: without the room for it, it is shortened, as to
    /// "98.4K", and shrinks as far as it must.
    /// </summary>
    public double Number
    {
        get => number ?? 0;
        set
        {
            (key, number) = (null, value);
            FollowLanguage();
        }
    }

    /// <summary>The term of the text tables that is shown in the player's language, also after that changes.</summary>
    public string? Key { get => key; set => Translate(value); }

    public Font Font { get => font; set => Reshape(ref font, value); }

    public SKColor Colour { get => colour; set => Set(ref colour, value); }

    public Align Align { get => align; set => Set(ref align, value); }

    public VerticalAlign VerticalAlign { get => verticalAlign; set => Set(ref verticalAlign, value); }

    /// <summary>Goes on in a new line where the rectangle ends.</summary>
    public bool Wraps { get => rules.Wraps; set => Rule(rules with { Wraps = value }); }

    /// <summary>Off: a text that is too long sticks out of its rectangle.</summary>
    public bool Fits { get => rules.Fits; set => Rule(rules with { Fits = value }); }

    /// <summary>
    /// Its lines end with a sentence or are of like length. Off, each is filled: for pages, and for what is being typed.
    /// </summary>
    public bool BreaksEvenly { get => rules.Even; set => Rule(rules with { Even = value }); }

    /// <summary>More lines than these are cut off; 0 allows any number.</summary>
    public int MaxLines { get => rules.MaxLines; set => Rule(rules with { MaxLines = value }); }

    /// <summary>The smallest part of its size that a text shrinks to.</summary>
    public float ShrinkTo { get => rules.ShrinkTo; set => Rule(rules with { ShrinkTo = Math.Clamp(value, Smallest, 1) }); }

    /// <summary>The part of its size that a text on one line has where there is room enough, to match its neighbours.</summary>
    public float Largest { get => rules.Largest; set => Rule(rules with { Largest = value }); }

    /// <summary>From line to line, in sizes of the font.</summary>
    public float LineHeight { get => rules.LineHeight; set => Rule(rules with { LineHeight = value }); }

    /// <summary>A border round the letters, half of it below them.</summary>
    public SKColor? Outline { get => outline; set => Set(ref outline, value); }

    public float OutlineWidth { get => outlineWidth; set => Set(ref outlineWidth, value); }

    /// <summary>A copy of the letters with their outline, lower down; a sigma of 0 leaves it sharp.</summary>
    public Shadow? Shadow { get => shadow; set => Set(ref shadow, value); }

    /// <summary>
    /// Obeys &lt;b>, &lt;color=#RRGGBB> and &lt;link=name> and what ends them. Only for the game's own texts: put what
    /// a person typed through <see cref="AsTyped"/> before it goes into one.
    /// </summary>
    public bool Marks { get => marks; set => Reshape(ref marks, value); }

    /// <summary>Shows capitals, as the player's language writes them.</summary>
    public bool Capitals { get => capitals; set => Reshape(ref capitals, value); }

    /// <summary>It ends in "…", or has more lines than its rectangle holds.</summary>
    public bool IsCut => content.Length > 0 && Lines(Box.Rect).IsCut;

    /// <summary>Makes a person's words safe to put into a text with marks: they are shown as typed.</summary>
    public static string AsTyped(string words) => words.Replace("<", "<\u2060");

    /// <summary>Shows a term of the text tables with values for {0}, {1} and so on.</summary>
    public void Translate(string? term, params object[] newValues)
    {
        (key, values, number) = (term, newValues, null);
        FollowLanguage();
    }

    /// <summary>The size that the text takes when no line is broken.</summary>
    public Vector2 Measure() => natural ??= Measure(new TextLayout(Shaped, SKSize.Empty, rules with { Wraps = false, Fits = false }));

    /// <summary>The height that the text needs at a width.</summary>
    public float HeightAt(float width)
    {
        if (wrapped is not { } known || known.Width != width)
        {
            var lines = new TextLayout(Shaped, new SKSize(width, float.MaxValue), rules with { Wraps = true });
            wrapped = known = (width, Measure(lines).Y);
        }

        return known.Height;
    }

    /// <summary>The name of the link under a point of the canvas.</summary>
    public string? LinkAt(Vector2 canvasPoint)
    {
        var point = Box.FromCanvas(canvasPoint);
        return LinkAt(Box.Rect, new SKPoint(point.X, -point.Y));
    }

    /// <summary>Where the character of that number begins: the middle of its line, seen from the box's pivot.</summary>
    public Vector2 PlaceOf(int character)
    {
        var rect = Box.Rect;
        var lines = Lines(rect);
        var line = 0;
        while (line + 1 < lines.Count && lines[line + 1].Start <= character)
        {
            line++;
        }

        return PlaceOn(rect, lines, line, character);
    }

    /// <summary>Where a stretch of characters begins and ends on each of its lines, seen from the box's pivot.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> PlacesOf(int start, int end)
    {
        var rect = Box.Rect;
        var lines = Lines(rect);
        for (var line = 0; line < lines.Count; line++)
        {
            if (start < lines[line].End && end > lines[line].Start)
            {
                yield return (PlaceOn(rect, lines, line, start), PlaceOn(rect, lines, line, end));
            }
        }
    }

    /// <summary>The number of the character whose beginning is nearest to a point of the canvas.</summary>
    public int CharacterAt(Vector2 canvasPoint)
    {
        var rect = Box.Rect;
        var lines = Lines(rect);
        var point = Box.FromCanvas(canvasPoint);
        var line = LineAt(rect, lines, -point.Y);
        var x = point.X - Left(rect, lines[line].Width * lines.Scale);
        var character = Shaped.At(lines[line], x / lines.Scale);

        // Behind the last character of a line the next one would begin.
        return character > lines[line].Start && line + 1 < lines.Count ? Math.Min(character, lines[line].End - 1) : character;
    }

    protected internal override void Enable()
    {
        if (key != null || number != null)
        {
            Texts.Current.LanguageChanged -= Retranslate;
            Texts.Current.LanguageChanged += Retranslate;
            Retranslate();
        }
    }

    protected internal override void Disable() => Texts.Current.LanguageChanged -= Retranslate;

    protected internal override bool Covers(SKRect rect, SKPoint point) =>
        marks ? LinkAt(rect, point) != null : base.Covers(rect, point);

    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (content.Length == 0)
        {
            return;
        }

        var lines = Lines(rect);
        var isLayered = outline != null || shadow != null;
        if (isLayered && opacity < 1)
        {
            // Letters, outline and shadow lie on each other: only together can they be half transparent.
            canvas.SaveLayer(paint.In(SKColors.White, opacity));
        }

        var alpha = isLayered ? 1 : opacity;
        if (shadow != null)
        {
            paint.MaskFilter = shadow.Blur;
            Draw(canvas, rect, lines, shadow.Down, shadow.Colour, outline != null, 1);
            paint.MaskFilter = null;
        }

        if (outline != null)
        {
            Draw(canvas, rect, lines, 0, outline, true, 1);
        }

        Draw(canvas, rect, lines, 0, null, false, alpha);
        if (isLayered && opacity < 1)
        {
            canvas.Restore();
        }
    }

    /// <summary>Letters and lines may be higher than their rectangle; only a text that doesn't fit goes on at its sides.</summary>
    protected internal override SKRect Reach(SKRect rect)
    {
        var beyond = (rules.Fits ? 0.8f * font.Size : Stage.Width) + (outline == null ? 0 : outlineWidth / 2);
        var height = rules.Wraps || content.Contains('\n') ? HeightOf(Lines(rect)) : 0;
        rect.Inflate(beyond, beyond + Math.Max(0, height - rect.Height));
        return shadow?.With(rect) ?? rect;
    }

    internal int DrawnLines => layout?.MadeLines ?? 0;

    private ShapedText Shaped => shaped ??= Shape();

    private ShapedText Shape() => Shape(content);

    private ShapedText Shape(string words)
    {
        var (plain, styles) = marks ? TextMarks.Read(words) : (words, [(0, default)]);
        return new ShapedText(capitals ? Texts.Current.Upper(plain) : plain, font, styles);
    }

    private TextLayout Lines(SKRect rect)
    {
        if (layout == null || layoutSize != rect.Size)
        {
            layout?.Dispose();
            layout = new TextLayout(Shaped, rect.Size, rules);
            layoutSize = rect.Size;
            if (number is { } value && layout.IsCut)
            {
                layout.Dispose();
                layout = new TextLayout(Shape(Texts.ShortNumber(value)), rect.Size, rules with { ShrinkTo = Smallest });
            }
        }

        return layout;
    }

    /// <summary>Paints all lines that can be seen, in their own colours or in one.</summary>
    private void Draw(SKCanvas canvas, SKRect rect, TextLayout lines, float down, SKColor? only, bool wide, float opacity)
    {
        paint.Style = wide ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = wide ? outlineWidth : 0;
        var first = 0;
        var last = lines.Count - 1;
        if (lines.Count > 8)
        {
            var visible = canvas.LocalClipBounds;
            first = Math.Max(0, LineAt(rect, lines, visible.Top) - 1);
            last = Math.Min(last, LineAt(rect, lines, visible.Bottom) + 1);
        }

        for (var i = first; i <= last; i++)
        {
            var left = Left(rect, lines[i].Width * lines.Scale);
            var baseline = Middle(rect, lines, i) + BaselineBelowMiddle * font.Size * lines.Scale + down;
            foreach (var piece in lines.Pieces(i))
            {
                if (piece.IsColoured && only != null)
                {
                    continue;
                }

                var ink = only ?? piece.Style.Colour ?? colour;
                canvas.DrawText(piece.Glyphs, left + piece.From, baseline, paint.In(ink, opacity));
            }
        }
    }

    private Vector2 PlaceOn(SKRect rect, TextLayout lines, int line, int character)
    {
        var inside = Math.Clamp(character, lines[line].Start, lines[line].End);
        var x = Left(rect, lines[line].Width * lines.Scale) + Shaped.Width(lines[line].Start, inside) * lines.Scale;
        return new Vector2(x, -Middle(rect, lines, line));
    }

    private float Left(SKRect rect, float width) => align switch
    {
        Align.Left => rect.Left,
        Align.Right => rect.Right - width,
        _ => rect.MidX - width / 2,
    };

    private float Middle(SKRect rect, TextLayout lines, int line)
    {
        var height = rules.LineHeight * font.Size * lines.Scale;
        var top = verticalAlign switch
        {
            VerticalAlign.Top => rect.Top,
            VerticalAlign.Bottom => rect.Bottom - lines.Count * height,
            _ => rect.MidY - lines.Count * height / 2,
        };
        return top + (line + 0.5f) * height;
    }

    private int LineAt(SKRect rect, TextLayout lines, float y)
    {
        var height = rules.LineHeight * font.Size * lines.Scale;
        return (int)Math.Clamp((y - Middle(rect, lines, 0)) / height + 0.5f, 0, lines.Count - 1);
    }

    private string? LinkAt(SKRect rect, SKPoint point)
    {
        var lines = Lines(rect);
        var line = LineAt(rect, lines, point.Y);
        var x = point.X - Left(rect, lines[line].Width * lines.Scale);
        var reach = rules.LineHeight * font.Size * lines.Scale / 2;
        return Math.Abs(point.Y - Middle(rect, lines, line)) > reach
            ? null
            : lines.Pieces(line).FirstOrDefault(piece => x >= piece.From && x < piece.From + piece.Width).Style.Link;
    }

    private Vector2 Measure(TextLayout lines) => new(lines.Width, HeightOf(lines));

    private float HeightOf(TextLayout lines) => lines.Count * rules.LineHeight * font.Size * lines.Scale;

    private void FollowLanguage()
    {
        if (IsOn)
        {
            Enable();
        }
        else
        {
            Retranslate();
        }
    }

    private void Retranslate()
    {
        if (key != null)
        {
            Reshape(ref content, Texts.Get(key, values));
        }
        else if (number is { } value)
        {
            Reshape(ref content, Texts.Number(value));
        }
    }

    private void Rule(TextRules value)
    {
        ForgetLines();
        Set(ref rules, value);
    }

    private void Reshape<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            shaped = null;
            ForgetLines();
            Set(ref field, value);
        }
    }

    private void ForgetLines()
    {
        layout?.Dispose();
        layout = null;
        natural = null;
        wrapped = null;
    }
}
