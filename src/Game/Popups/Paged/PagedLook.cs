/*
 * Puts together popups that leaf through pages. All pages lie on top of each other in one art
 * area, and PaginatedSlidesPopup shows one at a time and swaps the shared texts and button words
 * to match.
 */
namespace Game.Popups;

/// <summary>A popup of pages that share title, text and buttons.</summary>
public static class PagedLook
{
    /// <summary>A page's picture, 616 wide. Its title is the term, its text the term with "_desc" after it.</summary>
    public static SceneObject Page(string term, params IEnumerable<SceneObject> things) =>
        new("Page") { things, new PaginatedSlide { TranslationTitleKey = term, TranslationDescKey = term + "_desc" } };

    /// <summary>
    /// Each page must carry a PaginatedSlide, as those from Page do, and their order is the reading
    /// order. A single page gets neither dots nor a close button, and Pagination is then null.
    /// </summary>
    public static SceneObject Make(float artHeight, params SceneObject[] pages)
    {
        var (title, description) = (new Text(), new Text());
        // The next button has no term yet, because LoadSlide sets it for each page.
        var (previous, next) = (Buttons.Quiet("previous_button"), Buttons.Primary());
        var dots = new PaginationContainer();
        var popup = new PopupBuilder().Art(new Panel { Fill = Colours.Sky }, artHeight, pages).Title(title).Body(description);
        if (pages.Length > 1)
        {
            popup.Close().Add(new SceneObject("Dots", Box.Sized(PopupBuilder.TextWidth, 20))
            {
                new Row { Along = Place.Middle, Spacing = 14 },
                dots,
            });
        }

        return popup.Buttons(previous, next).Build(new PaginatedSlidesPopup
        {
            Slides = [.. pages.Select(page => page.Get<PaginatedSlide>()!)],
            Pagination = pages.Length > 1 ? dots : null,
            TitleText = title,
            DescText = description,
            PrevButton = previous,
            NextButton = next,
        });
    }
}
