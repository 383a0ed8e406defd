namespace KovCenterTool;

/// <summary>What a search has found. Whoever finds little, or has searched often, is shown the way to support.</summary>
public sealed class HelpCenterSearchArticlesViewController : ArticleListViewController<SearchArticlesResponse>
{
    public override void Hide()
    {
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
        RequestManager.Instance.SearchArticles(((HelpCenterSearchResultViewModel)Model).Query);

    protected override void ReceivedContent(SearchArticlesResponse content)
    {
        if (content.results.Length == 0)
        {
            Add<NothingElement>(Localisation.GetString("search_no_results_title"));
        }
        else
        {
            Add<TitleElement>(Model.Name);
        }

        ShowArticles(content.results);
        var isForGood = SearchElement.HasEnoughSearchAttempts;
        if (isForGood || content.results.Length <= KovCenterSettings.MaxSearchResultsToShowFooter)
        {
            Navigation.FooterBar.Show(isForGood);
        }
    }

    protected override void ReceivedError(Exception error)
    {
        base.ReceivedError(error);
        Navigation.Search.ForgetTerm();
        Navigation.FooterBar.Show();
    }
}
