/*
 * Builds the language selector, a name between two arrows, and returns its component rather than
 * the object around it, which callers reach through Object. The parts get their behaviour from
 * LanguageSelectorButton, which is handed the same instances that stand in the tree.
 */
namespace Game.Start;

internal static class LanguageSelectorLook
{
    /// <summary>Two arrows round a name, for a white ground of any size. Among the settings a caption takes the dots' place.</summary>
    public static LanguageSelectorButton Make(Box box, bool onlyChangeGui = false)
    {
        var (previous, next) = (Arrow("caret-left-bold"), Arrow("caret-right-bold"));
        var (name, dots) = (new Text { Font = Fonts.Points, ShrinkTo = 0.6f }, new PaginationContainer());
        var row = new SceneObject("Dots", Box.Sized(300, 20, 0, -34)) { new Row { Along = Place.Middle, Spacing = 10 }, dots };
        // Dots and caption are both built and one is shown; the name leaves 34 free on one side
        // for the dots, or 26 on the other for the caption.
        var caption = House.Label("settings_language", Box.Sized(300, 30, 0, 28), Fonts.Label);
        (row.Active, caption.Active) = (onlyChangeGui, !onlyChangeGui);
        return new SceneObject("Language", box)
        {
            new SceneObject("Previous", Beside(0, 69)) { previous },
            new SceneObject("Next", Beside(1, -69)) { next },
            new SceneObject("Name", onlyChangeGui ? Box.Inset(120, 0, 120, 34) : Box.Inset(120, 26, 120, 0)) { name },
            row,
            caption,
            new LanguageSelectorButton { Previous = previous, Next = next, Name = name, Dots = dots, OnlyChangeGui = onlyChangeGui },
        }.Get<LanguageSelectorButton>()!;
    }

    private static Button Arrow(string sign) => new() { Kind = ButtonKind.Quiet, Icon = "signs/" + sign, IconSize = 38, Side = 6 };

    /// <summary>
    /// Both anchors are the same point on one edge, so the arrow keeps its size however wide the
    /// box is. Edge 0 with 69 and edge 1 with -69 mirror each other.
    /// </summary>
    private static Box Beside(float edge, float x) =>
        new() { AnchorMin = new(edge, 0.5f), AnchorMax = new(edge, 0.5f), Offset = new(x, 4), ExtraSize = new(82) };
}
