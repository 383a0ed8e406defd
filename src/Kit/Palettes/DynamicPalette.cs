/// <summary>Colours, gradients and pictures for the parts of a screen, applied in one go.</summary>
public sealed class DynamicPalette(string id)
{
    public string ID { get; } = id;

    public List<PaletteColorEntry> ColourPalette { get; init; } = [];

    public List<PaletteGradientEntry> GradientPalette { get; init; } = [];

    public List<PaletteSpriteEntry> SpritePalette { get; init; } = [];

    /// <summary>
    /// The lists are applied in this order, so if a panel stands in both of the first two, its
    /// gradient replaces the plain colour.
    /// </summary>
    public void ApplyColours()
    {
        foreach (var entry in ColourPalette)
        {
            Paint(entry.Element, (SKColor)entry.Color);
        }

        foreach (var entry in GradientPalette)
        {
            entry.Gradiant.Fill = Fill.Down((SKColor)entry.ColorOne, (SKColor)entry.ColorTwo);
        }

        foreach (var entry in SpritePalette)
        {
            entry.Image.Name = entry.Sprite;
        }
    }

    /// <summary>The other way round: fills the entries from what the screen shows now.</summary>
    public void FetchColours()
    {
        foreach (var entry in ColourPalette)
        {
            // A panel without a fill also gives null here; it is logged like an element of the
            // wrong kind, and the entry keeps its colour.
            if (ColourOf(entry.Element) is { } colour)
            {
                entry.Color = colour;
            }
            else
            {
                Log.Error($"[{nameof(DynamicPalette)}] '{entry.Element?.Object?.Name}' must be a text, a picture or a filled panel.");
            }
        }

        foreach (var entry in GradientPalette)
        {
            // Only the two end colours are kept, so a fill with three stops comes back from
            // ApplyColours with two. A panel without a fill leaves its entry as it was.
            if (entry.Gradiant.Fill is { } fill)
            {
                (entry.ColorOne, entry.ColorTwo) = (fill.FirstColour, fill.LastColour);
            }
        }

        // Sprite can't be set on an existing record, so the slot gets a changed copy. That calls
        // for an index, as replacing an element of a list during a foreach over it makes the loop
        // throw.
        for (var i = 0; i < SpritePalette.Count; i++)
        {
            SpritePalette[i] = SpritePalette[i] with { Sprite = SpritePalette[i].Image.Name ?? "" };
        }
    }

    /// <summary>Takes over the colours whose ids it knows; nothing is painted yet.</summary>
    public void ImportOverrideColours(DynamicPaletteColoursOverride changes)
    {
        foreach (var entry in ColourPalette)
        {
            entry.Color = changes.Find(entry.ID)?.Colour ?? entry.Color;
        }

        foreach (var entry in GradientPalette)
        {
            // Each end is looked up on its own: an entry "Header" asks for "Header_One" and
            // "Header_Two", and an end that isn't found keeps its colour.
            entry.ColorOne = changes.Find(entry.ID + "_One")?.Colour ?? entry.ColorOne;
            entry.ColorTwo = changes.Find(entry.ID + "_Two")?.Colour ?? entry.ColorTwo;
        }
    }

    /// <summary>
    /// Handles the same kinds as Paint, so a new kind needs a case in both. A gradient panel
    /// answers with its first colour only, and applying that afterwards makes the panel plain.
    /// </summary>
    private static SKColor? ColourOf(Drawable? element) => element switch
    {
        Text text => text.Colour,
        Picture picture => picture.Light,
        Panel panel => panel.Fill?.FirstColour,
        _ => null,
    };

    /// <summary>
    /// Null or another kind of element matches no case and is passed over without a log entry,
    /// unlike in FetchColours.
    /// </summary>
    private static void Paint(Drawable? element, SKColor colour)
    {
        switch (element)
        {
            case Text text:
                text.Colour = colour;
                break;
            case Picture picture:
                picture.Light = colour;
                break;
            case Panel panel:
                panel.Fill = colour;
                break;
        }
    }

    /// <summary>
    /// A class with a settable Color, so that fetching and importing can change it in place while
    /// they loop over the list.
    /// </summary>
    public sealed class PaletteColorEntry(string id, Drawable? element, SKColorF color)
    {
        public string ID { get; } = id;

        public Drawable? Element { get; } = element;

        public SKColorF Color { get; set; } = color;
    }

    public sealed class PaletteGradientEntry(string id, Panel gradiant, SKColorF colorOne, SKColorF colorTwo)
    {
        public string ID { get; } = id;

        public Panel Gradiant { get; } = gradiant;

        public SKColorF ColorOne { get; set; } = colorOne;

        public SKColorF ColorTwo { get; set; } = colorTwo;
    }

    /// <summary>A shipped picture for an image.</summary>
    public sealed record PaletteSpriteEntry(Picture Image, string Sprite);
}

/// <summary>The palettes of one screen.</summary>
public sealed class DynamicPaletteCollection : SceneComponent
{
    public List<DynamicPalette> Palettes { get; init; } = [];

    /// <summary>
    /// An index outside the list, negative ones too, changes nothing.
    /// </summary>
    public void ApplyPaletteWithIndex(int index) => Palettes.ElementAtOrDefault(index)?.ApplyColours();

    /// <summary>
    /// Compares ids exactly, case included, and applies the first match; an unknown id changes
    /// nothing.
    /// </summary>
    public void ApplyPaletteWithID(string id) => Palettes.Find(palette => palette.ID == id)?.ApplyColours();
}
