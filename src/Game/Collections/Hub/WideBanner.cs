/*
 * Draws the picture, title and date chip shared by the set and journey banners. The constructor
 * builds the fixed parts, and Show fills them and can switch between a dated banner and one that
 * is still to come.
 */
namespace Game.Collections;

/// <summary>A picture with a name and its last day, or with "Coming soon".</summary>
public sealed class WideBanner : Widget
{
    private readonly Picture ground = new() { Fit = PictureFit.Cover, Radius = Radii.Rack, TakesHits = false };
    private readonly Text title = new() { Font = Fonts.Heading with { Size = 40 }, Align = Align.Left, ShrinkTo = 0.6f };
    private readonly Chip until = new() { Icon = "signs/clock-bold", TakesHits = false };

    public WideBanner()
    {
        // Presses should reach what lies beneath, such as the button in a set's banner.
        TakesHits = false;
        Parts.Add(new SceneObject("Ground", Box.Inset(6, 6, 6, 6)) { ground });
        Parts.Add(new SceneObject("Words", Box.At(30, 0, 256, 172))
        {
            new Column { Along = Place.Middle, Beside = Place.Start, Spacing = 6 },
            new SceneObject("Title", Box.Sized(256, 54)) { title },
            new SceneObject("Until", Box.Sized(240, 40)) { until },
        });
    }

    /// <param name="end">Null while it is still to come.</param>
    public void Show(string picture, string term, DateTime? end)
    {
        ground.Name = picture;
        // Without an end the given term is not used at all, and the title says "soon" instead.
        title.Key = end == null ? "themed_set_availability_soon" : term;
        until.Object.Active = end != null;
        // Runs without an end as well, but the chip is switched off by then and its text isn't
        // seen.
        until.Text.Translate("themed_set_availability_until", end?.ToShortDateStringCultureDependent() ?? "");
    }
}
