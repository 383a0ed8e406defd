namespace KovCenterTool;

/// <summary>The articles of a section. A single one is open at once.</summary>
public sealed class HelpCenterArticlesViewController : ArticleListViewController<GetArticlesResponse>
{
    protected override IFuture<GetArticlesResponse> PerformRequest() => RequestManager.Instance.GetArticles(Model.Id);

    protected override void ReceivedContent(GetArticlesResponse content)
    {
        Add<TitleElement>(Model.Name);
        ShowArticles(content.articles);
        if (content.articles.Length == 1)
        {
            Rows.Single().ToggleBody(forceActive: true);
        }
    }
}
