/*
 * Shows the articles that match a query and decides whether the footer appears. If nothing
 * matches, it says so and follows the first category and its first section to a few articles to
 * suggest. Those requests run on after the results are drawn, so their answer is checked against
 * the screen as it is by then.
 */
namespace KovCenterTool;

/// <summary>What a search has found. Whoever finds little, or has searched often, is shown the way to support.</summary>
public sealed class HelpCenterSearchArticlesViewController : ArticleListViewController<SearchArticlesResponse>
{
    private const int Suggestions = 3;

    /// <summary>
    /// The screen has to be opened with a HelpCenterSearchResultViewModel, or the cast throws.
    /// </summary>
    private string Query => ((HelpCenterSearchResultViewModel)Model).Query;

    public override void Hide()
    {
        // Leaving the screen keeps the footer only for those who have searched often enough. One
        // shown merely for few results goes away.
        if (SearchElement.HasEnoughSearchAttempts)
        {
            Navigation.FooterBar.Show(alwaysVisible: true);
        }
        else
        {
            Navigation.FooterBar.Hide();
        }

        base.Hide();
    }

    protected override IFuture<SearchArticlesResponse> PerformRequest() =>
        RequestManager.Instance.SearchArticles(Query);

    protected override void ReceivedContent(SearchArticlesResponse content)
    {
        if (content.results.Length == 0)
        {
            Add<NothingElement>(Texts.Get("help_nothing_about", Query));
            SuggestFirstAnswers();
        }
        else
        {
            Add<TitleElement>(Model.Name);
        }

        ShowArticles(content.results);
        var isForGood = SearchElement.HasEnoughSearchAttempts;
        // With the default limit of 2, two results bring up the footer and three do not, unless
        // there were enough attempts.
        if (isForGood || content.results.Length <= KovCenterSettings.MaxSearchResultsToShowFooter)
        {
            Navigation.FooterBar.Show(isForGood);
        }
    }

    /// <summary>The handbook begins with what most people ask.</summary>
    private void SuggestFirstAnswers()
    {
        // The model is noted now, to tell later whether the screen still shows the same search.
        var (help, asked) = (RequestManager.Instance, Model);
        help.GetCategories().OnSuccess(found =>
        {
            // An empty answer or a failed request at any step ends the chain, and the player just
            // sees that nothing was found.
            if (found.Value.categories is [var category, ..])
            {
                help.GetSections(category.id).OnSuccess(ShowFirst);
            }
        });

        void ShowFirst(IFuture<GetSectionsResponse> found)
        {
            if (found.Value.sections is [var section, ..])
            {
                help.GetArticles(section.id).OnSuccess(answers =>
                {
                    // Three requests have passed, in which the screen may have gone or moved on to
                    // another search.
                    if (this.Alive() && Model == asked && answers.Value.articles is { Length: > 0 } articles)
                    {
                        Add<CentredTextElement>(Texts.Get("help_nothing_try"));
                        ShowArticles([.. articles.Take(Suggestions)]);
                    }
                });
            }
        }
    }

    protected override void ReceivedError(Exception error)
    {
        base.ReceivedError(error);
        Navigation.Search.ForgetTerm();
        Navigation.FooterBar.Show();
    }
}
