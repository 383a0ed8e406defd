/*
 * A search field with its button. Enter and the button both lead to DoSearch, which skips empty
 * and repeated terms, counts the attempt, opens the results and reports the term. The count lives
 * in the current World and so is shared by all search fields, while the last term belongs to each
 * field.
 */
using static System.Globalization.UnicodeCategory;

namespace KovCenterTool;

public sealed class SearchElement : InputTextElement
{
    private string previousSearchTerm = "";

    /// <summary>In all search fields, since the game started.</summary>
    public static int UsedSearchAttempts => World.Current.Get<Attempts>().Count;

    /// <summary>
    /// Counts searches that were really made; terms that DoSearch skips don't bring the footer
    /// nearer.
    /// </summary>
    public static bool HasEnoughSearchAttempts => UsedSearchAttempts >= KovCenterSettings.MinSearchAttemptsToShowFooter;

    public required ButtonElement SearchButton { get; init; }

    /// <summary>Refuses emoji and accents that stand alone.</summary>
    public static char OnValidateInput(string text, int position, char added) =>
        char.GetUnicodeCategory(added) is NonSpacingMark or Surrogate or ModifierSymbol or OtherSymbol ? '\0' : added;

    public void ResetInputField()
    {
        Text = "";
        ForgetTerm();
        InputField.Placeholder.Content = Localisation.GetString("search_placeholder");
    }

    public void DoSearch()
    {
        // Enter and a click for the same term would otherwise open the results twice and count as
        // two attempts.
        if (Text == "" || Text == previousSearchTerm)
        {
            return;
        }

        // The term is remembered in the same step that reads it. The hash below serves as the
        // model's id: the same title and query give the same id within a run, so results already
        // loaded can be recognised.
        var (query, title) = (previousSearchTerm = Text, Localisation.GetString("search_results_title"));
        World.Current.Get<Attempts>().Count++;
        var results = KovCenter.HelpCenter.Navigation.Push<HelpCenterSearchArticlesViewController>(
            new HelpCenterSearchResultViewModel(query, (title + query).GetHashCode(), title));
        // Removed before it is added, so that a controller which already has the handler doesn't
        // end up with it twice. Leaving the results empties the field and lets the same term be
        // searched again.
        results.OnWillHide -= ResetInputField;
        results.OnWillHide += ResetInputField;
        KovCenter.Report(query, KovCenterEventType.Search);
    }

    /// <summary>The last search may be made once more.</summary>
    public void ForgetTerm() => previousSearchTerm = "";

    public override void ApplyTheme()
    {
        Style(new Font(Theme.TitleFont, InputField.Font.Size), Theme.SearchInputForegroundColor, Theme.SearchInputBackgroundColor);
        (SearchButton.TextColor, SearchButton.BackgroundColor) = (Theme.SearchButtonForegroundColor, Theme.SearchButtonBackgroundColor);
        BackgroundColor = Theme.SearchBackgroundColor;
    }

    protected override void Enable() => ResetInputField();

    protected override void OnStart()
    {
        InputField.Field.Filter = OnValidateInput;
        InputField.Field.Submitted += _ => DoSearch();
        SearchButton.OnClick += DoSearch;
    }

    private sealed class Attempts
    {
        public int Count { get; set; }
    }
}
