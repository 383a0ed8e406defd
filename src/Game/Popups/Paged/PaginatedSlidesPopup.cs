/// <summary>Explains something page by page.</summary>
public class PaginatedSlidesPopup : PopUp
{
    public required IReadOnlyList<PaginatedSlide> Slides { get; set; }

    public PaginationContainer? Pagination { get; init; }

    public Text? TitleText { get; init; }

    public Text? DescText { get; init; }

    public required Button PrevButton { get; init; }

    public required Button NextButton { get; init; }

    public bool CapitalLetterTitles { get; init; }

    public int MinSlide => 0;

    /// <summary>
    /// With no slides this is -1, so loading slide 0 already counts as past the end and dismisses
    /// the popup.
    /// </summary>
    public int MaxSlide => Slides.Count - 1;

    public int CurrentSlide { get; private set; }

    /// <summary>
    /// Has to run before the popup is of use: it loads the first page's words and connects the
    /// buttons.
    /// </summary>
    public void Initialize()
    {
        Pagination?.Initialize(Slides.Count);
        LoadSlide(MinSlide);
        // Old listeners go first, so that a second Initialize doesn't make one press turn two
        // pages.
        PrevButton.ForgetListeners();
        PrevButton.Clicked += Previous;
        NextButton.ForgetListeners();
        NextButton.Clicked += Next;
    }

    /// <summary>The page after the last one is the way out.</summary>
    public virtual void LoadSlide(int index)
    {
        CurrentSlide = index;
        // With two slides, Next on slide 1 asks for 2, which is above MaxSlide 1, and the popup
        // closes before Slides is indexed.
        if (index > MaxSlide)
        {
            DismissPopup();
            return;
        }

        // Hiding the button on the first page keeps a press from asking for slide -1.
        PrevButton.Object.Active = index != MinSlide;
        NextButton.Text.Key = index == MaxSlide ? "paginated_popup_finish" : "next_button";
        Pagination?.GoToIndex(index);
        for (var i = 0; i < Slides.Count; i++)
        {
            Slides[i].Object.Active = i == index;
        }

        TitleText?.Capitals = CapitalLetterTitles;
        TitleText?.Key = Slides[index].TranslationTitleKey;
        DescText?.Key = Slides[index].TranslationDescKey;
    }

    public void Previous() => LoadSlide(CurrentSlide - 1);

    public void Next() => LoadSlide(CurrentSlide + 1);

    public override void EscapeClicked() => DismissPopup();
}
